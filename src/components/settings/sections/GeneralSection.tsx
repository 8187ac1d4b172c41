/*
 * Shows the app's version, the company behind the active subscription and the legal texts. The
 * version row has no `onPress` and is only for reading; the rows for the legal texts decide for
 * themselves whether they appear.
 */
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { host } from '@/platform/host';
import { Section } from '../rows/itemPrimitives';
import { PrivacyPolicyItem } from '../rows/PrivacyPolicyItem';
import { SettingsItem } from '../rows/SettingsItem';
import { TermsOfUse } from '../rows/TermsOfUse';

/** About the app and those behind it. */
export function GeneralSection() {
  // May be undefined. The company row is then hidden, but its props are still evaluated, which is
  // why they use optional chaining.
  const { active_subscription } = useCurrentUser();
  const { settings } = strings;
  return (
    <Section title={settings.general}>
      <SettingsItem title={settings.app_ver} desc={host.appVersion} />
      <SettingsItem
        show={active_subscription !== undefined}
        title={settings.company_info}
        desc={active_subscription?.brand_name}
        onPress={() => void navigationService.openURL(active_subscription?.theme?.links?.about_url)}
      />
      <TermsOfUse />
      <PrivacyPolicyItem />
    </Section>
  );
}
