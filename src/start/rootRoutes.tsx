/*
 * Merges the route tables of the features into the one table of the root stack, from page name to
 * screen and options, with the start page and the tabs written out first. The navigation for the
 * bench walks the same table to find the pages nested within each screen. Where two tables hold
 * the same name, the later one wins at run time, though the name keeps its first position.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { accountRoutes } from '@/components/account/routes';
import { browseRoutes } from '@/components/browse/routes';
import { calibrationRoutes } from '@/components/calibration/routes';
import { compareRoutes } from '@/components/compare/routes';
import { connectionRoutes } from '@/components/connection/routes';
import { downloadRoutes } from '@/components/downloads/routes';
import { filterRoutes } from '@/components/filters/routes';
import { helpRoutes } from '@/components/help/routes';
import { historyRoutes } from '@/components/history/routes';
import { libraryManagerRoutes } from '@/components/LibraryManager/routes';
import { onboardingRoutes } from '@/components/onboarding/routes';
import { orvikNavigatorRoutes } from '@/components/orvikNavigator/routes';
import { paletteRoutes } from '@/components/palettes/routes';
import { partnerRoutes } from '@/components/partners/routes';
import { productDetailRoutes } from '@/components/productDetail/routes';
import { qcDeepScreens } from '@/components/qualityControl/routes';
import { settingsRoutes } from '@/components/settings/routes';
import { none } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';
import { AuthCheckScreen } from './AuthCheckScreen';
import { MainTabNav } from './tabs/MainTabNav';
import type { MainTabParams } from './tabs/mainTabs';

/**
 * Adds names to the shared interface by declaration merging, so it exists for types only. The
 * module path and the interface name must match the original, or the two names would be missing
 * there.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    AuthCheckScreen: undefined;
    /**
     * Undefined leaves the choice of tab to the tab navigator; { screen: 'compare' } names one,
     * and can carry parameters for the stack within it.
     */
    Main: NavigatorScreenParams<MainTabParams> | undefined;
  }
}

/** Everything that the root stack can show. The first one stands at the start. */
export const rootRoutes: Routes = {
  AuthCheckScreen: { screen: AuthCheckScreen, options: none },
  Main: { screen: MainTabNav, options: none },
  ...accountRoutes,
  ...browseRoutes,
  ...calibrationRoutes,
  ...compareRoutes,
  ...connectionRoutes,
  ...downloadRoutes,
  ...filterRoutes,
  ...helpRoutes,
  ...historyRoutes,
  ...libraryManagerRoutes,
  ...onboardingRoutes,
  ...orvikNavigatorRoutes,
  ...paletteRoutes,
  ...partnerRoutes,
  ...productDetailRoutes,
  ...qcDeepScreens,
  ...settingsRoutes,
};
