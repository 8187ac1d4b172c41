/*
 * Registers a new account, either with a password or with a mailed code. The state and the
 * requests lie in useSignUp; the components here read from that one object and send what is typed
 * back through its `edit`. The page shows the fields until there is a codeStep, then the input for
 * the code. One submit action serves the header, the main button and the keyboard's return key,
 * and useSignUp settles what it does at each step.
 */
import { useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { useRootState } from '@/app/hooks/useRootState';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { FlashNotice } from '@/ui/FlashNotice';
import { Input } from '@/ui/inputs/Input';
import { PasswordInput } from '@/ui/inputs/PasswordInput';
import { AuthMethodSwitch } from './AuthMethodSwitch';
import { AuthTermsAgreement } from './AuthTermsAgreement';
import { isCompleteCode } from './isCompleteCode';
import { LoginCodeInput } from './LoginCodeInput';
import { SignInForm, SignInPage } from './SignInPage';
import { useSessionAwareLogin } from './useSessionAwareLogin';
import { useSignUp } from './useSignUp';

/** Starts empty again when the service environment changes: what was typed was meant for the other one. */
export const CreateAccountScreen = () => <SignUpPage key={useRootState(({ app }) => app.serviceURLs.name)} />;

/**
 * Follows the hook's return type, so a field added there is known here without a second
 * declaration.
 */
type SignUp = ReturnType<typeof useSignUp>;

function SignUpPage() {
  const signUp = useSignUp();
  const { codeStep, code, isBusy } = signUp;
  // In the code step the buttons stay disabled until the code is complete. With the fields they
  // are disabled only while a request runs, so empty entries do reach signUp.submit, and what it
  // objects to appears in the notice above the form.
  const submit = {
    label: submitLabel(signUp),
    onPress: () => void signUp.submit(),
    disabled: isBusy || (codeStep !== undefined && !isCompleteCode(code)),
  };
  return (
    <SignInPage logoHeight={verticalScale(120)} headerAction={submit} action={{ ...submit, loading: isBusy }}>
      <SignInForm>
        <FlashNotice isError message={signUp.error} />
        {codeStep ? (
          <CodeStep message={codeStep.message} signUp={signUp} onSubmit={submit.onPress} />
        ) : (
          <Fields signUp={signUp} onSubmit={submit.onPress} />
        )}
      </SignInForm>
    </SignInPage>
  );
}

/**
 * The code step comes first, as useEmailCode may well be true during it and would give the label
 * for sending a code instead of checking it.
 */
function submitLabel({ codeStep, useEmailCode }: SignUp): string {
  if (codeStep) return strings.authentication.verify_code;
  return useEmailCode ? strings.authentication.send_signup_code : strings.buttons.submit;
}

interface StepProps {
  signUp: SignUp;
  onSubmit: () => void;
}

/**
 * `message` is a prop of its own because the parent has already found codeStep to be set; read
 * from signUp, it would still be optional here.
 */
function CodeStep({ message, signUp, onSubmit }: StepProps & { message: string }) {
  // resendCode can be missing. Passing undefined on, and not a function that does nothing, is what
  // makes the input leave out its button.
  const { email, code, isBusy, edit, resendCode, changeEmail } = signUp;
  return (
    <>
      <LoginCodeInput
        code={code}
        onCodeChange={(typed) => edit({ code: typed })}
        onSubmit={onSubmit}
        onResend={resendCode && (() => void resendCode())}
        loading={isBusy}
        title={strings.authentication.session_limit_title}
        message={message}
        email={email}
      />
      <AuthMethodSwitch
        label={strings.authentication.change_signup_email}
        onPress={changeEmail}
        disabled={isBusy}
      />
    </>
  );
}

/**
 * With a password the return key walks through the fields: address, password, repetition, then
 * submit. With a mailed code the address is the only field, so its return key submits and closes
 * the keyboard. The address is trimmed and put in lower case at each keystroke, so 'Ann ' is kept
 * as 'ann'.
 */
function Fields({ signUp, onSubmit }: StepProps) {
  const { email, password, password_2, hasAgreed, useEmailCode, isBusy, edit } = signUp;
  // Decides only whether the switch between the two methods is shown; useEmailCode says which one
  // is in use.
  const isCodeSupported = useSessionAwareLogin();
  // The focus is moved by hand, while the submit behaviour keeps the keyboard up in between. The
  // password fields aren't mounted when a mailed code is used, hence the optional calls.
  const passwordField = useRef<TextInputInstance>(null);
  // The repetition is locked and dimmed as long as the first password is empty.
  const repeatField = useRef<TextInputInstance>(null);
  return (
    <>
      <Input
        icon="user"
        value={email}
        onChangeText={(text) => edit({ email: text.trim().toLowerCase() })}
        onSubmitEditing={useEmailCode ? onSubmit : () => passwordField.current?.focus()}
        submitBehavior={useEmailCode ? 'blurAndSubmit' : 'submit'}
        returnKeyType={useEmailCode ? 'go' : 'next'}
        keyboardType="email-address"
        autoComplete="email"
        placeholder={strings.user_profile.email_address}
        editable={!isBusy}
      />
      {!useEmailCode && (
        <>
          <PasswordInput
            ref={passwordField}
            value={password}
            onChangeText={(text) => edit({ password: text })}
            onSubmitEditing={() => repeatField.current?.focus()}
            submitBehavior="submit"
            returnKeyType="next"
            autoComplete="new-password"
            placeholder={strings.user_profile.password_placeholder}
          />
          <PasswordInput
            ref={repeatField}
            value={password_2}
            onChangeText={(text) => edit({ password_2: text })}
            onSubmitEditing={onSubmit}
            returnKeyType="go"
            autoComplete="new-password"
            placeholder={strings.user_profile.password_verification_placeholder}
            editable={password !== ''}
            containerProps={{ style: password === '' && { opacity: 0.5 } }}
          />
        </>
      )}
      <AuthTermsAgreement
        checked={hasAgreed}
        disabled={isBusy}
        onToggle={() => edit({ hasAgreed: !hasAgreed })}
      />
      {isCodeSupported && (
        <AuthMethodSwitch
          label={
            useEmailCode
              ? strings.authentication.create_with_password
              : strings.authentication.create_with_email_code
          }
          onPress={signUp.toggleEmailCode}
          disabled={isBusy}
        />
      )}
    </>
  );
}
