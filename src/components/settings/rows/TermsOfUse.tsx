/*
 * Shows the row for the terms of use, with visibility and action both from `useTermsOfUse`.
 */
import { strings } from '@/i18n/strings';
import { SettingsItem } from './SettingsItem';
import { useTermsOfUse } from './useTermsOfUse';

export function TermsOfUse() {
  const [show, open] = useTermsOfUse();
  return <SettingsItem show={show} title={strings.user_profile.view_terms_of_use} onPress={open} />;
}
