/*
 * Shows the row that opens the privacy policy, except in themes that disable the creation of
 * accounts.
 */
import { strings } from '@/i18n/strings';
import { openPrivacyPolicy } from '@/navigation/actions/openPrivacyPolicy';
import { themeProvider } from '@/theme/themeManager';
import { SettingsItem } from './SettingsItem';

export const PrivacyPolicyItem = () => (
  <SettingsItem
    show={!themeProvider.options.auth?.disableAccountCreation}
    title={strings.user_profile.view_privacy_policy}
    onPress={openPrivacyPolicy}
  />
);
