/*
 * Registers the navigator as a screen that takes no params, with a close header that also gets the
 * opaque and coversScreen options.
 */
import { strings } from '@/i18n/strings';
import { close, coversScreen, opaque } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';
import { OrvikNavigator } from './OrvikNavigator';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    OrvikNavigator: undefined;
  }
}

export const orvikNavigatorRoutes: Routes = {
  OrvikNavigator: {
    screen: OrvikNavigator,
    options: close(() => strings.page_titles.orvik_navigator, { ...opaque(), ...coversScreen }),
  },
};
