import type { settings } from '@/platform/settings';

/** The services of one environment. */
export type ServiceURLs = typeof settings.productionServiceUrls | typeof settings.stagingServiceUrls;
