import type { ProductSubscription } from '@/app/state/ProductSubscription';
import type { RequestLimit } from '@/platform/fetch';
import { host } from '@/platform/host';
import { getDeviceInfo } from '@/platform/ids/installId';
import { config } from '../config';

/** The account whose requests a client sends; read anew at each request. */
export interface RequestUser {
  readonly session_token?: string;
  readonly active_subscription?: ProductSubscription;
  clearAuth(): Promise<unknown>;
}

export interface RequestOptions extends RequestLimit {
  /** Names the active package to the service. */
  includeSubID?: boolean;
  isPaletteShare?: boolean;
  /** Common headers win over these. */
  headers?: Record<string, string>;
}

/** What every request to the app's own services carries. */
export async function fetchOptions(
  user: RequestUser,
  { includeSubID, isPaletteShare, method }: RequestOptions & { method: string },
) {
  const { uuid } = await getDeviceInfo();
  const headers: Record<string, string> = {
    Accept: 'application/json',
    CAST: config.api_token,
    CASP: config.platform_id,
    Device: uuid,
    'Session-Token': user.session_token ?? '',
    AppVersion: host.appVersion,
    OS: host.os,
  };
  if (includeSubID && user.active_subscription) headers['Cas-Sub-Id'] = String(user.active_subscription.id);
  if (isPaletteShare) {
    headers['CI-API-KEY'] = config.palette_share_token;
    headers['Content-Type'] = 'application/json';
  }
  return { method, headers };
}
