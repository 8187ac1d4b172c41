import type { StackOf } from '@/navigation/RouteParams';
import { nestedStack, type Routes } from '@/navigation/route';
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

/** They cover the whole window, with the tab bar. */
export const qcDeepScreens: Routes = {
  ...jobRoutes,
  ...partRoutes,
  ...runRoutes,
  ...teamRoutes,
  ...analysisRoutes,
};
