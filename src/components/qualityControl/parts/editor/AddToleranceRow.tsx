/*
 * Draws the coloured bar that leads on to adding a tolerance. Where it leads, and whether it is
 * shown at all, is up to the caller.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { strings } from '@/i18n/strings';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

export const AddToleranceRow = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity role="button" onPress={onPress} style={styles.bar}>
    <Text large bold color={brantixColorDefs.white}>
      {strings.quality_control.add_tolerance}
    </Text>
    <FontAwesome name="angle-right" size={scale(20)} color={brantixColorDefs.white} />
  </TouchableOpacity>
);

/**
 * The least height is not scaled, so the bar is at least 44 high on a small screen too, and grows
 * when its text needs more room.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: verticalScale(4),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
    borderRadius: 8,
    backgroundColor: brantixColorDefs.blue,
  },
});
