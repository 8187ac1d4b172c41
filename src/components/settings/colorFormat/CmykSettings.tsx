/*
 * Connects the ink rows to the app-wide profile and intent in the store. A press opens a picker,
 * and the new intent comes back through the store, not through local state.
 */
import { useNavigation } from '@react-navigation/native';
import { useCMYKProfileAndIntent } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { CmykRows } from './CmykRows';
import { intentDescriptions } from './intentDescriptions';
import { useAvailableIntents } from './useAvailableIntents';

/** How the whole app writes colours as ink. */
export function CmykSettings() {
  const navigation = useNavigation();
  const [profile, intent] = useCMYKProfileAndIntent();
  const intents = useAvailableIntents(profile);
  const { settings } = strings;

  // The list is built from the intents known at the press and is empty if they haven't loaded. An
  // intent without a standard description is listed by its name alone.
  const chooseIntent = () =>
    navigation.navigate('SingleSelectionSetting', {
      title: settings.cmyk_intent,
      footer: settings.cmyk_intent_desc,
      data: intents.map((id) => ({
        id,
        title: id,
        desc: intentDescriptions[id]?.(),
        selected: id === intent,
      })),
      onPressItem: ({ id }) =>
        void SettingsManager.setCmykIntent(String(id)).catch(appTracker.captureException),
    });

  // Only the file name is shown: "profiles/print/Coated.icc" becomes "Coated.icc".
  return (
    <CmykRows
      profile={profile?.replace(/^.*[/\\]/, '')}
      intent={intent}
      chooseProfile={() => navigation.navigate('ProfilePickerScreen')}
      chooseIntent={chooseIntent}
    />
  );
}
