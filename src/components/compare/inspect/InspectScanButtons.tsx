/*
 * Offers the scan buttons below a comparison and decides when they are locked. useSideScans
 * supplies the scan props for each side and tells which side is being scanned or was scanned; the
 * cooldown comes from the store. The averaging control and its overlays join in only while an
 * instrument is ready.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDeviceScanCooldown } from '@/app/hooks/storeHooks';
import { useDeviceReady } from '@/app/hooks/useDeviceReady';
import { ScanAveragingOverlays } from '@/components/scanning/averaging/ScanAveragingOverlays';
import { ScanAveragingSetupControl } from '@/components/scanning/averaging/ScanAveragingSetupControl';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import type { ScanButtonMode } from '@/components/scanning/useButtonTextForConnectionState';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { useSideScans } from '../current/useSideScans';

interface InspectScanButtonsProps {
  hasStandard: boolean;
  /** What the buttons of standard and sample are called. */
  modes: readonly [ScanButtonMode, ScanButtonMode];
  /** After a scan both buttons rest with the instrument, and only that of the scanned side counts the seconds. */
  restWithInstrument: boolean;
}

const roles = ['standard', 'sample'] as const;
/**
 * Spread after the props of scanFor, so these attributes win over any of the same name.
 */
const analytics = { extraAnalyticsAttrs: { scanContext: 'compare' } };

/** One button for each side, or a single one as long as no instrument is ready. */
export function InspectScanButtons({ hasStandard, modes, restWithInstrument }: InspectScanButtonsProps) {
  const isDeviceReady = useDeviceReady();
  const cooldown = useDeviceScanCooldown();
  const { scanning, scanned, role: scannedRole, nextRole, scanFor, averaging } = useSideScans(hasStandard);
  // This return has to stay below the hooks, whose order must not change when an instrument gets
  // ready. The single button scans for the side that is next, but bears the first name whichever
  // that is.
  if (!isDeviceReady) {
    return (
      <View style={styles.row}>
        <View style={styles.single}>
          <ScanButtonWithIcon {...scanFor(nextRole)} {...analytics} mode={modes[0]} />
        </View>
      </View>
    );
  }
  // The side just scanned, as long as the cooldown runs. With 3 left after a scan of the sample,
  // both buttons are disabled and the sample's alone keeps its text.
  const resting = restWithInstrument && cooldown > 0 ? scanned : undefined;
  // A scan of one side locks the other too, since both use the same instrument.
  const isDisabled = scanning !== undefined || resting !== undefined;
  const { disabledContent } = themeProvider.colors;
  // The averaging control stands between the two buttons, hence the fragment around each side. The
  // overlays exist once for both and are labelled with the first title unless the sample was
  // scanned.
  return (
    <View style={styles.row}>
      {roles.map((role, index) => (
        <Fragment key={role}>
          {role === 'sample' && averaging.showAveraging && <ScanAveragingSetupControl />}
          <View style={styles.half}>
            <ScanButtonWithIcon
              {...scanFor(role)}
              {...analytics}
              small
              hideIcon
              mode={modes[index]}
              loading={scanning === role}
              disabled={isDisabled}
              hideTextWhenDisabled={restWithInstrument && resting !== role}
              disabledStyle={{ backgroundColor: disabledContent.background }}
              textStyle={isDisabled && { color: disabledContent.content }}
              spinnerColor={disabledContent.content}
            />
          </View>
        </Fragment>
      ))}
      <ScanAveragingOverlays
        flow={averaging.flow}
        scanning={{ ...averaging.scanSteps, ...analytics }}
        contextLabel={themeManager.compareColorTitles[scannedRole === 'sample' ? 1 : 0]}
      />
    </View>
  );
}

/**
 * The single button grows with the screen, while the pair keeps a height of 60.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
    paddingVertical: verticalScale(8),
    paddingHorizontal: scale(6),
  },
  single: { width: '80%', height: verticalScale(44) },
  half: { flex: 1, height: 60, marginHorizontal: scale(6) },
});
