/*
 * Registers the route OrvikNavigator, with its title handed over as a function instead of a fixed
 * text.
 */
import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close, coversScreen, opaque } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';

/**
 * Merges into the shared interface; `undefined` means that the route takes no parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    OrvikNavigator: undefined;
  }
}

export const orvikNavigatorRoutes: Routes = {
  OrvikNavigator: {
    screen: coming('OrvikNavigator'),
    options: close(() => strings.page_titles.orvik_navigator, { ...opaque(), ...coversScreen }),
  },
};
