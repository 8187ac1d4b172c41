/*
 * Shows the row of tiles with the instrument on the centred one, and reports scans to its owner.
 * The owner keeps the steps: it sets texts and visibility through props, and moves the tiles and
 * the instrument through the page ref. First the tiles spread out and onTilesReady fires; then the
 * owner can show the instrument and the button. Scans from the page and from the instrument's own
 * button share one set of handlers, and so one scanning state.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import type { ColorReading } from '@/color/ColorReading';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import { verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { useComponentSize } from '@/ui/useComponentSize';
import { AnimatedTiles, type TileMode, type TileMoves } from './AnimatedTiles';
import { CalibrationDeviceImage, type DeviceMoves } from './CalibrationDeviceImage';
import {
  DeviceAndTileWrapper,
  InstructionsText,
  InstructionsWrapper,
  ScanButtonSize,
  Wrapper,
} from './calibrationLayoutKit';

export interface TilePageMoves {
  /** The instrument leaves its tile, and the next one comes below it. */
  toNextTile(): void;
  /**
   * Counts tiles: 2 leads from the third back to the first. The instrument doesn't bounce here.
   */
  back(steps: number): void;
}

interface TileScanPageProps {
  page?: Ref<TilePageMoves>;
  device: Colorimeter;
  mode: TileMode;
  instructions: string;
  /** Not before the tiles lie in their row. */
  showDevice: boolean;
  showScanButton: boolean;
  /**
   * Adds to the page's own scanning state: either of them makes the button show as loading.
   */
  isBusy: boolean;
  noTabBar?: boolean;
  onTilesReady(): void;
  /** From the button on the page or that of the instrument, at any time. */
  onScanStarted(): void;
  onScan(reading: ColorReading): void;
}

/**
 * Equal to the time the instrument takes to rise, so the tiles start to move when it is at the
 * top.
 */
const shiftDelayMs = 500;

/** Scans one tile after the other, with the instrument standing on the one whose turn it is. */
export function TileScanPage({
  page,
  device,
  mode,
  instructions,
  showDevice,
  showScanButton,
  isBusy,
  noTabBar,
  onTilesReady,
  onScanStarted,
  onScan,
}: TileScanPageProps) {
  // Unknown until the first layout. The tiles mount only then, so their opening animation starts
  // with real sizes.
  const [area, onLayout] = useComponentSize();
  const [isScanning, setIsScanning] = useState(false);
  const tiles = useRef<TileMoves>(null);
  const instrument = useRef<DeviceMoves>(null);

  // The empty list is enough, because the methods look up the refs when they are called and use
  // nothing else that changes.
  useImperativeHandle(
    page,
    () => ({
      toNextTile() {
        // The ref is null while the instrument isn't shown; the bounce is then skipped, but the
        // tiles still move.
        instrument.current?.bounce();
        // The ref is read when the timer fires, so nothing happens if the page has been left by
        // then.
        setTimeout(() => tiles.current?.moveLeft(), shiftDelayMs);
      },
      back: (steps) => tiles.current?.moveRight(steps),
    }),
    [],
  );

  const scanning = {
    onScanStarted() {
      // This is the prop, not the method around it: a method's name isn't in scope in its own
      // body.
      onScanStarted();
      setIsScanning(true);
    },
    // The owner isn't told about a failed scan; the button just stops loading, and its step stays
    // as it was.
    onScanError: () => setIsScanning(false),
    onScan(reading: ColorReading) {
      setIsScanning(false);
      // The instrument can go away between the start of a scan and its result. Such a reading is
      // dropped with an alert, so the owner gets readings only while an instrument is connected.
      if (ConnectionManager.connectedDevice) onScan(reading);
      else Alerts.BrantixCalibrationError.show();
    },
  };
  // Depends on neither showScanButton nor isBusy, so the owner has to expect scans in steps where
  // the button is hidden or loading.
  useDeviceButtonScanning(scanning);

  return (
    <Wrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <InstructionsWrapper>
          <InstructionsText>{instructions}</InstructionsText>
        </InstructionsWrapper>
        <DeviceAndTileWrapper onLayout={onLayout}>
          {area && <AnimatedTiles ref={tiles} {...area} mode={mode} onAnimationCompleted={onTilesReady} />}
          {area && showDevice && (
            <CalibrationDeviceImage ref={instrument} {...area} deviceModel={device.deviceModel} />
          )}
        </DeviceAndTileWrapper>
      </AppScrollView>
      {showScanButton && (
        <FloatingActionBar noTabBar={noTabBar}>
          <ScanButtonSize>
            <ScanButtonWithIcon hideIcon ignoreCalibration loading={isScanning || isBusy} {...scanning} />
          </ScanButtonSize>
        </FloatingActionBar>
      )}
    </Wrapper>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, paddingBottom: verticalScale(130) } });
