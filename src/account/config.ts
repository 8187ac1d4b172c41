import { store } from '@/app/state/store';
import { host } from '@/platform/host';
import { settings } from '@/platform/settings';
import { isHorvane } from '@/theme/identity';
import { endpointsOf } from './endpoints';

export { productionServiceURLS, stagingServiceURLS } from './serviceEnvironments';

/** The apps whose accounts can be signed in on one phone only. */
export const SESSION_LIMIT_PLATFORM_IDS = {
  colorZephor: settings.platformIds.colorZephor,
  tolvanePlus: settings.platformIds.pelmont,
};

let latest: ReturnType<typeof endpointsOf> | undefined;

/** Made once for each environment, since members are read in loops. */
function endpoints() {
  const urls = store.getState().app.serviceURLs;
  if (latest?.urls !== urls) latest = endpointsOf(urls);
  return latest;
}

/** How the app reaches its services. What depends on the environment is right at every read. */
export const config = {
  get platform_id(): string {
    return isHorvane() ? SESSION_LIMIT_PLATFORM_IDS.colorZephor : host.platformId;
  },
  get analytics_platform_id(): string {
    return host.platformId;
  },
  api_token: settings.apiToken,
  b2_access_key: settings.libraryAccessKey,
  palette_share_token: settings.paletteShareToken,
  links: {
    privacy_policy: settings.links.privacyPolicy,
    terms_of_use: settings.links.termsOfUse,
  },
  corvane: { base_url: settings.corvaneUrl },
  get app_data() {
    return endpoints().app_data;
  },
  get server() {
    return endpoints().server;
  },
};
