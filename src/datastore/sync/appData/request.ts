/*
 * Posts app-data requests through the current user's fetch helper.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { RequestOptions } from '@/account/httpClient/requestHeaders';

/** Names the active package to the service. */
export const withPackage: RequestOptions = { includeSubID: true };

/**
 * The helper is looked up at each call, not kept.
 */
export const post = (url: string, body: object, options?: RequestOptions): Promise<unknown> =>
  CurrentUser.fetchHelper.post(url, body, options);
