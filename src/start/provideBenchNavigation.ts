import { navigationService } from '@/navigation/navigationService';
import type { RouteTarget } from '@/navigation/RouteParams';
import { routesWithin } from '@/navigation/route';
import { rootRouteNames } from '@/navigation/topNavigator';
import { provideNavigation } from '@/platform/bench/appNavigation';
import { rootRoutes } from './rootRoutes';

/** Lets the bench open any page of the app by its name. */
export function provideBenchNavigation(): void {
  const stacks = new Map(
    Object.entries(rootRoutes).flatMap(([stack, { screen }]) =>
      routesWithin(screen).map((name) => [name, stack] as const),
    ),
  );
  provideNavigation({
    open(routeName, params) {
      const stack = rootRouteNames().includes(routeName) ? undefined : stacks.get(routeName);
      const target = stack
        ? { routeName: stack, params: { screen: routeName, params } }
        : { routeName, params };
      // The bench takes any text.
      navigationService.navigate(target as RouteTarget);
    },
    routes: () => [...new Set([...rootRouteNames(), ...stacks.keys()])],
  });
}
