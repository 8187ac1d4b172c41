import type { Host } from '@/platform/host.types';

interface SentRequest {
  url: string;
  body: Record<string, unknown>;
}

const load = () => ({
  ...(require('@/account/CurrentUser') as typeof import('@/account/CurrentUser')),
  ...(require('@/platform/bench/phoneState') as typeof import('@/platform/bench/phoneState')),
  ...(require('@/platform/dialogs/openDialogs') as typeof import('@/platform/dialogs/openDialogs')),
  ...(require('@/platform/keyValue') as typeof import('@/platform/keyValue')),
  ...(require('../alerts/Alerts') as typeof import('../alerts/Alerts')),
  ...(require('../settings/SettingsManager') as typeof import('../settings/SettingsManager')),
  ...(require('../settings/initAppSettings') as typeof import('../settings/initAppSettings')),
  ...(require('../settings/initCMYK') as typeof import('../settings/initCMYK')),
  ...(require('../state/store') as typeof import('../state/store')),
  ...(require('../state/storeActions') as typeof import('../state/storeActions')),
  ...(require('../storage/setOptionalStorageItem') as typeof import('../storage/setOptionalStorageItem')),
  ...(require('../tracking/SessionNavTracker') as typeof import('../tracking/SessionNavTracker')),
  ...(require('../tracking/appTracker') as typeof import('../tracking/appTracker')),
  ...(require('../tracking/remoteLog') as typeof import('../tracking/remoteLog')),
});

/** The app below its screens, freshly installed, as a host starts it. `requests` is what reaches its services. */
export function startApp(settings: Partial<Host> = {}) {
  const requests: SentRequest[] = [];
  const routes: object[] = [];
  globalThis.fetch = async (url, init) => {
    requests.push({ url: String(url), body: JSON.parse(String(init?.body)) });
    return new Response('{}');
  };

  let app!: ReturnType<typeof load>;
  jest.isolateModules(() => {
    (require('@/platform/host') as typeof import('@/platform/host')).setHost(settings);
    (require('@/i18n/translate') as typeof import('@/i18n/translate')).initTranslations();
    app = load();
    const { updateAppReviewState } =
      require('@/account/updateAppReviewState') as typeof import('@/account/updateAppReviewState');
    const { MeasurementModeManager } =
      require('@/instrument/MeasurementModeManager') as typeof import('@/instrument/MeasurementModeManager');
    (require('../environment') as typeof import('../environment')).provideAppEnvironment({
      currentUser: app.CurrentUser,
      updateAppReviewState: updateAppReviewState,
      ...(require('@/account/getLastDeviceInfo') as typeof import('@/account/getLastDeviceInfo')),
      ...(require('@/account/checkWrapperForCZ3') as typeof import('@/account/checkWrapperForCZ3')),
      ...(require('@/account/summaries/analyticsSummaries') as typeof import('@/account/summaries/analyticsSummaries')),
      measurementModes: MeasurementModeManager,
      navigate: (route) => void routes.push(route),
      logoutUser: async () => {},
    });
  });
  return { ...app, requests, routes };
}
