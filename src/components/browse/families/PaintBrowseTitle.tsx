/*
 * Draws the plain heading of the browser while no group is open, and otherwise the open group's
 * name as a button that leads back.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { Text } from '@/ui/text/Text';
import { type PaintGroup, titleOfGroup } from './paintFamilies';

interface PaintBrowseTitleProps {
  /**
   * Absent at the top level. An open smaller group passes its id here too, not just a family.
   */
  family?: PaintGroup['id'];
  onBack: () => void;
  backLabel?: string;
}

/** The heading of the browser; below an open group it leads back. */
export function PaintBrowseTitle({
  family,
  onBack,
  backLabel = strings.paint_browse.back_to_families,
}: PaintBrowseTitleProps) {
  // There is nowhere to go back to here, so onBack and backLabel are not used.
  if (!family) return <SectionHeader hideBorder title={strings.buttons.browse_colors} />;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={backLabel}
      onPress={onBack}
      style={styles.back}
    >
      <Text primary bold huge numberOfLines={1}>
        {`‹ ${titleOfGroup(family)}`}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  back: { minHeight: 44, justifyContent: 'center', paddingHorizontal: scale(12), flexShrink: 1 },
});
