/*
 * Shows the single row that leads to the account page. `AccountDetail` is also registered in the
 * settings stack, so the page can open within it.
 */
import { useNavigation } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import { Section } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';

export function AccountSection() {
  const navigation = useNavigation();
  return (
    <Section title={strings.settings.account}>
      <SettingsItem
        title={strings.page_titles.manage_account}
        desc={strings.settings.manage_account_desc}
        onPress={() => navigation.navigate('AccountDetail')}
      />
    </Section>
  );
}
