import { StyleSheet, View } from 'react-native';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { DeviceGraphic } from '@/components/scanning/DeviceGraphic';
import { useConnectionHint } from '@/components/scanning/useConnectionHint';
import { deviceTypeForFamily } from '@/qc/instruments/InstrumentFamily';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

/** What to do for the first scan, with the instrument that the job needs. */
export const StandardEmptyState = ({ family }: { family?: InstrumentFamily }) => (
  <View style={styles.page}>
    <DeviceGraphic peripheral={family && { deviceModel: deviceTypeForFamily(family) }} />
    <Text primary center large style={styles.hint}>
      {useConnectionHint()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  // The scan bar floats above the bottom.
  page: { flex: 1, alignItems: 'center', gap: verticalScale(24), paddingBottom: verticalScale(130) },
  hint: { maxWidth: scale(280) },
});
