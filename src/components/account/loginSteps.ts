/*
 * Holds the steps of signing in by password or by mailed code, apart from any page. Each step
 * calls the account service and resolves either to the account that was opened or to the part of
 * the login state that has to change, with failures turned into a notice or an alert. A password
 * sign-in may be answered with a session limit, which leads to a code step of purpose
 * `session_replacement`; `requestCode` leads to one of purpose `login_code`. `verifyCode` and
 * `resendCode` take that step back and choose their request by its purpose.
 */
import { type AwaitedCode, awaitedCodes } from '@/account/awaitedCodes';
import { cas } from '@/account/cas';
import { type Credentials, isSessionLimitChallenge } from '@/account/sessionLogin';
import { TermsAgreementManager } from '@/account/TermsAgreementManager';
import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import { network } from '@/platform/network';
import {
  codeRequestFailed,
  codeSignInFailed,
  passwordResetFailed,
  passwordSignInFailed,
} from './failureTexts';

interface CodeStep {
  purpose: AwaitedCode['purpose'];
  message: string;
  /**
   * Set to false by a resend, and to true again once a code has failed.
   */
  canResend: boolean;
}

export interface LoginState {
  email: string;
  password: string;
  mode: 'password' | 'reset' | 'code';
  hasAgreed: boolean;
  /** Present while a mailed code is being typed. */
  codeStep?: CodeStep;
  code: string;
  notice?: { text: string; isError: boolean };
}

/** Whose account has been opened. */
interface Entry {
  email: string;
  isNewAccount: boolean;
}

/** Each step opens the account or changes the page. None of them fails. */
export type StepResult = Entry | Partial<LoginState>;

export const failed = (text: string): Partial<LoginState> => ({ notice: { text, isError: true } });

/** Without a network that is what the user is told. */
async function failedUnlessOffline(text: string): Promise<Partial<LoginState>> {
  // Asked only after the failure, so it is the network's state at that moment that picks between
  // notice and alert. When offline the alert has said it all, and the empty change leaves the page
  // as it was.
  const { isConnected } = await network.state();
  if (isConnected) return failed(text);
  Alerts.InternetConnectionRequiredAlert.show(() => {});
  return {};
}

/**
 * Empties the code field too, so digits typed for an earlier code are not sent with the new one.
 */
const askForCode = (purpose: CodeStep['purpose'], message: string): Partial<LoginState> => ({
  code: '',
  codeStep: { purpose, message, canResend: true },
});

/** Goes on where the phone has ended the app. Whoever asked for a code to sign in with had agreed to the terms. */
export function awaitAgain({ email, purpose }: AwaitedCode): Partial<LoginState> {
  const { signup_code_sent, session_limit_message } = strings.authentication;
  return purpose === 'login_code'
    ? { email, mode: 'code', hasAgreed: true, ...askForCode(purpose, signup_code_sent({ email })) }
    : { email, ...askForCode(purpose, session_limit_message({ email })) };
}

export async function signIn(credentials: Credentials): Promise<StepResult> {
  const { email } = credentials;
  // Prepared before the request but called only once the service has answered with the challenge.
  // A sign-in that succeeds or is refused keeps no awaited code.
  const keepCode = awaitedCodes.login.request({ email, purpose: 'session_replacement' });
  try {
    await cas.loginWithSessionSupport(credentials);
    return { email, isNewAccount: false };
  } catch (failure) {
    // The challenge arrives as an error though the password was accepted. It has to be told apart
    // before the texts for real failures are chosen.
    if (isSessionLimitChallenge(failure)) {
      await keepCode();
      return askForCode('session_replacement', strings.authentication.session_limit_message({ email }));
    }
    return failedUnlessOffline(passwordSignInFailed(failure));
  }
}

export async function requestCode(email: string): Promise<StepResult> {
  const keepCode = awaitedCodes.login.request({ email, purpose: 'login_code' });
  try {
    await cas.requestLoginCode(email);
    // Comes after the request, so a request that fails leaves no code to wait for when the app
    // starts again.
    await keepCode();
    return askForCode('login_code', strings.authentication.code_login_sent);
  } catch (failure) {
    return failed(codeRequestFailed(failure));
  }
}

export async function verifyCode(step: CodeStep, email: string, code: string): Promise<StepResult> {
  try {
    if (step.purpose === 'session_replacement') {
      await cas.completeSessionReplacement(email, code);
      return { email, isNewAccount: false };
    }
    const { isNewAccount } = await cas.completeLoginCode(email, code);
    // The account is open by now. Without its own catch, a failure here would land in the one
    // below and be reported as an invalid code.
    await TermsAgreementManager.acceptTerms().catch(() => {});
    return { email, isNewAccount };
  } catch (failure) {
    // Returns the step along with the notice, so the user stays at the code field. After a resend
    // and then a wrong code, `canResend` goes from false back to true. When offline, only the step
    // is returned.
    return {
      codeStep: { ...step, canResend: true },
      ...(await failedUnlessOffline(codeSignInFailed(failure))),
    };
  }
}

export async function resendCode(step: CodeStep, credentials: Credentials): Promise<StepResult> {
  const { email } = credentials;
  const keepCode = awaitedCodes.login.request({ email, purpose: step.purpose });
  try {
    if (step.purpose === 'session_replacement') {
      // Fails with the challenge, and mails a code, as long as the other phone is signed in.
      await cas.loginWithSessionSupport(credentials);
      // Reached when the service no longer objects to the session. The account is open then,
      // without a code.
      return { email, isNewAccount: false };
    }
    await cas.requestLoginCode(email);
  } catch (failure) {
    // The challenge is the expected outcome of a resend for a session replacement, so it goes on
    // to `keepCode` below like a mailed login code.
    if (!isSessionLimitChallenge(failure)) return failed(codeRequestFailed(failure));
  }
  await keepCode();
  return { codeStep: { ...step, message: strings.authentication.code_sent, canResend: false } };
}

/**
 * The account deletion uses this as well and reads only `notice`. That is absent when the phone is
 * offline, so no second dialog follows the connection alert.
 */
export async function resetPassword(email: string): Promise<Partial<LoginState>> {
  try {
    await cas.requestPasswordReset(email);
    const text = strings.user_profile.check_email_for_password_reset;
    return { mode: 'password', notice: { text, isError: false } };
  } catch (failure) {
    return failedUnlessOffline(passwordResetFailed(failure));
  }
}
