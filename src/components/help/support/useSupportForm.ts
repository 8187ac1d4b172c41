/*
 * Keeps the state of the support form and sends it. A submit trims the address, checks the fields,
 * and only then passes them on to the support service. The outcome comes back to the user as a
 * dialog, and after a success its button leaves the page. After a failure the fields stay as they
 * are, so the user can try again.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import type { Attachment } from './Attachment';
import type { IssueType } from './issueTypes';
import type { SupportParams } from './SupportParams';
import { sendSupportRequest } from './sendSupportRequest';

/** What the user still has to fill in, as title and text of a dialog. */
function findMistake(email: string, description: string): [title: string, text: string] | undefined {
  const { help } = strings;
  if (!email) return [help.email_required, help.provide_email];
  // One character is too few: 'a' is turned down, 'ok' goes through.
  if (description.length < 2) return [help.description_required, help.provide_description];
  return undefined;
}

/** The fields of the support form, and their way to the support service. */
export function useSupportForm({ issueType: preset = 'general_app', internalNote }: SupportParams) {
  const navigation = useNavigation();
  const [email, setEmail] = useState(CurrentUser.isAnonymous ? '' : (CurrentUser.email ?? ''));
  const [issueType, setIssueType] = useState<IssueType>(preset);
  const [description, setDescription] = useState('');
  const [attachments, setAttachments] = useState<Attachment[]>([]);
  const { isBusy: isSending, oneAtATime } = useOneAtATime();

  async function send(address: string) {
    const { help } = strings;
    let missing: string[];
    try {
      missing = await sendSupportRequest({
        email: address,
        issueType,
        description,
        attachments,
        internalNote,
      });
    } catch {
      appTracker.trackButtonPress('ContactSupport-SubmitError', { issueType });
      dialogs.alert(help.submission_error, help.submission_failed);
      return;
    }
    appTracker.trackButtonPress('ContactSupport-SubmitSuccess', { issueType });
    // The user may have left the page before pressing the button. Without the focus check, goBack
    // would then close some other page.
    const close = () => navigation.isFocused() && navigation.goBack();
    // Empty when every attachment went along, and then the dialog shows the follow-up text alone.
    const names = missing.join(', ');
    const texts = [help.support_follow_up, ...(names ? [help.support_missing_attachments({ names })] : [])];
    dialogs.alert(help.support_ticket_created, texts.join('\n\n'), [{ text: 'OK', onPress: close }]);
  }

  async function submit() {
    appTracker.trackButtonPress('ContactSupport-Submit', { issueType, attachmentCount: attachments.length });
    // The trimmed address is both checked and sent, so one of nothing but spaces counts as
    // missing.
    const address = email.trim();
    const mistake = findMistake(address, description);
    if (mistake) {
      dialogs.alert(...mistake);
      return;
    }
    await send(address);
  }

  return {
    email,
    setEmail,
    issueType,
    setIssueType,
    description,
    setDescription,
    attachments,
    // Builds on the list as it is when the picker finishes, not as it was when the picker opened,
    // so files added meanwhile are kept.
    addAttachments: (picked: Attachment[]) => setAttachments((before) => [...before, ...picked]),
    // Compares by identity, so callers must pass the very object from the list. A copy with equal
    // fields removes nothing.
    removeAttachment: (removed: Attachment) =>
      setAttachments((before) => before.filter((attachment) => attachment !== removed)),
    isSending,
    submit: () => oneAtATime(submit),
  };
}
