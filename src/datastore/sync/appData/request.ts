import { CurrentUser } from '@/account/CurrentUser';
import type { RequestOptions } from '@/account/httpClient/requestHeaders';

/** Names the active package to the service. */
export const withPackage: RequestOptions = { includeSubID: true };

/** Long enough for the largest upload over a slow connection; one that died unnoticed doesn't hold up later syncs. */
export const limitMs = 300_000;

export const post = (url: string, body: object, options?: RequestOptions): Promise<unknown> =>
  CurrentUser.fetchHelper.post(url, body, { limitMs, ...options });
