/*
 * Gives a test its own copy of the app's modules and records what they send. The order counts:
 * fetch is replaced first, then the host is set, translations are initialised, the modules are
 * loaded and joined. Module state such as the store or a storage pause therefore starts anew with
 * each call.
 */
import type { Host } from '@/platform/host/types';

interface SentRequest {
  url: string;
  body: Record<string, unknown>;
}

/**
 * Uses require because imports at the top would be loaded once, outside the isolated registry. The
 * casts give the merged exports their types back.
 */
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
  // Each request gets an empty JSON object as its answer. The body must be JSON text, otherwise
  // parsing throws and the request rejects without being recorded.
  globalThis.fetch = async (url, init) => {
    requests.push({ url: String(url), body: JSON.parse(String(init?.body)) });
    return new Response('{}');
  };

  // The assertion holds because isolateModules runs its callback before it returns.
  let app!: ReturnType<typeof load>;
  jest.isolateModules(() => {
    (require('@/platform/host') as typeof import('@/platform/host')).setHost(settings);
    (require('@/i18n/translate') as typeof import('@/i18n/translate')).initTranslations();
    app = load();
    (require('./joinApp') as typeof import('./joinApp')).joinApp();
  });
  return { ...app, requests };
}
