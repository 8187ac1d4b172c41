/*
 * Floats a row of buttons over the folder for scanning a colour and adding a picture. A finished
 * scan or picked photo is written by addScan or addImage, and both writes go through add, which
 * shows failures and keeps the image button busy meanwhile. The same scanSteps serve the button on
 * screen, the instrument's own button and the averaging overlays.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useHideScanValues } from '@/app/hooks/storeHooks';
import type { ColorReading } from '@/color/ColorReading';
import { ScanAveragingOverlays } from '@/components/scanning/averaging/ScanAveragingOverlays';
import { ScanAveragingSetupControl } from '@/components/scanning/averaging/ScanAveragingSetupControl';
import { useAveragedScans } from '@/components/scanning/averaging/useAveragedScans';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { AddImageButton } from './AddImageButton';
import { addImage, addScan } from './addToPalette';
import { pickFolderPhoto } from './folderPhoto';

interface PaletteActionsRowProps {
  paletteID: string;
  /** The place of the next item. */
  displayOrder: number;
}

/** Puts new colours and pictures into the folder. The instrument's own button scans too. */
export function PaletteActionsRow(place: PaletteActionsRowProps) {
  const areScanValuesHidden = useHideScanValues();
  const [isScanning, setScanning] = useState(false);
  const [isAdding, setAdding] = useState(false);
  // Hidden scan values take the scan button away unless isColorZephor is set; the image button
  // then has the row to itself.
  const canScan = !areScanValuesHidden || themeManager.isColorZephor;

  // Takes a write that is already running. The catch comes before the flag is cleared, so the
  // button is released after a failure too.
  async function add(write: Promise<void>) {
    setAdding(true);
    await write.catch(Alerts.GeneralError.show);
    setAdding(false);
  }
  const { flow, showAveraging, scanSteps } = useAveragedScans({
    onScanStarted: () => setScanning(true),
    onScanError: () => setScanning(false),
    onScan(reading: ColorReading) {
      setScanning(false);
      // The instrument's button is listened to even without a scan button on screen, so a reading
      // can arrive here that must not be stored.
      if (canScan) void add(addScan(reading, place));
    },
  });
  useDeviceButtonScanning(scanSteps);
  const bottom = useRoomBelow(scale(12));
  // The averaging control needs room in the row, so the image button shrinks to a square icon
  // beside it.
  const showsIconOnly = canScan && showAveraging;

  return (
    <View pointerEvents="box-none" style={[styles.row, { bottom }]}>
      {showsIconOnly && <ScanAveragingSetupControl height={buttonHeight} />}
      {canScan && (
        <View style={styles.button}>
          <ScanButtonWithIcon {...scanSteps} useShortDisconnectString loading={isScanning} />
        </View>
      )}
      <View style={showsIconOnly ? styles.icon : styles.button}>
        <AddImageButton
          isAdding={isAdding}
          showsIconOnly={showsIconOnly}
          onPress={() => void pickFolderPhoto(place, (picked) => void add(addImage(picked, place)))}
        />
      </View>
      <ScanAveragingOverlays flow={flow} scanning={scanSteps} />
    </View>
  );
}

/**
 * Also the width of the icon box, which keeps it square.
 */
const buttonHeight = verticalScale(46);

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    flexDirection: 'row',
    gap: scale(12),
    paddingHorizontal: scale(12),
  },
  button: { flex: 1, height: buttonHeight },
  icon: { width: buttonHeight, height: buttonHeight },
});
