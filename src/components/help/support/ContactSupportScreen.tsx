/*
 * Shows the support form and reports its view. The values, the sending and its progress live in
 * useSupportForm; this screen lays out the fields and picks which ones to show from the route's
 * parameters and the user's account. A message can be sent from the button in the page or from the
 * header, and both end in the same submit of the form.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Input } from '@/ui/inputs/Input';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { AttachmentsField } from './AttachmentsField';
import { IssueTypeField } from './IssueTypeField';
import type { SupportParams } from './SupportParams';
import { useSupportForm } from './useSupportForm';

/** Writes to the support of the app. */
export function ContactSupportScreen({ route }: { route: { params?: SupportParams } }) {
  const navigation = useNavigation();
  const user = useCurrentUser();
  const { help } = strings;
  // Menus open this screen without parameters, so an empty object stands in for them.
  const params = route.params ?? {};
  // Defaults replace only undefined, so an empty string from the caller stays empty.
  const { headerTitle = help.contact_support, descriptionLabel = help.description, npsFeedback } = params;
  const form = useSupportForm(params);
  // An effect event sees the values of the latest render. With a plain closure, the handler stored
  // once below would keep sending the form as it was at the first render, before anything was
  // typed.
  const submit = useEffectEvent(() => void form.submit());

  useEffect(() => appTracker.trackScreenView('ContactSupport'), []);
  // The header lies outside this component, so it reaches the form through a route parameter.
  // setParams merges, so the presets stay in place. The effect event is left out of the
  // dependencies, as React requires; listing a function made anew on each render would set the
  // parameters again and again.
  useEffect(() => navigation.setParams({ handleSubmit: () => submit() }), [navigation]);

  // The email can be edited without a session or with an anonymous one, and is locked for other
  // sessions. Feedback with npsFeedback set drops the issue type and the description's
  // placeholder, and attachments need an authenticated user. With "handled", a tap on a button
  // works at once while the keyboard is open, instead of only closing it.
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <Text bold primary textSize={themeProvider.textSizes.massive_plus}>
          {headerTitle}
        </Text>
        <Field label={help.email}>
          <Input
            value={form.email}
            onChangeText={form.setEmail}
            placeholder={help.enter_email}
            accessibilityLabel={help.email}
            containerProps={{ fullWidth: true }}
            keyboardType="email-address"
            editable={!user.hasSession() || user.isAnonymous}
          />
        </Field>
        {!npsFeedback && (
          <Field label={help.issue_type}>
            <IssueTypeField value={form.issueType} onChange={form.setIssueType} />
          </Field>
        )}
        <Field label={descriptionLabel}>
          <Input
            multiline
            numberOfLines={4}
            value={form.description}
            onChangeText={form.setDescription}
            placeholder={npsFeedback ? undefined : help.describe_issue}
            accessibilityLabel={descriptionLabel}
            containerProps={{ fullWidth: true }}
            autoCapitalize="sentences"
            autoCorrect
            textAlignVertical="top"
            style={styles.description}
          />
        </Field>
        {user.isAuthed && (
          <Field label={help.attachments}>
            <AttachmentsField
              attachments={form.attachments}
              onAdd={form.addAttachments}
              onRemove={form.removeAttachment}
            />
          </Field>
        )}
        <SolidButton loading={form.isSending} disabled={form.isSending} onPress={() => void form.submit()}>
          {help.submit}
        </SolidButton>
      </AppScrollView>
    </OuterWrapper>
  );
}

/**
 * The label is separate text and not tied to the input, which is why each input above also gets
 * its own accessibility label.
 */
const Field = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.field}>
    <Text medium bold primary>
      {label}
    </Text>
    {children}
  </View>
);

/**
 * The description has a fixed height, so longer text scrolls inside it and does not push the
 * submit button down.
 */
const styles = StyleSheet.create({
  form: { paddingHorizontal: scale(16), paddingTop: verticalScale(16), gap: verticalScale(16) },
  field: { gap: verticalScale(6) },
  description: { height: verticalScale(96) },
});
