import type { StackOf } from '@/navigation/RouteParams';
import { nestedStack, type OptionsOf, type RouteEntry, type Routes } from '@/navigation/route';
import { analysisRoutes } from './analysis/routes';
import { jobListRoutes, jobRoutes } from './jobs/routes';
import { partRoutes } from './parts/routes';
import { runRoutes } from './runs/routes';
import { teamRoutes } from './team/routes';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    QualityControl: StackOf<'Jobs'>;
  }
}

/** The jobs stand beside the comparison, in the tab "Compare". */
export const QCStack = nestedStack(jobListRoutes);

const deepRoutes: Routes = {
  ...jobRoutes,
  ...partRoutes,
  ...runRoutes,
  ...teamRoutes,
  ...analysisRoutes,
};

/** iPhones give modal pages no back button, so only those with a button of their own at the left are modal. */
const asCard =
  ({ options }: RouteEntry): OptionsOf =>
  (props) => {
    const own = options?.(props);
    return own?.headerLeft ? own : { ...own, presentation: 'card' };
  };

/** They cover the whole window, with the tab bar. */
export const qcDeepScreens: Routes = Object.fromEntries(
  Object.entries(deepRoutes).map(([name, route]) => [name, { ...route, options: asCard(route) }]),
);
