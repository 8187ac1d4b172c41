import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCMYKProfileAndIntent } from '@/app/hooks/storeHooks';
import { DEFAULT_BUNDLED_PROFILE_ID } from '@/color/cmyk/bundledProfiles';
import { SettingsItem } from '@/components/settings/rows/SettingsItem';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { useCmykProfileName } from '@/ui/color/useCmykProfileName';
import { cmykPickerCallbacks } from './cmykPickerCallbacks';
import { lastCmykIntent, lastCmykProfile } from './lastCmykChoice';

export interface CmykSelection {
  profileId: string;
  intent: string;
}

interface CmykProfileIntentChooserProps {
  value?: CmykSelection;
  onChange: (selection: CmykSelection) => void;
}

/** Through which printing profile, and by which intent, a limit is judged. Without a value it reports the default. */
export function CmykProfileIntentChooser({ value, onChange }: CmykProfileIntentChooserProps) {
  const navigation = useNavigation();
  const [appProfile, appIntent] = useCMYKProfileAndIntent();
  const selection = value ?? {
    profileId: lastCmykProfile.get() || appProfile || DEFAULT_BUNDLED_PROFILE_ID,
    intent: lastCmykIntent.get() || appIntent || 'Relative',
  };
  const { profileId, intent } = selection;
  const profileName = useCmykProfileName(profileId);
  const { cmyk_profile, cmyk_profile_desc, cmyk_intent, cmyk_intent_desc } = strings.settings;

  const reportDefault = useEffectEvent(() => {
    if (!value) onChange(selection);
  });
  useEffect(() => reportDefault(), []);

  const pickProfile = () =>
    navigation.navigate('CmykProfilePicker', {
      title: cmyk_profile,
      selectedId: profileId,
      callbackToken: cmykPickerCallbacks.register((chosen) => {
        lastCmykProfile.set(chosen);
        onChange({ profileId: chosen, intent });
      }),
    });
  const pickIntent = () =>
    navigation.navigate('CmykIntentPicker', {
      title: cmyk_intent,
      profileId,
      selectedIntent: intent,
      callbackToken: cmykPickerCallbacks.register((chosen) => {
        lastCmykIntent.set(chosen);
        onChange({ profileId, intent: chosen });
      }),
    });
  return (
    <View style={styles.rows}>
      <SettingsItem title={cmyk_profile} desc={cmyk_profile_desc} text={profileName} onPress={pickProfile} />
      <SettingsItem title={cmyk_intent} desc={cmyk_intent_desc} text={intent} onPress={pickIntent} />
    </View>
  );
}

// Settings rows have a padding of their own.
const styles = StyleSheet.create({ rows: { marginHorizontal: -scale(12) } });
