/*
 * Takes the user through the verification of the connected instrument and then shows the results
 * on the same page. useTileVerification holds the step and the result, and this code turns them
 * into the props of TileScanPage. Once there is a result, VerificationResults takes the place of
 * the scan page.
 */
import { strings } from '@/i18n/strings';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { useConnectedDevice } from '@/instrument/useConnectedDevice';
import { TileScanPage } from '../tiles/TileScanPage';
import { useLeaveWhenDisconnected } from '../useLeaveWhenDisconnected';
import { useTileVerification, type VerificationStep } from './useTileVerification';
import { VerificationResults } from './VerificationResults';

/** Compares what the instrument reads of its reference tiles with what it should read. */
export function Brantix3Verification() {
  useLeaveWhenDisconnected();
  const device = useConnectedDevice();
  // The serial as key makes React start afresh for another instrument, so no step or white reading
  // is carried over.
  return device && <TileVerification key={device.serial} device={device} />;
}

function TileVerification({ device }: { device: Colorimeter }) {
  // The rest, which is the page ref and the scan callbacks, goes to TileScanPage untouched.
  const { step, result, isComputing, ...scanning } = useTileVerification(device);
  if (result) return <VerificationResults result={result} />;
  return (
    <TileScanPage
      device={device}
      mode="Brantix3Mode"
      instructions={instructionsOf(step)}
      showDevice={step !== 'initial-tile-animation'}
      showScanButton={step !== 'initial-tile-animation'}
      isBusy={step === 'warm-up' || isComputing}
      noTabBar
      {...scanning}
    />
  );
}

/**
 * The opening animation has no text, just as it shows neither device nor button.
 */
function instructionsOf(step: VerificationStep): string {
  const { preparing_device_for_verification, scan_white_tile, scan_blue_tile } = strings.color_sensor;
  switch (step) {
    case 'initial-tile-animation':
      return '';
    case 'warm-up':
      return preparing_device_for_verification;
    case 'scan-white':
      return scan_white_tile;
    case 'scan-blue':
      return scan_blue_tile;
  }
}
