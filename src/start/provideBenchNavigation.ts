import type { ComponentType } from 'react';
import { navigationService } from '@/navigation/navigationService';
import type { RouteTarget } from '@/navigation/RouteParams';
import { pagesWithin } from '@/navigation/route';
import { rootRouteNames } from '@/navigation/topNavigator';
import { provideNavigation } from '@/platform/bench/appNavigation';
import { rootRoutes } from './rootRoutes';
import { mainTabs } from './tabs/mainTabs';

type Place = readonly [page: string, navigators: readonly string[]];

const placesWithin = (screen: ComponentType, navigators: readonly string[]): Place[] =>
  Object.entries(pagesWithin(screen)).flatMap(([name, page]) => [
    [name, navigators],
    ...placesWithin(page, [...navigators, name]),
  ]);

/** The navigators around each page that doesn't stand in the root stack itself, the outermost first. */
const nestedPlaces = () =>
  new Map([
    ...mainTabs().flatMap(({ id, screen }) => placesWithin(screen, ['Main', id])),
    ...Object.entries(rootRoutes).flatMap(([name, { screen }]) => placesWithin(screen, [name])),
  ]);

/** Lets the bench open any page of the app by its name. */
export function provideBenchNavigation(): void {
  provideNavigation({
    open(page, params) {
      const navigators = rootRouteNames().includes(page) ? [] : (nestedPlaces().get(page) ?? []);
      const [routeName, ...inner] = [...navigators, page];
      const innerParams = inner.reduceRight<object | undefined>(
        (own, screen) => ({ screen, params: own }),
        params,
      );
      // The bench takes any text.
      navigationService.navigate({ routeName, params: innerParams } as RouteTarget);
    },
    routes: () => [...new Set([...rootRouteNames(), ...nestedPlaces().keys()])],
  });
}
