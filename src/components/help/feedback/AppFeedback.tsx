/*
 * Shows a form for the user's words and sends them by mail. The submit function is handed out
 * through the navigation params, since the form has no button of its own. While a mail is under
 * way a waiting view replaces the form; afterwards the screen is left, or the form returns with a
 * message. The text is held in this component and not in the input, so it outlives that change of
 * views.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { AppScrollView } from '@/ui/AppScrollView';
import { FlashNotice } from '@/ui/FlashNotice';
import { Input } from '@/ui/inputs/Input';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { sendFeedback } from './sendFeedback';

/** Takes the user's own words on the app. */
export function AppFeedback() {
  const navigation = useNavigation();
  const [text, setText] = useState('');
  const [message, setMessage] = useState('');
  const { isBusy: isSending, oneAtATime } = useOneAtATime();

  // Needs no catch, because sendFeedback turns each failure into an outcome.
  const send = async () => {
    const outcome = await sendFeedback(text);
    if (outcome === 'sent') {
      goBackIfInFront(navigation);
      return;
    }
    // The words are still there for another try.
    const { general_error_text, check_connection_try_again } = strings.errors;
    // A refusal means that the request failed with a status, so advice about the connection is
    // kept for the other case.
    setMessage(outcome === 'refused' ? general_error_text : check_connection_try_again);
  };
  // An effect event sees the text of the latest render, though the effect that hands it out
  // doesn't run again at each keystroke.
  const submit = useEffectEvent(() => {
    // Only an empty text is stopped here; a single blank is sent.
    if (text) void oneAtATime(send);
    else setMessage('Please add feedback before submitting.');
  });
  // Depends on the navigation object alone. With the text as a dependency, each typed letter would
  // set the params anew.
  useEffect(() => navigation.setParams({ handleFeedbackSubmit: () => submit() }), [navigation]);

  if (isSending) {
    return (
      <OuterWrapper style={styles.sending}>
        <Text center large primary>
          {strings.common.sending}
        </Text>
        <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
      </OuterWrapper>
    );
  }
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text large primary textAlign="left">
          {strings.user_profile.share_your_experience}
        </Text>
        <FlashNotice isError message={message} />
        <Input
          multiline
          value={text}
          onChangeText={(changed) => {
            setText(changed);
            // A message belongs to the last try, so it goes as soon as the words change.
            setMessage('');
          }}
          placeholder="Feedback"
          accessibilityLabel="Feedback"
          containerProps={{ fullWidth: true }}
          autoCapitalize="sentences"
          autoCorrect
          textAlignVertical="top"
          style={styles.text}
        />
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  sending: { alignItems: 'center', justifyContent: 'center', gap: verticalScale(16) },
  form: { paddingHorizontal: scale(16), paddingTop: verticalScale(16), gap: verticalScale(12) },
  text: { height: verticalScale(240) },
});
