/*
 * Fills the page before there is a scan: a drawing of the instrument, a hint from
 * useConnectionHint and the button to the scan history, centered one below the other.
 */
import { StyleSheet, View } from 'react-native';
import { ScanHistoryButton } from '@/components/match/ScanHistoryButton';
import { DeviceGraphic } from '@/components/scanning/DeviceGraphic';
import { useConnectionHint } from '@/components/scanning/useConnectionHint';
import { scale, verticalScale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';

/** Leads to the first scan. */
export function MeasureEmptyState() {
  const hint = useConnectionHint();
  return (
    <View style={styles.page}>
      <View style={styles.instrument}>
        <DeviceGraphic />
      </View>
      <Text primary center large style={styles.hint}>
        {hint}
      </Text>
      <ScanHistoryButton />
    </View>
  );
}

/**
 * The page takes the height of its parent and centers within it, so it needs a parent with a
 * height of its own, as MeasureTabContent gives it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: verticalScale(24) },
  instrument: { width: '75%', height: verticalScale(160) },
  hint: { maxWidth: scale(280) },
});
