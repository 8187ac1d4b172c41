import { toRecord } from '@/lib/json';
import { getDeviceInfo } from '@/platform/ids/installId';
import { getThemeId } from '@/theme/identity';
import { config, SESSION_LIMIT_PLATFORM_IDS } from './config';
import { RequestFailure } from './httpClient/RequestFailure';
import { type ProfileAnswer, parseProfileAnswer } from './ProfileAnswer';
import { signInClient } from './signInClient';

export interface Credentials {
  email: string;
  password: string;
  /** Sign-in token of an earlier generation of the app. */
  kwtoken?: string;
}

/** Whether a service offers the session routes, by service and platform. */
const capabilities = new Map<string, boolean>();

const capabilityCacheKey = () => `${config.server.base_cas_url}:${config.platform_id}`;

export const clearSessionAuthCapabilityCache = (): void => capabilities.clear();

export const isSessionAwareApp = (platformId: string, themeId: string | undefined): boolean =>
  Object.values(SESSION_LIMIT_PLATFORM_IDS).includes(platformId) &&
  (themeId === 'colorZephor' || themeId === 'pelmont');

async function probeSessionLogin(): Promise<boolean> {
  try {
    await signInClient().request('GET', config.server.session_login);
    return true;
  } catch (error) {
    // The route takes no GET: 405 says that it is there.
    if (error instanceof RequestFailure && error.code === 405) return true;
    if (error instanceof RequestFailure && error.code === 404) return false;
    throw error;
  }
}

/** Whether this app and its service know session limits and mailed codes. Fails when the service doesn't answer. */
export async function supportsSessionAwareLogin(): Promise<boolean> {
  if (!isSessionAwareApp(config.platform_id, getThemeId())) return false;
  const key = capabilityCacheKey();
  const isOffered = capabilities.get(key) ?? (await probeSessionLogin());
  capabilities.set(key, isOffered);
  return isOffered;
}

/** Another device is signed in; a code to take its place is in the mail. */
export const isSessionLimitChallenge = (failure: unknown): boolean =>
  failure instanceof RequestFailure &&
  failure.serverCode === 'qi-session-limit' &&
  toRecord(failure.data.data).purpose === 'session_replacement';

export const isSessionAuthRouteUnavailable = (failure: unknown): boolean =>
  failure instanceof RequestFailure &&
  (failure.code === 404 ||
    failure.code === 405 ||
    (failure.code === 400 && failure.serverCode === 'qi-invalid-parameters'));

const post = async (url: string, body: object): Promise<ProfileAnswer> => {
  const { uuid: device_uuid } = await getDeviceInfo();
  return parseProfileAnswer(await signInClient().request('POST', url, { ...body, device_uuid }));
};

export const passwordLogin = ({ email, password, kwtoken }: Credentials) =>
  post(config.server.login, { u: email, p: password, kwtoken });

export const sessionLogin = ({ email, password, kwtoken }: Credentials) =>
  post(config.server.session_login, { u: email, p: password, kwtoken });

export const verifySessionReplacement = (email: string, code: string) =>
  post(config.server.session_login_verify, { email, code });

export const verifyLoginCode = (email: string, code: string) =>
  post(config.server.login_code_verify, { email, code });

export async function requestLoginCode(email: string): Promise<void> {
  await signInClient().request('POST', config.server.login_code, { email, delivery: 'code' });
}
