import { useEffect, useEffectEvent, useState } from 'react';
import { cas } from '@/account/cas';
import { type Credentials, isSessionLimitChallenge } from '@/account/sessionLogin';
import { TermsAgreementManager } from '@/account/TermsAgreementManager';
import { Alerts } from '@/app/alerts/Alerts';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import { keyValue } from '@/platform/keyValue';
import { network } from '@/platform/network';
import { themeProvider } from '@/theme/themeManager';
import {
  codeRequestFailed,
  codeSignInFailed,
  passwordResetFailed,
  passwordSignInFailed,
} from './failureTexts';
import { isCompleteCode } from './isCompleteCode';
import { takeLegacySignIn } from './legacySignIn';
import { useProceedSignedIn } from './useProceedSignedIn';

const lastUserKey = 'login-last-user';

interface CodeStep {
  /** A session replacement ends the account's session on another phone. */
  purpose: 'login_code' | 'session_replacement';
  message: string;
  canResend: boolean;
}

interface LoginState {
  email: string;
  password: string;
  mode: 'password' | 'reset' | 'code';
  hasAgreed: boolean;
  /** Present while a mailed code is being typed. */
  codeStep?: CodeStep;
  code: string;
  notice?: { text: string; isError: boolean };
}

const initialState: LoginState = {
  email: '',
  password: '',
  mode: 'password',
  hasAgreed: false,
  code: '',
};

const error = (text: string) => ({ text, isError: true });

/** Signing in with a password or a mailed code, and asking for a new password. */
export function useLogin() {
  const [state, setState] = useState(initialState);
  const [legacyToken, setLegacyToken] = useState<string>();
  const { isBusy, oneAtATime } = useOneAtATime();
  const proceedSignedIn = useProceedSignedIn();
  const change = (part: Partial<LoginState>) => setState((latest) => ({ ...latest, ...part }));

  const { mode, codeStep, code } = state;
  const email = state.email.trim().toLowerCase();
  const credentials: Credentials = { email, password: state.password, kwtoken: legacyToken };

  function begin() {
    keyboard.dismiss();
    change({ notice: undefined });
  }

  const fail = (text: string) => change({ notice: error(text) });

  async function failUnlessOffline(text: string) {
    const { isConnected } = await network.state();
    if (isConnected) fail(text);
    else Alerts.InternetConnectionRequiredAlert.show(() => {});
  }

  const askForCode = (purpose: CodeStep['purpose'], message: string) =>
    change({ code: '', codeStep: { purpose, message, canResend: true } });

  async function enter(usedEmail: string, isNewAccount = false) {
    // Signed in is signed in, also when the phone's storage is full.
    if (themeProvider.options.rememberEmail) await keyValue.set(lastUserKey, usedEmail).catch(() => {});
    await proceedSignedIn(isNewAccount);
  }

  async function signIn(using: Credentials) {
    begin();
    try {
      await cas.loginWithSessionSupport(using);
    } catch (failure) {
      if (isSessionLimitChallenge(failure)) {
        askForCode(
          'session_replacement',
          strings.authentication.session_limit_message({ email: using.email }),
        );
      } else {
        await failUnlessOffline(passwordSignInFailed(failure));
      }
      return;
    }
    await enter(using.email);
  }

  async function requestCode() {
    if (!email.includes('@')) return fail(strings.user_profile.invalid_email);
    if (!state.hasAgreed) return fail(strings.user_profile.agree_to_privacy_policy_error);
    begin();
    try {
      await cas.requestLoginCode(email);
      askForCode('login_code', strings.authentication.code_login_sent);
    } catch (failure) {
      fail(codeRequestFailed(failure));
    }
  }

  async function verifyCode(step: CodeStep) {
    if (!isCompleteCode(code)) return;
    begin();
    let isNewAccount = false;
    try {
      if (step.purpose === 'session_replacement') {
        await cas.completeSessionReplacement(email, code);
      } else {
        ({ isNewAccount } = await cas.completeLoginCode(email, code));
        await TermsAgreementManager.acceptTerms().catch(() => {});
      }
    } catch (failure) {
      change({ codeStep: { ...step, canResend: true } });
      await failUnlessOffline(codeSignInFailed(failure));
      return;
    }
    await enter(email, isNewAccount);
  }

  async function resendCode(step: CodeStep) {
    begin();
    try {
      if (step.purpose === 'session_replacement') {
        // Fails with the challenge, and mails a code, as long as the other phone is signed in.
        await cas.loginWithSessionSupport(credentials);
        return enter(email);
      }
      await cas.requestLoginCode(email);
    } catch (failure) {
      if (!isSessionLimitChallenge(failure)) return fail(codeRequestFailed(failure));
    }
    const message = strings.authentication.code_sent;
    change({ codeStep: { ...step, message, canResend: false } });
  }

  async function resetPassword() {
    if (!email.includes('@')) return fail(strings.user_profile.invalid_email);
    begin();
    try {
      await cas.requestPasswordReset(email);
      const text = strings.user_profile.check_email_for_password_reset;
      change({ mode: 'password', notice: { text, isError: false } });
    } catch (failure) {
      await failUnlessOffline(passwordResetFailed(failure));
    }
  }

  async function submit() {
    if (codeStep) await verifyCode(codeStep);
    else if (mode === 'reset') await resetPassword();
    else if (mode === 'code') await requestCode();
    else await signIn(credentials);
  }

  const startWithKnownUser = useEffectEvent(async () => {
    const legacy = await takeLegacySignIn();
    if (legacy) {
      change({ email: legacy.email.toLowerCase() });
      if (!legacy.email.includes('@')) return;
      setLegacyToken(legacy.kwtoken);
      const known = { email: legacy.email.trim().toLowerCase(), password: '', kwtoken: legacy.kwtoken };
      await oneAtATime(() => signIn(known));
      return;
    }
    const lastUser = await keyValue.get(lastUserKey).catch(() => null);
    // Whoever is quicker than the storage keeps what was typed.
    if (lastUser) setState((latest) => (latest.email ? latest : { ...latest, email: lastUser }));
  });
  useEffect(() => void startWithKnownUser(), []);
  useEffect(() => cas.abandonSignIn, []);

  return {
    ...state,
    isBusy,
    /** The address as the service gets it. */
    sentEmail: email,
    change,
    submit: () => oneAtATime(submit),
    resendCode: codeStep?.canResend ? () => oneAtATime(() => resendCode(codeStep)) : undefined,
    toggleReset: () => change({ mode: mode === 'reset' ? 'password' : 'reset', notice: undefined }),
    toggleEmailCode: () =>
      setState({ ...initialState, email: state.email, mode: mode === 'code' ? 'password' : 'code' }),
  };
}
