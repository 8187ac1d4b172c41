/*
 * Shows the form for a new password: the current one, the new one and its repetition. The texts,
 * the message and the busy state live in `useChangePassword`; the screen passes each edit on as a
 * change to one field and sends the form from the last field's key or from the button. The two
 * refs serve only to move the focus from field to field.
 */
import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { Submit } from '@/ui/buttons/Submit';
import { FlashNotice } from '@/ui/FlashNotice';
import { PasswordInput } from '@/ui/inputs/PasswordInput';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { useChangePassword } from './useChangePassword';

export function ChangePasswordScreen() {
  const { form, message, isBusy, edit, submit } = useChangePassword();
  const newPassword = useRef<TextInputInstance>(null);
  const repeated = useRef<TextInputInstance>(null);
  const texts = strings.user_profile;
  // The empty list makes this count one view per mount, not one for each letter typed.
  useEffect(() => appTracker.trackScreenView('ChangePassword'), []);

  // `handled` lets a tap on the button work at once while the keyboard is open, where it would
  // otherwise only close the keyboard. On the first two fields, `submitBehavior="submit"` keeps
  // the return key from blurring the field, so the keyboard stays up while the focus moves on. The
  // last field leaves it out, since nothing follows but sending. While a request runs the button
  // is disabled and shows that it is loading.
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <FlashNotice isError message={message} />
        <View>
          <PasswordInput
            value={form.old_password}
            onChangeText={(old_password) => edit({ old_password })}
            onSubmitEditing={() => newPassword.current?.focus()}
            submitBehavior="submit"
            returnKeyType="next"
            placeholder={texts.enter_current_password}
          />
          <PasswordInput
            ref={newPassword}
            value={form.password}
            onChangeText={(password) => edit({ password })}
            onSubmitEditing={() => repeated.current?.focus()}
            submitBehavior="submit"
            returnKeyType="next"
            autoComplete="new-password"
            placeholder={texts.enter_new_password}
          />
          <PasswordInput
            ref={repeated}
            value={form.password_2}
            onChangeText={(password_2) => edit({ password_2 })}
            onSubmitEditing={submit}
            returnKeyType="go"
            autoComplete="new-password"
            placeholder={texts.password_verification_placeholder}
          />
        </View>
        <Submit onPress={submit} loading={isBusy} disabled={isBusy} />
      </AppScrollView>
    </OuterWrapper>
  );
}

/**
 * Created once, outside the component, so renders share the same scaled sizes.
 */
const styles = StyleSheet.create({
  form: { paddingHorizontal: scale(20), paddingTop: verticalScale(20), gap: verticalScale(8) },
});
