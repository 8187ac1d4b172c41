/*
 * Lays out the two ink settings, profile and intent, below a line with a lock. It keeps no state:
 * the caller supplies the texts and decides what a press on either row does, so the rows don't
 * depend on where the values are stored.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ItemDesc } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';

interface CmykRowsProps {
  /**
   * Shown exactly as given, so a caller that holds a path has to shorten it first.
   */
  profile?: string;
  /**
   * Like the profile it may be undefined, and its row can still be pressed.
   */
  intent?: string;
  chooseProfile: () => void;
  chooseIntent: () => void;
}

/** How colours become ink: through which printing profile, and by which intent. */
export function CmykRows({ profile, intent, chooseProfile, chooseIntent }: CmykRowsProps) {
  const { settings } = strings;
  return (
    <View>
      <View style={styles.conditions}>
        <FontAwesome name="lock" size={scale(14)} color={themeProvider.colors.primary.contentSubtle} />
        <ItemDesc>{settings.cmyk_locked_label}</ItemDesc>
      </View>
      <SettingsItem
        title={settings.cmyk_profile}
        text={profile}
        desc={settings.cmyk_profile_desc}
        onPress={chooseProfile}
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

/**
 * Belongs to the line with the lock, which is a plain view and doesn't react to a press.
 */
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
