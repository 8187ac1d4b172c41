import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDeviceReady } from '@/app/hooks/useDeviceReady';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { scale, verticalScale } from '@/theme/scaling';
import type { CompareRole } from './current/sides';
import { useSideScans } from './current/useSideScans';

/** Scan the standard and the sample. */
export function ScanButtons({ hasStandard }: { hasStandard: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const isDeviceReady = useDeviceReady();
  const { scanning, scanFor } = useSideScans(hasStandard);
  const isScanning = scanning !== undefined;
  const roles: CompareRole[] = isDeviceReady ? ['standard', 'sample'] : ['standard'];
  return (
    <View style={[styles.row, { marginBottom: Math.max(bottom, verticalScale(16)) }]}>
      {roles.map((role) => (
        <View key={role} style={styles.button}>
          <ScanButtonWithIcon
            {...scanFor(role)}
            small
            mode={`scan-${role}`}
            hideIcon={isDeviceReady}
            loading={isScanning}
            disabled={isScanning}
            extraAnalyticsAttrs={{ scanContext: 'compare' }}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', marginTop: verticalScale(4) },
  button: { flex: 1, height: verticalScale(50), marginHorizontal: scale(12) },
});
