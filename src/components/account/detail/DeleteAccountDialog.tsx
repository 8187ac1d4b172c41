/*
 * Asks the user to confirm the deletion of the account and to type the current password. The
 * dialog keeps no state: the password and its setter come from the caller, and confirm is called
 * without arguments, so the caller has to read the password from its own state.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Dialog } from '@/platform/dialogs/Dialog';
import { themeManager } from '@/theme/themeManager';
import { TextField } from '@/ui/inputs/TextField';
import { Text } from '@/ui/text/Text';
import { useModalBackKey } from '@/ui/useModalBackKey';

interface DeleteAccountDialogProps {
  password: string;
  setPassword: (password: string) => void;
  cancel: () => void;
  confirm: () => void;
}

export function DeleteAccountDialog({ password, setPassword, cancel, confirm }: DeleteAccountDialogProps) {
  const texts = strings.user_profile;
  const question = texts.delete_my_account_confirmation;
  const { delete_account_shared_jobs } = strings.quality_control;
  // The phone's back key takes the same way out as the cancel button and the dialog's dismiss, so
  // that closing it by any of these runs the caller's cancel.
  useModalBackKey(cancel);

  // Where the QC features are on, the note about shared jobs follows the question after a blank
  // line. The press handler just runs the onPress of the chosen button, and closing is left to the
  // caller, which stops rendering the dialog.
  return (
    <Dialog
      title={texts.delete_my_account}
      message={
        themeManager.shouldEnableQCFeatures ? `${question}\n\n${delete_account_shared_jobs}` : question
      }
      buttons={[
        { text: strings.buttons.cancel, style: 'cancel', onPress: cancel },
        { text: strings.buttons.confirm_delete, style: 'destructive', onPress: confirm },
      ]}
      press={({ onPress }) => onPress?.()}
      dismiss={cancel}
    >
      <View style={styles.field}>
        <Text textSize={12} color={contentColor}>
          {texts.password_verification_placeholder}
        </Text>
        <TextField
          secureTextEntry
          value={password}
          onChangeText={setPassword}
          accessibilityLabel={texts.password_verification_placeholder}
          placeholder={texts.enter_current_password}
          placeholderTextColor="#6B6B70"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="current-password"
          style={styles.input}
        />
      </View>
    </Dialog>
  );
}

/** The phone's dialogs look the same in every edition. */
const contentColor = '#1B1B1F';

/**
 * Reads contentColor while the module loads, so that constant has to stay above this call. The
 * component may stand before it, because it reads the value when it renders.
 */
const styles = StyleSheet.create({
  field: { gap: 6 },
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#8A8A8F',
    backgroundColor: '#FFFFFF',
    color: contentColor,
    fontSize: 16,
  },
});
