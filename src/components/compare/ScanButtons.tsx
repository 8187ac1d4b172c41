import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDeviceReady } from '@/app/hooks/useDeviceReady';
import type { ColorReading } from '@/color/ColorReading';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { scale, verticalScale } from '@/theme/scaling';
import type { CompareRole } from './current/sides';
import { takeReading } from './current/takeReading';

/** Scan the standard and the sample. The instrument's own button takes the side whose turn it is. */
export function ScanButtons({ hasStandard }: { hasStandard: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const isDeviceReady = useDeviceReady();
  const [isScanning, setIsScanning] = useState(false);

  /** A reading goes to the side that it was started for, whatever happens meanwhile. */
  const scanFor = (role: CompareRole) => ({
    onScanStarted: () => setIsScanning(true),
    onScan(reading: ColorReading) {
      setIsScanning(false);
      takeReading(role, reading);
    },
    onScanError: () => setIsScanning(false),
  });
  useDeviceButtonScanning(scanFor(hasStandard ? 'sample' : 'standard'));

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
