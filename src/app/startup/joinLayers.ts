import { CurrentUser } from '@/account/CurrentUser';
import { checkWrapperForCZ3 } from '@/account/checkWrapperForCZ3';
import { config } from '@/account/config';
import { provideAccountEnvironment } from '@/account/environment';
import { getLastDeviceInfo, updateAppReviewState } from '@/account/updateAppReviewState';
import { provideAppEnvironment } from '@/app/environment';
import { getBrantixSelectedBrands, getColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import { provideColorEnvironment } from '@/color/environment';
import {
  resetTolvaneWelcomeSeen,
  shouldShowTolvaneWelcome,
  TolvaneWelcomeScreen,
} from '@/components/welcome/TolvaneWelcomeScreen';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/MeasurementModeManager';
import { logoutUser } from '@/navigation/logoutUser';
import { navigationService } from '@/navigation/navigationService';
import { host } from '@/platform/host';
import { nativeModules, provideQuilletColor } from '@/platform/nativeModules';
import { createQuilletColor } from '@/search/quilletColor/createQuilletColor';
import { provideThemeEnvironment } from '@/theme/environment';
import { themeProvider } from '@/theme/themeManager';
import { editionViews } from '@/theme/views/editionViews';

/**
 * Lower layers state what they need of higher ones. Here each gets it, before anything runs: the entry of the app
 * imports this file first.
 */
provideQuilletColor(createQuilletColor);

provideThemeEnvironment({
  views: editionViews,
  TolvaneWelcomeScreen,
  shouldShowTolvaneWelcome,
  getBrantixSelectedBrands,
  getColorZephorSelectedBrands,
});

provideColorEnvironment({
  host,
  config,
  currentUser: CurrentUser,
  theme: themeProvider,
  strings,
  get quilletColor() {
    return nativeModules.QuilletColor;
  },
});

provideAppEnvironment({
  currentUser: CurrentUser,
  reviewState: updateAppReviewState,
  getLastDeviceInfo,
  checkWrapperForCZ3,
  measurementModes: MeasurementModeManager,
  navigate: navigationService.navigate,
  logoutUser,
});

provideAccountEnvironment({
  resetToLogin: navigationService.resetToLogin,
  resetTolvaneWelcomeSeen,
  ensureMeasurementModeForPackageBatch: MeasurementModeManager.ensureMeasurementModeForPackageBatch,
});
