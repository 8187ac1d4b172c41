import type { Host } from '@/platform/host/types';

const load = () => ({
  ...(require('@/app/settings/SettingsManager') as typeof import('@/app/settings/SettingsManager')),
  ...(require('@/app/tracking/appTracker') as typeof import('@/app/tracking/appTracker')),
  ...(require('@/app/tracking/remoteLog') as typeof import('@/app/tracking/remoteLog')),
  ...(require('@/platform/bench/phoneState') as typeof import('@/platform/bench/phoneState')),
  ...(require('@/platform/dialogs/openDialogs') as typeof import('@/platform/dialogs/openDialogs')),
  ...(require('@/platform/keyValue') as typeof import('@/platform/keyValue')),
  ...(require('@/platform/secure') as typeof import('@/platform/secure')),
  ...(require('@/platform/settings') as typeof import('@/platform/settings')),
  ...(require('../awaitedCodes') as typeof import('../awaitedCodes')),
  ...(require('../CurrentUser') as typeof import('../CurrentUser')),
  ...(require('../cas') as typeof import('../cas')),
  ...(require('../config') as typeof import('../config')),
  ...(require('../sessionLogin') as typeof import('../sessionLogin')),
});

const started: ReturnType<typeof load>[] = [];

/** What still waits for the analytics service would keep the test process from ending. */
afterAll(async () => {
  for (const { appTracker, flushLogs } of started) {
    flushLogs();
    await appTracker.flushPostHog();
  }
});

/** Where nobody answers. */
const nowhere = 'http://127.0.0.1:1';

/**
 * The account layer as an edition starts it, on a phone without a user. Its modules are loaded anew, since the edition
 * is fixed with the first that asks for it. `calls` lists what the layer asked of the app. Modules of further layers
 * that are to run on the same phone are loaded by `loadMore`.
 */
export function startAccount<More = unknown>(host: Partial<Host> = {}, loadMore?: () => More) {
  const calls: string[] = [];
  const note = (name: string) => async () => void calls.push(name);

  let app!: ReturnType<typeof load> & More;
  jest.isolateModules(() => {
    (require('@/platform/host') as typeof import('@/platform/host')).setHost({
      servicesUrl: nowhere,
      ...host,
    });
    (require('@/i18n/translate') as typeof import('@/i18n/translate')).initTranslations();
    app = { ...load(), ...(loadMore?.() as More) };
    (require('@/app/testing/joinApp') as typeof import('@/app/testing/joinApp')).joinApp();
    (require('./joinAccount') as typeof import('./joinAccount')).joinAccount({
      resetToLogin: (contactSupport) => calls.push(contactSupport ? 'login and support' : 'login'),
      resetTolvaneWelcomeSeen: note('reset welcome'),
      unpairInstrument: note('unpair'),
      clearCalibrationCaches: note('clear calibrations'),
      forgetSavedInstrument: note('forget instrument'),
      unsubscribeRealtimeTopics: () => void calls.push(`unsubscribe ${app.CurrentUser.email}`),
      closeDatabase: note('close database'),
      deleteAccountData: async (email) => void calls.push(`delete data of ${email}`),
      async bequeathGuestData(guest, heir) {
        if (guest) calls.push(`${heir} inherits from ${guest}`);
      },
    });
  });
  started.push(app);
  return { ...app, calls };
}
