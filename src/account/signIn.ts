import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { setOneSignalUser } from '@/app/tracking/pushRegistration';
import { shortId } from '@/export/shortId';
import { settings } from '@/platform/settings';
import { CurrentUser } from './CurrentUser';
import { config } from './config';
import { type Platform, type ProfileAnswer, parseProfileAnswer } from './ProfileAnswer';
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
import { resetTolvaneWelcomeIfPelmont } from './tolvaneWelcome';

export interface SignUpForm {
  email: string;
  nickname: string;
  password: string;
  /** The password once more. */
  password_2: string;
}

/** Answers to a sign-in may bring the platform along; after a sign-up it is asked for. */
async function mergeAnswer(answer: ProfileAnswer, platform?: Platform): Promise<void> {
  await CurrentUser.updateProfile(answer);
  await (platform ? CurrentUser.storePlatform(platform) : CurrentUser.refreshPlatform());
}

async function finishLogin(answer: ProfileAnswer) {
  await mergeAnswer(answer, answer.platform);
  await resetTolvaneWelcomeIfPelmont();
  appTracker.setUser(CurrentUser);
  if (CurrentUser.email) setOneSignalUser({ email: CurrentUser.email });
  return CurrentUser;
}

export const login = async (credentials: Credentials) => finishLogin(await passwordLogin(credentials));

/** Fails with the session-limit challenge when another device is signed in. */
export async function loginWithSessionSupport(credentials: Credentials) {
  if (!(await supportsSessionAwareLogin())) return login(credentials);
  let answer: ProfileAnswer;
  try {
    answer = await sessionLogin(credentials);
  } catch (error) {
    if (!isSessionAuthRouteUnavailable(error)) throw error;
    clearSessionAuthCapabilityCache();
    return login(credentials);
  }
  return finishLogin(answer);
}

/** Signs in here and ends the other device's session. */
export const completeSessionReplacement = async (email: string, code: string) =>
  finishLogin(await verifySessionReplacement(email, code));

/** Makes the account when there is none. */
export async function completeLoginCode(email: string, code: string) {
  const answer = await verifyLoginCode(email, code);
  return { user: await finishLogin(answer), isNewAccount: answer.is_new_account === true };
}

const signUp = async (form: SignUpForm): Promise<ProfileAnswer> =>
  parseProfileAnswer(await CurrentUser.fetchHelper.post(config.server.account, form));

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
