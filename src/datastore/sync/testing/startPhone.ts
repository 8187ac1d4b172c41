/*
 * Starts the app without its screens as one phone of a test, and adds what a test does with a
 * phone: sign in, sign out and sync. `startAccount` receives the host settings and `load`, and the
 * app it gives back holds the exports of the loaded modules side by side. The datastore gets its
 * environment before the phone is handed out, so it is there when signing in starts the database.
 */
import { startAccount } from '@/account/testing/startAccount';
import type { Host } from '@/platform/host/types';
import settings from '../../../../services/settings.server.json';

/**
 * The modules are required in here because an import at the top would load them once with this
 * file, before any phone starts. The `typeof import` casts are types alone and load nothing.
 * Exports are spread into one object, so where two modules export the same name the later one
 * wins.
 */
function load() {
  const { provideTestEnvironment } =
    require('@/color/testing/provideTestEnvironment') as typeof import('@/color/testing/provideTestEnvironment');
  // Runs before the modules below are required, so the environment is in place while they load.
  provideTestEnvironment();
  return {
    ...(require('@/app/state/store') as typeof import('@/app/state/store')),
    ...(require('@/color/Scan') as typeof import('@/color/Scan')),
    ...(require('@/qc/settings/materializeStepSettings') as typeof import('@/qc/settings/materializeStepSettings')),
    ...(require('@/qc/store/jobReaders') as typeof import('@/qc/store/jobReaders')),
    ...(require('@/qc/store/QCData') as typeof import('@/qc/store/QCData')),
    ...(require('@/qc/sync/QCSyncCoordinator') as typeof import('@/qc/sync/QCSyncCoordinator')),
    ...(require('@/qc/sync/openedJob') as typeof import('@/qc/sync/openedJob')),
    ...(require('@/qc/sync/followJob') as typeof import('@/qc/sync/followJob')),
    ...(require('@/qc/sync/followRun') as typeof import('@/qc/sync/followRun')),
    ...(require('@/qc/sync/leaveJob') as typeof import('@/qc/sync/leaveJob')),
    ...(require('@/qc/sync/followChanges') as typeof import('@/qc/sync/followChanges')),
    ...(require('@/qc/sync/qcSync') as typeof import('@/qc/sync/qcSync')),
    ...(require('@/qc/sharing/cleanupDanglingShares') as typeof import('@/qc/sharing/cleanupDanglingShares')),
    ...(require('@/qc/sharing/deleteJob') as typeof import('@/qc/sharing/deleteJob')),
    ...(require('@/qc/sharing/revokeJobAccess') as typeof import('@/qc/sharing/revokeJobAccess')),
    ...(require('@/qc/sharing/shareQueue') as typeof import('@/qc/sharing/shareQueue')),
    ...(require('@/qc/sharing/teamAccess') as typeof import('@/qc/sharing/teamAccess')),
    ...(require('@/theme/themeManager') as typeof import('@/theme/themeManager')),
    ...(require('@/platform/files') as typeof import('@/platform/files')),
    ...(require('../appData/appData') as typeof import('../appData/appData')),
    ...(require('../../DataStore') as typeof import('../../DataStore')),
    ...(require('../../legacyImport/doImport') as typeof import('../../legacyImport/doImport')),
    ...(require('../../records/InspectionResult') as typeof import('../../records/InspectionResult')),
    ...(require('../../environment') as typeof import('../../environment')),
    ...(require('../../saveDetails') as typeof import('../../saveDetails')),
    ...(require('../../awaitFirstDownload') as typeof import('../../awaitFirstDownload')),
    ...(require('../../ensureFirstPalette') as typeof import('../../ensureFirstPalette')),
    ...(require('../../records/Palette') as typeof import('../../records/Palette')),
    ...(require('../../records/PaletteItem') as typeof import('../../records/PaletteItem')),
    ...(require('../realtime/AWSPubSub') as typeof import('../realtime/AWSPubSub')),
    ...(require('../upload/uploadImgs') as typeof import('../upload/uploadImgs')),
    ...(require('../upload/uploadPicture') as typeof import('../upload/uploadPicture')),
    ...(require('../SyncKey') as typeof import('../SyncKey')),
    ...(require('../SyncManager') as typeof import('../SyncManager')),
    ...(require('../SyncPass') as typeof import('../SyncPass')),
  };
}

/** A phone of its own with the app below its screens. */
export function startPhone(host: Partial<Host> = {}) {
  const app = startAccount(host, load);
  const { cas, DataStore } = app;
  // Both values come from this phone's own app, which keeps its datastore apart from the quality
  // control of another phone.
  app.provideDatastoreEnvironment({
    syncedServices: [app.qcSync],
    renewStepSettings: app.materializeStepSettings,
  });
  return {
    ...app,
    // Doesn't use `this`, so tests can pass `phone.sync` on as a plain function. The instance is
    // looked up at each call.
    sync: () => app.SyncManager.Instance.sync(),
    // Logs in before the database of that account is started; a failed login leaves it unopened.
    // Every account uses the one seeded password.
    async signIn(email: string): Promise<void> {
      await cas.login({ email, password: settings.seedPassword });
      await DataStore.startAndInit(email);
    },
    // Followed by `signIn` with the same email, this stands for the app ending and beginning
    // again.
    async signOut(): Promise<void> {
      await cas.logout();
      await DataStore.closeDB();
    },
  };
}
