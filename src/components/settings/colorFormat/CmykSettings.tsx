import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useCMYKProfileAndIntent } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ItemDesc } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';
import { intentDescriptions } from './intentDescriptions';
import { useAvailableIntents } from './useAvailableIntents';

/** How colours become ink: through which printing profile, and by which intent. */
export function CmykSettings() {
  const navigation = useNavigation();
  const [profile, intent] = useCMYKProfileAndIntent();
  const intents = useAvailableIntents(profile);
  const { settings } = strings;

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

  return (
    <View>
      <View style={styles.conditions}>
        <FontAwesome name="lock" size={scale(14)} color={themeProvider.colors.primary.contentSubtle} />
        <ItemDesc>{settings.cmyk_locked_label}</ItemDesc>
      </View>
      <SettingsItem
        title={settings.cmyk_profile}
        text={profile?.replace(/^.*[/\\]/, '')}
        desc={settings.cmyk_profile_desc}
        onPress={() => navigation.navigate('ProfilePickerScreen')}
      />
      <SettingsItem
        title={settings.cmyk_intent}
        text={intent}
        desc={settings.cmyk_intent_desc}
        onPress={chooseIntent}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  conditions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    paddingHorizontal: scale(12),
    paddingTop: verticalScale(16),
    paddingBottom: verticalScale(4),
  },
});
