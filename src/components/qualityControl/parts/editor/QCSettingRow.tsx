/*
 * Shows one setting of a part, with its icon and value, and leads to the page that edits it. A
 * single key ties it together: it picks the title, icon and colour, finds the value in the
 * settings, and tells the next page what to edit. The value is only displayed here.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { observerText } from '@/color-science/conditions';
import type { QCJobStepSettings } from '@/qc/settings/QCJobStepSettings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface Look {
  title: string;
  icon: ComponentProps<typeof FontAwesome>['name'];
  color: string;
}

const { blue, green, yellow } = brantixColorDefs;

/**
 * `satisfies` checks each entry against `Look` but keeps the exact keys, so `settingKey` takes
 * these three and nothing else. A further entry needs a key that also exists in the settings of a
 * part, because the value is read by it.
 */
const looks = {
  numberOfSampleScans: { title: 'Number of Scans', icon: 'hashtag', color: blue },
  illuminant: { title: 'Illuminant', icon: 'lightbulb-o', color: yellow },
  observer: { title: 'Observer', icon: 'eye', color: green },
} satisfies Record<string, Look>;

interface QCSettingRowProps {
  jobUUID: string;
  jobStepUUID: string;
  settings: QCJobStepSettings;
  settingKey: keyof typeof looks;
  /**
   * Takes away the press, the button role and the arrow together, so that the row does not look or
   * act like a way on.
   */
  readOnly: boolean;
}

/** One setting of a part with its value, which leads to its page. */
export function QCSettingRow({ jobUUID, jobStepUUID, settings, settingKey, readOnly }: QCSettingRowProps) {
  const navigation = useNavigation();
  // The colours are renamed to `card` because the hook's result already has the name `navigation`.
  const { navigation: card, primary, primaryButton } = themeProvider.colors;
  const { title, icon, color } = looks[settingKey];
  // Printed as it is, except for the observer, which is turned into a text first.
  const value = settings[settingKey];
  return (
    <TouchableOpacity
      role={readOnly ? undefined : 'button'}
      disabled={readOnly}
      onPress={() => navigation.navigate('SettingEditor', { jobUUID, jobStepUUID, settingKey, title })}
      style={[styles.row, { backgroundColor: card.background }]}
    >
      <FontAwesome name={icon} size={scale(16)} color={color} style={styles.icon} />
      <Text large color={primaryButton.background} style={styles.title}>
        {title}
      </Text>
      <Text large color={primaryButton.background}>
        {settingKey === 'observer' ? observerText(value) : value}
      </Text>
      {!readOnly && <FontAwesome name="angle-right" size={scale(20)} color={primary.contentSubtle} />}
    </TouchableOpacity>
  );
}

/**
 * Glyphs differ in width; the fixed width of the icon lets all titles begin at the same place.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    minHeight: 48,
    marginVertical: verticalScale(2),
    paddingHorizontal: scale(12),
    borderRadius: 8,
  },
  icon: { width: scale(20), textAlign: 'center' },
  title: { flex: 1 },
});
