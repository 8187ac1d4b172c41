/*
 * Connects the layers by calling one provide function per layer while the module is evaluated; it
 * exports nothing, so importing it for its effect is the whole use. The matching priorities are
 * initialized first, then come the factory of the colour library, the environments of the single
 * layers, and last the action for going back. What is handed over is mostly a reference or a small
 * function, so the work itself happens when a lower layer calls it. Several members are wrapped in
 * arrow functions or a getter, which puts off the lookup of their target until then.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { provideAccountEnvironment } from '@/account/environment';
import { provideAppEnvironment } from '@/app/environment';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { getBrantixSelectedBrands, getColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import { provideColorEnvironment } from '@/color/environment';
import { signOut } from '@/components/account/detail/signOut';
import {
  resetTolvaneWelcomeSeen,
  shouldShowTolvaneWelcome,
  TolvaneWelcomeScreen,
} from '@/components/onboarding/TolvaneWelcomeScreen';
import { DataStore } from '@/datastore/DataStore';
import { provideDatastoreEnvironment } from '@/datastore/environment';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import { librarySync } from '@/datastore/library/librarySync';
import { appData } from '@/datastore/sync/appData/appData';
import { AWSPubSub } from '@/datastore/sync/realtime/AWSPubSub';
import { strings } from '@/i18n/strings';
import { AppConnectionManager } from '@/instrument/AppConnectionManager';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { provideInstrumentEnvironment } from '@/instrument/environment';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { navigationService } from '@/navigation/navigationService';
import { provideScreenBefore } from '@/platform/backKey/pressBackKey';
import { providePlatformEnvironment } from '@/platform/environment';
import { host } from '@/platform/host';
import { nativeModules, provideQuilletColor } from '@/platform/nativeModules';
import { materializeStepSettings } from '@/qc/settings/materializeStepSettings';
import { qcSync } from '@/qc/sync/qcSync';
import { matchingPriorityManager } from '@/search/matchingPriorityManager';
import { LocalQuilletColor } from '@/search/quilletColor/LocalQuilletColor';
import { provideThemeEnvironment } from '@/theme/environment';
import { themeProvider } from '@/theme/themeManager';
import { editionViews } from './editionViews';
import { bequeathGuestData } from './guestData';
import { initQuilletColor } from './initQuilletColor';
import { navigationContainer } from './navigationContainer';

// Modules load when something of them is first used. These have to be there from the start on: they listen, ask the
// phone, or name what a lost database takes along.
import '@/platform/backKey';
import '@/qc/store/qcCollections';
import '@/ui/header/headerInset';

/**
 * Lower layers state what they need of higher ones. Here each gets it, before anything runs: the entry of the app
 * imports this file first.
 */
matchingPriorityManager.initialize();
// The outer function builds the library when it is called. The inner one reads the chains at each
// call, so it gives the current ones even if they were replaced after the library was built.
provideQuilletColor(() => new LocalQuilletColor(() => matchingPriorityManager.chains));

providePlatformEnvironment({ strings });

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
  settings: SettingsManager,
  // A plain property would read the native module right here, during start. The getter reads it at
  // each access, as long as the receiver keeps this object and does not spread it into another.
  get quilletColor() {
    return nativeModules.QuilletColor;
  },
});

provideAppEnvironment({
  currentUser: CurrentUser,
  measurementModes: MeasurementModeManager,
  navigate: navigationService.navigate,
  resetToAuthCheckScreen: navigationService.resetToAuthCheckScreen,
  // The arrow drops whatever arguments the caller passes.
  signOut: () => signOut(),
  connectionManager: ConnectionManager,
});

provideDatastoreEnvironment({
  syncedServices: [qcSync, librarySync],
  renewStepSettings: materializeStepSettings,
});

provideInstrumentEnvironment({
  // What it is told of can happen while the user is on any page.
  goBack: () => {
    // Only a ready container is asked for its route, and a missing route counts as another page.
    const isOnConnectPage =
      navigationContainer.isReady() &&
      navigationContainer.getCurrentRoute()?.name === 'ConnectionScreenRouter';
    // On another page, going back would close something that has nothing to do with the
    // instrument.
    if (isOnConnectPage) navigationService.goBack();
  },
  startColorLibrary: initQuilletColor,
  calibrationReports: {
    // The upload takes a list, so a single record goes as a list of one, after the store has
    // turned it into JSON.
    upload: (record) => appData.uploadCalibrations([DataStore.calibrationStore.createJSON(record)]),
    keep: (record) => DataStore.calibrationStore.insert(record),
  },
});

provideAccountEnvironment({
  resetToLogin: navigationService.resetToLogin,
  resetTolvaneWelcomeSeen,
  // The arrows here keep each manager as the receiver of its method; handed over bare, a method
  // that uses "this" would lose it.
  unpairInstrument: () => AppConnectionManager.unpair(),
  clearCalibrationCaches: () => AppConnectionManager.clearAllCalibrationCaches(),
  forgetSavedInstrument: () => ConnectionManager.forgetSavedDevice(),
  ensureMeasurementModeForPackageBatch: MeasurementModeManager.ensureMeasurementModeForPackageBatch,
  unsubscribeRealtimeTopics: () => AWSPubSub.unsubscribe(),
  closeDatabase: () => DataStore.closeDB(),
  // Both deletions start at once. If one fails, the promise rejects without waiting for the other,
  // which still runs on. The package ids go to the first only.
  deleteAccountData: (email, packageIds) =>
    Promise.all([DataStore.deleteAccountData(email, packageIds), LibraryDataStore.deleteAccountData(email)]),
  bequeathGuestData,
});

// This function goes over without a wrapper, so it has to work without navigationService as its
// "this".
provideScreenBefore(navigationService.goBack);
