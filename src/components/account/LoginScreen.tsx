/*
 * Draws the sign-in page from the state that useLogin returns: an address with a password, an
 * address with the terms for an emailed code, an address alone for a password reset, or the entry
 * of a code. The login object is the state shared by the page, Fields and the code input, which
 * write through its change method and show the result on the next render. One submit handler
 * serves the floating button, the header button and the keyboard's return key. It passes no
 * arguments, so useLogin has to work from its own state.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { EnvironmentId } from '@/account/serviceEnvironments';
import { useAppDims } from '@/app/hooks/storeHooks';
import { useRootState } from '@/app/hooks/useRootState';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { FlashNotice } from '@/ui/FlashNotice';
import { Input } from '@/ui/inputs/Input';
import { PasswordInput } from '@/ui/inputs/PasswordInput';
import { useKeyboardVisible } from '@/ui/inputs/useKeyboardVisible';
import { AuthMethodSwitch } from './AuthMethodSwitch';
import { AuthTermsAgreement } from './AuthTermsAgreement';
import { askToLeaveStaging } from './askToLeaveStaging';
import { isCompleteCode } from './isCompleteCode';
import { LoginCodeInput } from './LoginCodeInput';
import { SignInForm, SignInPage } from './SignInPage';
import { useLogin } from './useLogin';
import { useSessionAwareLogin } from './useSessionAwareLogin';

/**
 * One button both starts and leaves the reset, so its label turns into the cancel text while a
 * reset is under way.
 */
export const forgotPasswordString = (isResettingPassword: boolean): string =>
  isResettingPassword ? strings.buttons.cancel : strings.user_profile.forgot_password_link;

type Login = ReturnType<typeof useLogin>;

export function LoginScreen() {
  const login = useLogin();
  const { mode, codeStep, notice, isBusy } = login;
  const { height } = useAppDims();
  const isCodeSupported = useSessionAwareLogin();
  const isKeyboardVisible = useKeyboardVisible();
  const isStaging = useRootState(({ app }) => app.serviceURLs.name === EnvironmentId.Staging);
  const clearNotice = () => login.change({ notice: undefined });

  // The header's title follows it.
  const navigation = useNavigation();
  // LoginStack reads a route param of this very name to choose the title, so the two must be
  // renamed together. The effect sets it again when the flag or the navigation object changes, not
  // on every render.
  const isResettingPassword = mode === 'reset';
  useEffect(() => navigation.setParams({ isResettingPassword }), [navigation, isResettingPassword]);

  // Spread into both the header and the floating action, so the two can't disagree. While a code
  // step is open, an incomplete code keeps them disabled even when nothing is running; without a
  // code step, isBusy alone decides.
  const submit = {
    onPress: () => void login.submit(),
    disabled: isBusy || (codeStep !== undefined && !isCompleteCode(login.code)),
  };
  // The code step replaces the fields and also hides the reset link. With code sign-in supported,
  // mode 'password' and the keyboard closed, both the reset link and the method switch show;
  // opening the keyboard removes the link and leaves the switch. A code step for
  // 'session_replacement' hides the switch too and gets a title of its own.
  return (
    <SignInPage
      logoHeight={0.2 * height}
      headerAction={{ ...submit, label: strings.buttons.submit }}
      action={{ ...submit, label: submitLabel(login), loading: isBusy }}
    >
      <SignInForm>
        <FlashNotice
          message={notice?.text}
          isError={notice?.isError}
          errorColor="#f44336"
          errorFontWeight="bold"
        />
        {codeStep ? (
          <LoginCodeInput
            code={login.code}
            onCodeChange={(code) => login.change({ code })}
            onSubmit={submit.onPress}
            onResend={login.resendCode && (() => void login.resendCode?.())}
            loading={isBusy}
            message={codeStep.message}
            email={login.sentEmail}
            title={
              codeStep.purpose === 'session_replacement'
                ? strings.authentication.session_limit_title
                : undefined
            }
          />
        ) : (
          <Fields login={login} onSubmit={submit.onPress} onType={clearNotice} />
        )}
        {!codeStep &&
          mode !== 'code' &&
          !isKeyboardVisible &&
          !themeProvider.options.auth?.disableForgotPassword && (
            <PlainButton
              onPress={login.toggleReset}
              disabled={isBusy}
              size={themeProvider.textSizes.medium}
              textStyle={{ color: themeProvider.colors.primary.content }}
            >
              {forgotPasswordString(isResettingPassword)}
            </PlainButton>
          )}
        {isCodeSupported && mode !== 'reset' && codeStep?.purpose !== 'session_replacement' && (
          <AuthMethodSwitch
            label={
              mode === 'code'
                ? strings.authentication.sign_in_with_password
                : strings.authentication.sign_in_with_code
            }
            onPress={login.toggleEmailCode}
            disabled={isBusy}
          />
        )}
        {isStaging && !isKeyboardVisible && (
          <PlainButton
            onPress={askToLeaveStaging}
            size={themeProvider.textSizes.medium}
            textStyle={{ color: '#f0ad4e', fontWeight: 'bold' }}
          >
            Exit Staging (Switch to Production)
          </PlainButton>
        )}
      </SignInForm>
    </SignInPage>
  );
}

/**
 * The code step is tested before the mode, because both can be set at once: a code step in mode
 * 'code' must read "verify", not "send". Mode 'reset' shares the plain submit label with mode
 * 'password'.
 */
function submitLabel({ codeStep, mode }: Login): string {
  if (codeStep) return strings.authentication.verify_code;
  return mode === 'code' ? strings.authentication.send_signup_code : strings.buttons.submit;
}

interface FieldsProps {
  login: Login;
  onSubmit: () => void;
  /**
   * Runs when a field gains focus. The text handlers drop the notice themselves, in the same
   * change that stores the text.
   */
  onType: () => void;
}

function Fields({ login, onSubmit, onType }: FieldsProps) {
  const { email, password, mode, hasAgreed, isBusy, change } = login;
  const passwordField = useRef<TextInputInstance>(null);
  // Decides whether the password field exists and, in step with that, what the return key of the
  // address field does. With a password, 'submit' keeps the keyboard open while the focus moves
  // on; otherwise 'blurAndSubmit' closes it and the form is sent.
  const hasPassword = mode === 'password';
  // The address is put into lower case before it is stored, and since the field shows the stored
  // value, typing "AB" displays "ab".
  return (
    <>
      <Input
        icon="user"
        value={email}
        onChangeText={(text) => change({ email: text.toLowerCase(), notice: undefined })}
        onFocus={onType}
        onSubmitEditing={hasPassword ? () => passwordField.current?.focus() : onSubmit}
        submitBehavior={hasPassword ? 'submit' : 'blurAndSubmit'}
        returnKeyType={hasPassword ? 'next' : 'go'}
        keyboardType="email-address"
        autoComplete="email"
        placeholder={strings.help.email}
        editable={!isBusy}
      />
      {hasPassword && (
        <PasswordInput
          ref={passwordField}
          value={password}
          onChangeText={(text) => change({ password: text, notice: undefined })}
          onFocus={onType}
          onSubmitEditing={onSubmit}
          returnKeyType="go"
          placeholder={strings.user_profile.password}
        />
      )}
      {mode === 'code' && (
        <AuthTermsAgreement
          checked={hasAgreed}
          disabled={isBusy}
          onToggle={() => change({ hasAgreed: !hasAgreed, notice: undefined })}
        />
      )}
    </>
  );
}
