/*
 * Holds the state of the login page and carries out the steps of signing in. `submit` picks a step
 * from `codeStep` and `mode`; `run` performs it and either merges the result into the state or,
 * once the user is signed in, leads on into the app. On mounting, a legacy sign-in is looked for
 * first, then a code still awaited, then the remembered address. Submitting, resending and the
 * legacy sign-in share one `oneAtATime`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { awaitedCodes } from '@/account/awaitedCodes';
import { CurrentUser } from '@/account/CurrentUser';
import type { Credentials } from '@/account/sessionLogin';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { keyboard } from '@/platform/keyboard';
import { keyValue } from '@/platform/keyValue';
import { themeProvider } from '@/theme/themeManager';
import { isCompleteCode } from './isCompleteCode';
import { takeLegacySignIn } from './legacySignIn';
import {
  awaitAgain,
  failed,
  type LoginState,
  requestCode,
  resendCode,
  resetPassword,
  type StepResult,
  signIn,
  verifyCode,
} from './loginSteps';
import { useSignInEnd } from './useSignInEnd';

const lastUserKey = 'login-last-user';

const initialState: LoginState = {
  email: '',
  password: '',
  mode: 'password',
  hasAgreed: false,
  code: '',
};

/** Tells what to correct before a mail can go out. The service itself judges a password. */
function findMistake(email: string, { mode, hasAgreed }: LoginState): string | undefined {
  if (mode === 'password') return undefined;
  if (!email.includes('@')) return strings.user_profile.invalid_email;
  return mode === 'code' && !hasAgreed ? strings.user_profile.agree_to_privacy_policy_error : undefined;
}

/** Signing in with a password or a mailed code, and asking for a new password. */
export function useLogin() {
  const [state, setState] = useState(initialState);
  const [legacyToken, setLegacyToken] = useState<string>();
  const { isBusy, oneAtATime } = useOneAtATime();
  // Merges into the latest state and not that of this render, because a step ends after a wait in
  // which the user may have typed.
  const change = (part: Partial<LoginState>) => setState((latest) => ({ ...latest, ...part }));

  const { mode, codeStep, code } = state;
  const email = state.email.trim().toLowerCase();
  const credentials: Credentials = { email, password: state.password, kwtoken: legacyToken };

  async function run(step: () => Promise<StepResult>) {
    keyboard.dismiss();
    change({ notice: undefined });
    const result = await step();
    // The presence of `isNewAccount` marks a finished sign-in, not its value. Testing the value
    // would leave a returning user, for whom it is false, on the login page.
    if (!('isNewAccount' in result)) return change(result);
    // Signed in is signed in, also when the phone's storage is full.
    if (themeProvider.options.rememberEmail) await keyValue.set(lastUserKey, result.email).catch(() => {});
    await navigationService.proceedAfterAuth(CurrentUser, result.isNewAccount);
  }

  async function submit() {
    const mistake = findMistake(email, state);
    if (mistake) change(failed(mistake));
    else if (codeStep) {
      // An incomplete code is passed over without a message. `codeStep` is asked before the mode,
      // since a code can also be awaited after a sign-in with a password.
      if (isCompleteCode(code)) await run(() => verifyCode(codeStep, email, code));
    } else if (mode === 'reset') await run(() => resetPassword(email));
    else if (mode === 'code') await run(() => requestCode(email));
    else await run(() => signIn(credentials));
  }

  const startWithKnownUser = useEffectEvent(async () => {
    const legacy = await takeLegacySignIn();
    if (legacy) {
      change({ email: legacy.email.toLowerCase() });
      // A legacy name without an @ is put in the field but not signed in with, and its token is
      // not kept.
      if (!legacy.email.includes('@')) return;
      setLegacyToken(legacy.kwtoken);
      // Put together here because the token set just above reaches `credentials` only with the
      // next render.
      const known = { email: legacy.email.trim().toLowerCase(), password: '', kwtoken: legacy.kwtoken };
      await oneAtATime(() => run(() => signIn(known)));
      return;
    }
    const awaited = await awaitedCodes.login.find();
    const known = awaited
      ? awaitAgain(awaited)
      : { email: (await keyValue.get(lastUserKey).catch(() => null)) ?? '' };
    // Whoever is quicker than the storage keeps what was typed.
    setState((latest) => (latest.email ? latest : { ...latest, ...known }));
  });
  useEffect(() => void startWithKnownUser(), []);
  useSignInEnd(awaitedCodes.login);

  // Another phone's session is asked for with the password, which a restart has forgotten.
  const canAskAgain = codeStep?.purpose === 'login_code' || Boolean(state.password || legacyToken);

  return {
    ...state,
    isBusy,
    /** The address as the service gets it. */
    sentEmail: email,
    change,
    submit: () => oneAtATime(submit),
    resendCode:
      codeStep?.canResend && canAskAgain
        ? () => oneAtATime(() => run(() => resendCode(codeStep, credentials)))
        : undefined,
    toggleReset: () => change({ mode: mode === 'reset' ? 'password' : 'reset', notice: undefined }),
    toggleEmailCode: () => {
      // The stored wait must go as well, or the next mount would find it and return to the code.
      // Password, code and agreement start afresh, while the address stays as typed.
      void awaitedCodes.login.forget();
      setState({ ...initialState, email: state.email, mode: mode === 'code' ? 'password' : 'code' });
    },
  };
}
