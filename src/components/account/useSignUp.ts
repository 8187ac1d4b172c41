/*
 * Holds the form for making an account and runs its requests. A submit is checked by findMistake
 * and then makes an account with the password or, in code mode, asks for a code first and verifies
 * it on a later submit; whether codeStep is present tells the two apart. Both ways end in enter,
 * which accepts the terms and navigates on. awaitedCodes.signUp remembers a requested code, so
 * that a form mounted anew can go on at the code step.
 */
import { useEffect, useState } from 'react';
import { awaitedCodes } from '@/account/awaitedCodes';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { TermsAgreementManager } from '@/account/TermsAgreementManager';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { keyboard } from '@/platform/keyboard';
import { codeRequestFailed, codeSignUpFailed, signUpFailed } from './failureTexts';
import { findMistake, type SignUpFields } from './findMistake';
import { isCompleteCode } from './isCompleteCode';
import { useSignInEnd } from './useSignInEnd';

interface CodeStep {
  message: string;
  /**
   * False after a resend, and true again once a verification has failed.
   */
  canResend: boolean;
}

interface SignUpState extends SignUpFields {
  /** Present while a mailed code is being typed. */
  codeStep?: CodeStep;
  code: string;
  error?: string;
}

const initialState: SignUpState = {
  email: '',
  password: '',
  password_2: '',
  hasAgreed: false,
  useEmailCode: false,
  code: '',
};

const firstCodeStep = (email: string): CodeStep => ({
  message: strings.authentication.signup_code_sent({ email }),
  canResend: true,
});

/** Making an account with a password or a mailed code. */
export function useSignUp() {
  const [state, setState] = useState(initialState);
  const { isBusy, oneAtATime } = useOneAtATime();
  // Merges into the latest state, not into this render's, so that an answer arriving late does not
  // undo what was typed while it was awaited.
  const change = (part: Partial<SignUpState>) => setState((latest) => ({ ...latest, ...part }));
  const { email, password, password_2, useEmailCode, codeStep, code } = state;
  useSignInEnd(awaitedCodes.signUp);

  // Restores the code step of an earlier request. useEmailCode has to come with codeStep, because
  // submit looks at it first and would otherwise take the password way.
  useEffect(() => {
    void awaitedCodes.signUp.find().then((awaited) => {
      if (!awaited) return;
      const codeStep = firstCodeStep(awaited.email);
      const known = { email: awaited.email, hasAgreed: true, useEmailCode: true, codeStep };
      // Whoever is quicker than the storage keeps what was typed.
      setState((latest) => (latest.email ? latest : { ...latest, ...known }));
    });
  }, []);

  function begin() {
    keyboard.dismiss();
    change({ error: undefined });
  }

  async function enter(isNewAccount: boolean) {
    if (isNewAccount) appTracker.newAcct();
    // A failure to accept the terms is swallowed, so that it does not keep a signed-in person from
    // going on.
    await TermsAgreementManager.acceptTerms().catch(() => {});
    await navigationService.proceedAfterAuth(CurrentUser, isNewAccount);
  }

  async function createAccount() {
    begin();
    try {
      await cas.createAccount({ email, nickname: '', password, password_2 });
    } catch (failure) {
      change({ error: signUpFailed(failure) });
      return;
    }
    // Outside the try, since the account exists by now and a failure in here must not be shown as
    // a failed sign-up.
    await enter(true);
  }

  async function requestCode(next: CodeStep) {
    begin();
    // Prepared before the mail is asked for, but kept only after that request succeeds; a failure
    // skips keepCode and leaves the typed code and the current step alone.
    const keepCode = awaitedCodes.signUp.request({ email, purpose: 'login_code' });
    try {
      await cas.requestLoginCode(email);
      await keepCode();
      change({ code: '', codeStep: next });
    } catch (failure) {
      change({ error: codeRequestFailed(failure) });
    }
  }

  async function verifyCode(step: CodeStep) {
    begin();
    let isNewAccount: boolean;
    try {
      ({ isNewAccount } = await cas.completeLoginCode(email, code));
    } catch (failure) {
      change({ error: codeSignUpFailed(failure), codeStep: { ...step, canResend: true } });
      return;
    }
    await enter(isNewAccount);
  }

  // While a code step is open and findMistake has no objection, an incomplete code makes this do
  // nothing, without an error.
  async function submit() {
    const error = findMistake(state);
    if (error) change({ error });
    else if (!useEmailCode) await createAccount();
    else if (!codeStep) {
      await requestCode(firstCodeStep(email));
    } else if (isCompleteCode(code)) await verifyCode(codeStep);
  }

  return {
    ...state,
    isBusy,
    /** A correction takes the error away. */
    edit: (fields: Partial<SignUpFields & { code: string }>) => change({ ...fields, error: undefined }),
    submit: () => oneAtATime(submit),
    resendCode: codeStep?.canResend
      ? () => oneAtATime(() => requestCode({ message: strings.authentication.code_sent, canResend: false }))
      : undefined,
    changeEmail: () => {
      void awaitedCodes.signUp.forget();
      change({ codeStep: undefined, code: '', error: undefined });
    },
    // Starts from initialState, so passwords, code, code step and error go; only the address and
    // the agreement are carried over.
    toggleEmailCode: () =>
      setState({ ...initialState, email, hasAgreed: state.hasAgreed, useEmailCode: !useEmailCode }),
  };
}
