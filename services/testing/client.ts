/*
 * Speaks to the services over HTTP as the app does. post and get pass their arguments to send, and
 * signedIn builds on both appHeaders and post: it signs in with the seed password, then returns
 * the same headers with the session token and the subscription filled in.
 */
import { developmentSettings as settings } from '../settings';
import { type Answer, send } from './send';

type Headers = Record<string, string>;

/** The headers of the app's client. */
export const appHeaders = (platformId = settings.platformIds.quillet, device = 'phone-1'): Headers => ({
  Accept: 'application/json',
  'Content-Type': 'application/json',
  CAST: settings.apiToken,
  CASP: platformId,
  Device: device,
  'Session-Token': '',
});

export const post = (url: string, headers: Headers, body: unknown = {}): Promise<Answer> =>
  send('POST', url, headers, JSON.stringify(body));

export const get = (url: string, headers: Headers = {}): Promise<Answer> => send('GET', url, headers);

interface SignInOptions {
  platformId?: string;
  device?: string;
  /** Else the first package. */
  packageId?: number;
}

/** The headers of an account that has signed in. */
export async function signedIn(
  url: string,
  email: string,
  { platformId, device, packageId }: SignInOptions = {},
): Promise<Headers> {
  // An option left undefined takes the default of appHeaders, and the device then goes into the
  // credentials too, so header and body agree.
  const headers = appHeaders(platformId, device);
  const credentials = { u: email, p: settings.seedPassword, device_uuid: headers.Device };
  const { json } = await post(`${url}/cas/api/auth`, headers, credentials);
  const subscriptions: { id: number; package_id: number }[] = json.subscriptions;
  // Without a packageId, or with one that the account lacks, this is the first subscription.
  const chosen = subscriptions.find(({ package_id }) => package_id === packageId) ?? subscriptions[0];
  return { ...headers, 'Session-Token': json.session.token, 'Cas-Sub-Id': String(chosen?.id) };
}
