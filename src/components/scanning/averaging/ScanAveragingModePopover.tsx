/*
 * Lists the averaging modes as pressable rows, each with an icon of as many circles as it has
 * scans, a title and a subtitle. It keeps no state: the row whose count equals `mode` is marked by
 * a background, a checkmark and its pressed state, and a press hands the row's count to the
 * parent. Storing the choice and closing the panel are up to that parent.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { Checkmark } from '@/ui/icons/IconSet';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';
import { averagingColors } from './averagingColors';
import { averagingModes } from './averagingModes';
import { OverlappingCirclesIcon } from './OverlappingCirclesIcon';

interface ScanAveragingModePopoverProps {
  /**
   * Compared strictly with each row's count; if no row has this count, none is marked.
   */
  mode: number;
  /**
   * Also called when the row that is already chosen is pressed, so the receiver must cope with an
   * unchanged count.
   */
  onSelect: (count: number) => void;
}

/** The choice of how many scans make one reading. */
export const ScanAveragingModePopover = ({ mode, onSelect }: ScanAveragingModePopoverProps) => (
  <View style={styles.panel}>
    <Text bold textSize={17} color={averagingColors.content}>
      {strings.scan_averaging.settings_title}
    </Text>
    <Text textSize={13} color={averagingColors.contentSubtle} style={styles.description}>
      {strings.scan_averaging.popover_description}
    </Text>
    {averagingModes().map(({ count, title, subtitle }) => (
      <Pressable
        key={count}
        accessibilityRole="button"
        {...pressedState(count === mode)}
        onPress={() => onSelect(count)}
        style={[styles.row, count === mode && styles.chosen]}
      >
        <View style={styles.icon}>
          <OverlappingCirclesIcon count={count} size={24} />
        </View>
        <View style={styles.texts}>
          <Text bold textSize={15} color={averagingColors.content}>
            {title}
          </Text>
          <Text textSize={13} color={averagingColors.contentSubtle}>
            {subtitle}
          </Text>
        </View>
        {count === mode && <Checkmark size={18} color={averagingColors.accentOnDark} />}
      </Pressable>
    ))}
  </View>
);

/**
 * The icon column is as wide as the icon in it: at size 24 that is 24 × 10 / 7, or about 34. The
 * fixed width lets all titles begin at the same place.
 */
const styles = StyleSheet.create({
  panel: { padding: 16, borderRadius: 20, backgroundColor: averagingColors.sheet },
  description: { marginTop: 4, marginBottom: 10, lineHeight: 18 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  chosen: { backgroundColor: averagingColors.control },
  icon: { width: 34, alignItems: 'center' },
  texts: { flex: 1, gap: 1 },
});
