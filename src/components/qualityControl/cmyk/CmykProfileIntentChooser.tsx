/*
 * Two settings rows, for a CMYK profile and a rendering intent, controlled through value and
 * onChange. Each opens a picker page with a token for a registered callback; the choice comes back
 * as a complete pair and is remembered for later limits. If there is no value at mounting, a
 * default is looked up asynchronously and reported at most once. Until then the rows show the
 * bundled profile and the likeliest intent.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCMYKProfileAndIntent } from '@/app/hooks/storeHooks';
import { DEFAULT_BUNDLED_PROFILE_ID } from '@/color/cmyk/bundledProfiles';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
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
  /** What a new limit begins with rather than with the latest choice. */
  likely?: CmykSelection;
  onChange: (selection: CmykSelection) => void;
}

/** Through which printing profile, and by which intent, a limit is judged. Without a value it reports the default. */
export function CmykProfileIntentChooser({ value, likely, onChange }: CmykProfileIntentChooserProps) {
  const navigation = useNavigation();
  const [appProfile, appIntent] = useCMYKProfileAndIntent();
  // Serves only while there is no value. With nothing likely and nothing remembered the app's
  // intent is taken, and 'Relative' if that is missing as well.
  const { profileId, intent } = value ?? {
    profileId: DEFAULT_BUNDLED_PROFILE_ID,
    intent: likely?.intent || lastCmykIntent.get() || appIntent || 'Relative',
  };
  const profileName = useCmykProfileName(profileId);
  const { cmyk_profile, cmyk_profile_desc, cmyk_intent, cmyk_intent_desc } = strings.settings;

  // An effect event sees the props of the latest render. If the user has picked something while
  // findDefault was waiting, value is set by now and the default doesn't overwrite it.
  const reportDefault = useEffectEvent((chosen: string) => {
    if (!value) onChange({ profileId: chosen, intent });
  });
  const findDefault = useEffectEvent(async () => {
    if (value) return;
    // The first one present wins: the likely profile, the last choice, the app's setting, the
    // bundled one. Only this winner is tested; if it fails, the bundled profile follows, not the
    // next in the row.
    const wanted = likely?.profileId || lastCmykProfile.get() || appProfile || profileId;
    // Phones that lack the profile of a limit leave the limit out.
    reportDefault((await profileRegistry.isForEverybody(wanted)) ? wanted : DEFAULT_BUNDLED_PROFILE_ID);
  });
  // Runs at mounting only, so a value that is taken away later brings no new default. An effect
  // may not return a promise, hence the void.
  useEffect(() => void findDefault(), []);

  // The callback keeps the intent and onChange of the render in which the row was pressed, so the
  // new profile is paired with the intent shown then.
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
