/*
 * Asks for the account, operator and password of ChromaChecker and tests them before passing them
 * on. The three fields write into one credentials object through fieldOf. Submitting sends that
 * object to testConnection; success goes to onAuthSuccess, and a refusal puts a message above the
 * fields, which goes away as soon as a field is touched.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { settings } from '@/platform/settings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { Submit } from '@/ui/buttons/Submit';
import { FlashNotice } from '@/ui/FlashNotice';
import { Input } from '@/ui/inputs/Input';
import { PasswordInput } from '@/ui/inputs/PasswordInput';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { chromaCheckerClient } from './chromaCheckerClient';
import type { ChromaCheckerCredentials } from './envelope';

interface ChromaCheckerLoginProps {
  /**
   * Gets the very credentials that have just passed the test, so the receiver need not test them
   * again.
   */
  onAuthSuccess: (credentials: ChromaCheckerCredentials) => void;
}

export function ChromaCheckerLogin({ onAuthSuccess }: ChromaCheckerLoginProps) {
  // The fields start with the login from the settings, not necessarily empty.
  const [credentials, setCredentials] = useState<ChromaCheckerCredentials>(settings.printQualityDemoLogin);
  const [message, setMessage] = useState('');
  const { isBusy, oneAtATime } = useOneAtATime();
  // The refs let the next key lead from account to operator to password. Those two fields submit
  // without blurring, so the keyboard stays up on the way.
  const operatorField = useRef<TextInputInstance>(null);
  const passwordField = useRef<TextInputInstance>(null);

  // The old message goes first, so a second refusal shows up as a new one. The test uses the
  // credentials of the render in which the submit began.
  async function logIn() {
    setMessage('');
    if (await chromaCheckerClient.testConnection(credentials)) onAuthSuccess(credentials);
    else setMessage('Authentication Error.\nPlease check your credentials and try again.');
  }

  // The button and the go key of the password field share this function, so both fall under the
  // same oneAtATime and a login is not started twice by using one after the other.
  const submit = () => void oneAtATime(logIn);

  // Gives a field its value, its handlers and its style. The name must be a key of the
  // credentials, so a misspelt one does not compile.
  const fieldOf = (name: keyof ChromaCheckerCredentials) => ({
    value: credentials[name],
    onChangeText(text: string) {
      // Builds on the current state and not on the rendered one, so two fields filled in the same
      // moment, as by a password manager, both keep their text.
      setCredentials((current) => ({ ...current, [name]: text }));
      setMessage('');
    },
    onFocus: () => setMessage(''),
    containerProps: { style: styles.field },
  });
  return (
    <OuterWrapper>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text primary center fontWeight="600" textSize={themeProvider.textSizes.massive}>
          ChromaChecker Login
        </Text>
        <FlashNotice isError message={message} errorColor="#f44336" errorFontWeight="bold" />
        <Labelled label="account">
          <Input
            {...fieldOf('accountname')}
            icon="user"
            placeholder="account"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => operatorField.current?.focus()}
          />
        </Labelled>
        <Labelled label="operator">
          <Input
            {...fieldOf('operatorname')}
            ref={operatorField}
            icon="user"
            placeholder="operator name"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordField.current?.focus()}
          />
        </Labelled>
        <Labelled label="passsword">
          <PasswordInput
            {...fieldOf('password')}
            ref={passwordField}
            placeholder="operator password"
            returnKeyType="go"
            onSubmitEditing={submit}
          />
        </Labelled>
        <Submit loading={isBusy} onPress={submit} />
      </AppScrollView>
    </OuterWrapper>
  );
}

const Labelled = ({ label, children }: { label: string; children: ReactNode }) => (
  <View>
    <Text medium color={themeProvider.colors.primary.contentSubtle} style={styles.label}>
      {label}
    </Text>
    {children}
  </View>
);

/**
 * The form takes 85% of the width up to a limit, and alignSelf keeps it in the middle on wide
 * screens.
 */
const styles = StyleSheet.create({
  form: {
    width: '85%',
    maxWidth: scale(400),
    alignSelf: 'center',
    gap: verticalScale(10),
    paddingTop: verticalScale(24),
  },
  label: { paddingHorizontal: scale(6) },
  field: { marginVertical: verticalScale(3) },
});
