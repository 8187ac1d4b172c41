import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { setOneSignalUser } from '@/app/tracking/pushRegistration';
import { shortId } from '@/platform/ids/shortId';
import { settings } from '@/platform/settings';
import { forgetAwaitedCodes } from './awaitedCodes';
import { CurrentUser } from './CurrentUser';
import { config } from './config';
import { beginSession, beginSignIn } from './currentSession';
import { MissingSession } from './MissingSession';
import { type Platform, type ProfileAnswer, parseProfileAnswer } from './ProfileAnswer';
import { makeWayFor } from './sessionEnd';
import {
  type Credentials,
  clearSessionAuthCapabilityCache,
  isSessionAuthRouteUnavailable,
  passwordLogin,
  sessionLogin,
  supportsSessionAwareLogin,
  verifyLoginCode,
  verifySessionReplacement,
} from './sessionLogin';
import { signInClient } from './signInClient';
import { resetTolvaneWelcomeIfPelmont } from './tolvaneWelcome';

export interface SignUpForm {
  email: string;
  nickname: string;
  password: string;
  /** The password once more. */
  password_2: string;
}

/** Of several attempts only the latest counts, however late the others are answered. */
async function openSession(request: () => Promise<ProfileAnswer>): Promise<ProfileAnswer> {
  const attempt = beginSignIn();
  const answer = await request();
  if (!attempt.isCurrent()) throw new Error('The user has gone on without waiting for this sign-in.');
  if (!answer.session?.token) throw new MissingSession();
  // From here on there is no way back.
  await forgetAwaitedCodes();
  await makeWayFor(answer.user?.email);
  beginSession();
  return answer;
}

/** For who leaves the page before the answer has come. */
export const abandonSignIn = (): void => void beginSignIn();

/** Answers to a sign-in may bring the platform along; after a sign-up it is asked for. */
async function mergeAnswer(answer: ProfileAnswer, platform?: Platform): Promise<void> {
  await CurrentUser.updateProfile(answer);
  if (platform) await CurrentUser.storePlatform(platform);
  else CurrentUser.refreshPlatform();
}

async function signIn(request: () => Promise<ProfileAnswer>) {
  const answer = await openSession(request);
  await mergeAnswer(answer, answer.platform);
  await resetTolvaneWelcomeIfPelmont();
  appTracker.setUser(CurrentUser);
  if (CurrentUser.email) setOneSignalUser({ email: CurrentUser.email });
  return { user: CurrentUser, isNewAccount: answer.is_new_account === true };
}

async function requestSession(credentials: Credentials): Promise<ProfileAnswer> {
  if (!(await supportsSessionAwareLogin())) return passwordLogin(credentials);
  try {
    return await sessionLogin(credentials);
  } catch (error) {
    if (!isSessionAuthRouteUnavailable(error)) throw error;
    clearSessionAuthCapabilityCache();
    return passwordLogin(credentials);
  }
}

export const login = async (credentials: Credentials) =>
  (await signIn(() => passwordLogin(credentials))).user;

/** Fails with the session-limit challenge when another device is signed in. */
export const loginWithSessionSupport = async (credentials: Credentials) =>
  (await signIn(() => requestSession(credentials))).user;

/** Signs in here and ends the other device's session. */
export const completeSessionReplacement = async (email: string, code: string) =>
  (await signIn(() => verifySessionReplacement(email, code))).user;

/** Makes the account when there is none. */
export const completeLoginCode = (email: string, code: string) => signIn(() => verifyLoginCode(email, code));

const signUp = (form: SignUpForm): Promise<ProfileAnswer> =>
  openSession(async () => parseProfileAnswer(await signInClient().post(config.server.account, form)));

export async function createAccount(form: SignUpForm) {
  await mergeAnswer(await signUp(form));
  await resetTolvaneWelcomeIfPelmont();
  appTracker.setUser(CurrentUser);
  return CurrentUser;
}

/** A real account whose password only this phone knows. */
export async function createAnonymousAccount() {
  const email = `kwuser+${shortId()}-${shortId()}@${settings.anonymousDomains[0]}`.toLowerCase();
  const password = shortId(22);
  const answer = await signUp({ email, password, password_2: password, nickname: 'Anonymous' });
  // Before anything else can fail: without its password nobody could ever leave the account.
  await SettingsManager.setAnonPassword(password);
  await mergeAnswer(answer);
  return CurrentUser;
}
