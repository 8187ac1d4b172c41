/*
 * Draws the row with the scan buttons of a comparison and the overlays for averaging.
 * `useSideScans` holds the state of the scan and supplies the props for each role.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDeviceReady } from '@/app/hooks/useDeviceReady';
import { ScanAveragingOverlays } from '@/components/scanning/averaging/ScanAveragingOverlays';
import { ScanAveragingSetupControl } from '@/components/scanning/averaging/ScanAveragingSetupControl';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { scale, verticalScale } from '@/theme/scaling';
import { useRoomBelow } from '@/ui/useRoomBelow';
import type { CompareRole } from './current/sides';
import { useSideScans } from './current/useSideScans';

const analytics = { extraAnalyticsAttrs: { scanContext: 'compare' } };

/** Scan the standard and the sample. */
export function ScanButtons({ hasStandard }: { hasStandard: boolean }) {
  // Depends on the screen, so it is set inline and not in the style sheet.
  const marginBottom = useRoomBelow(verticalScale(16));
  const isDeviceReady = useDeviceReady();
  const { scanning, scanFor, averaging } = useSideScans(hasStandard);
  // A scan for one side blocks both buttons, so that two scans can't overlap.
  const isScanning = scanning !== undefined;
  // Until the device is ready there is a single button, for the standard, which fills the row and
  // shows its icon.
  const roles: CompareRole[] = isDeviceReady ? ['standard', 'sample'] : ['standard'];
  // `loading` and `disabled` come after the spread of `scanFor(role)` and so override it. The
  // averaging control goes between the two buttons, since it precedes the sample's.
  return (
    <View style={[styles.row, { marginBottom }]}>
      {roles.map((role) => (
        <Fragment key={role}>
          {role === 'sample' && averaging.showAveraging && <ScanAveragingSetupControl />}
          <View style={styles.button}>
            <ScanButtonWithIcon
              {...scanFor(role)}
              small
              mode={`scan-${role}`}
              hideIcon={isDeviceReady}
              loading={isScanning}
              disabled={isScanning}
              {...analytics}
            />
          </View>
        </Fragment>
      ))}
      <ScanAveragingOverlays flow={averaging.flow} scanning={{ ...averaging.scanSteps, ...analytics }} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', marginTop: verticalScale(4) },
  button: { flex: 1, height: verticalScale(50), marginHorizontal: scale(12) },
});
