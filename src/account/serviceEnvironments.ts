/*
 * Takes the production and staging service addresses from the settings when the module loads, with
 * production as the default.
 */
import type { ServiceURLs } from '@/app/state/ServiceURLs';
import { settings } from '@/platform/settings';

export enum EnvironmentId {
  Production = 'production',
  Staging = 'staging',
}

export const productionServiceURLS: ServiceURLs = settings.productionServiceUrls;
export const stagingServiceURLS: ServiceURLs = settings.stagingServiceUrls;
export const DEFAULT_SERVICE_URLS = productionServiceURLS;
