/*
 * Stacks the head with the selected notation, the colour wheel and the scan button, and floats a
 * round swatch over them while there is a preview. The parts pass no selection to each other: this
 * component and the head both read it from useOrvikSelection. The swatch comes last and is placed
 * absolutely, so it covers the others without moving them, and it ignores touches so that they
 * reach what lies beneath.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TriScanButton } from '@/components/scanning/TriScanButton';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { LeastHeight } from '@/ui/LeastHeight';
import { ownGestures } from '@/ui/ownGestures';
import { ColorNotationComponent } from './ColorNotationComponent';
import { headHeight, SelectedNotationHead } from './SelectedNotationHead';
import { useNotationScan } from './useNotationScan';
import { useOrvikSelection } from './useOrvikSelection';
import { ConnectedColorWheel } from './wheel/ConnectedColorWheel';

/** Finds a colour in the Orvik notation, by hand or by a scan. */
export function OrvikNavigator() {
  const { bottom } = useSafeAreaInsets();
  const { preview } = useOrvikSelection();
  const { isLoading, scanSteps } = useNotationScan();
  // The device button gets the same steps as the button on the screen, so both run the same scan
  // and share isLoading.
  useDeviceButtonScanning(scanSteps);
  return (
    <LeastHeight height={verticalScale(430)}>
      <View
        style={[
          styles.page,
          { marginBottom: bottom, backgroundColor: themeProvider.colors.primary.background },
        ]}
      >
        <SelectedNotationHead />
        <View style={[styles.wheel, ownGestures]}>
          <ConnectedColorWheel />
        </View>
        <View style={styles.scanButton}>
          <TriScanButton {...scanSteps} loading={isLoading} />
        </View>
        {preview && (
          <View pointerEvents="none" style={styles.preview}>
            <ColorNotationComponent colorNotation={preview} style={styles.previewSwatch} />
          </View>
        )}
      </View>
    </LeastHeight>
  );
}

const previewSize = 100;

/**
 * The swatch starts at 120 + 60 - 100 = 80 from the top of the page and ends at 180, which is 60
 * below the head.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  wheel: { flex: 1, overflow: 'hidden', paddingHorizontal: scale(24), paddingVertical: verticalScale(24) },
  scanButton: { height: verticalScale(80) },
  // Hangs over the lower edge of the head.
  preview: {
    position: 'absolute',
    top: headHeight + 60 - previewSize,
    left: '50%',
    marginLeft: -60,
  },
  previewSwatch: { width: previewSize, height: previewSize, borderRadius: previewSize / 2 },
});
