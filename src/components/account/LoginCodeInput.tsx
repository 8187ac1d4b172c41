/*
 * Asks for a mailed code: a message, the input and, if the parent offers it, a button for another
 * code. The parent keeps the code; what is typed is reduced to digits before it is passed on. In
 * the iOS app a bar above the keyboard offers the same onSubmit as the return key, and it is tied
 * to the input by a shared id.
 */
import { InputAccessoryView, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { host } from '@/platform/host';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { Input } from '@/ui/inputs/Input';
import { Text } from '@/ui/text/Text';
import { AuthMethodSwitch } from './AuthMethodSwitch';
import { isCompleteCode } from './isCompleteCode';

/**
 * Has to be the same on the input and on the InputAccessoryView, as iOS pairs the two by it. With
 * different ids the bar wouldn't appear for this input.
 */
const accessoryId = 'login-code-input-accessory';

interface LoginCodeInputProps {
  code: string;
  /**
   * Gets the text already reduced to its first six digits: '12 34-567' arrives as '123456'. A code
   * pasted with spaces or dashes therefore works.
   */
  onCodeChange: (code: string) => void;
  /**
   * The return key can call it with fewer than six digits; the bar waits for a complete code.
   */
  onSubmit: () => void;
  /**
   * Without it, the button for another code isn't shown.
   */
  onResend?: () => void;
  /**
   * Disables that button and the bar, while the input itself stays editable.
   */
  loading: boolean;
  message: string;
  title?: string;
  /** Stands in bold where the message names it. */
  email?: string;
}

/** Takes the six digits of a mailed code. */
export function LoginCodeInput(props: LoginCodeInputProps) {
  const { code, onCodeChange, onSubmit, onResend, loading, message, title, email } = props;
  const { textSizes } = themeProvider;
  return (
    <View style={styles.column}>
      {title && (
        <Text primary bold center textSize={textSizes.massive_plus}>
          {title}
        </Text>
      )}
      <Text primary medium center>
        <MessageWithEmail message={message} email={email} />
      </Text>
      <Input
        autoFocus
        value={code}
        onChangeText={(text) => onCodeChange(text.replace(/\D/g, '').slice(0, 6))}
        onSubmitEditing={onSubmit}
        submitBehavior="submit"
        returnKeyType="done"
        keyboardType="number-pad"
        inputMode="numeric"
        autoComplete="one-time-code"
        placeholder={strings.authentication.verification_code_placeholder}
        inputAccessoryViewID={accessoryId}
        containerProps={{ style: styles.frame }}
        style={[styles.digits, { fontSize: textSizes.massive_plus }]}
      />
      {onResend && (
        <AuthMethodSwitch label={strings.authentication.resend_code} onPress={onResend} disabled={loading} />
      )}
      {host.os === 'ios' && !runsInBrowser && (
        <ContinueBar onPress={onSubmit} disabled={loading || !isCompleteCode(code)} />
      )}
    </View>
  );
}

/**
 * Splits the message at the first place where the address stands: 'Sent to X now' becomes 'Sent to
 * ', a bold X and ' now'. If the address is missing or isn't found letter for letter, the message
 * is shown unchanged.
 */
function MessageWithEmail({ message, email }: { message: string; email?: string }) {
  // An empty address has to count as none, since indexOf would find it at 0.
  const start = email ? message.indexOf(email) : -1;
  // Testing the start alone would do at run time, but TypeScript can't conclude from it that the
  // address is set.
  if (!email || start < 0) return message;
  return (
    <>
      {message.slice(0, start)}
      <Text bold>{email}</Text>
      {message.slice(start + email.length)}
    </>
  );
}

/** The number pad of an iPhone has no return key. */
function ContinueBar({ onPress, disabled }: { onPress: () => void; disabled: boolean }) {
  // The bar is attached to the keyboard and doesn't lie on the page, so it brings its own
  // background and upper border from the theme.
  const { colors, textSizes } = themeProvider;
  const look = { backgroundColor: colors.primary.background, borderTopColor: colors.primaryInput.border };
  return (
    <InputAccessoryView nativeID={accessoryId}>
      <View style={[styles.bar, look]}>
        <PlainButton
          onPress={onPress}
          disabled={disabled}
          size={textSizes.large}
          textStyle={{ color: colors.primary.content, fontWeight: 'bold' }}
          style={disabled && styles.disabled}
        >
          {strings.authentication.verify_code}
        </PlainButton>
      </View>
    </InputAccessoryView>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: verticalScale(12), marginTop: verticalScale(8) },
  frame: { maxWidth: scale(300), minHeight: scale(64) },
  digits: { textAlign: 'center', letterSpacing: scale(5) },
  bar: { alignItems: 'flex-end', paddingHorizontal: scale(8), borderTopWidth: StyleSheet.hairlineWidth },
  disabled: { opacity: 0.45 },
});
