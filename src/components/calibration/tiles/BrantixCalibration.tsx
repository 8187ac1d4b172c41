/*
 * Calibrates the connected instrument on three tiles. The steps and the scan handlers come from
 * useTileCalibration, TileScanPage draws the tiles and the button, and the code here turns each
 * step into a text and into what is visible. Notifications stay paused for as long as the
 * component is mounted, even without an instrument.
 */
import { useEffect } from 'react';
import { storeActions } from '@/app/state/storeActions';
import { strings } from '@/i18n/strings';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { useConnectedDevice } from '@/instrument/useConnectedDevice';
import { TileScanPage } from './TileScanPage';
import { type CalibrationStep, useTileCalibration } from './useTileCalibration';

/** Calibrates an instrument on the tiles that came with it. */
export function BrantixCalibration() {
  useEffect(() => {
    storeActions.pauseNotifications();
    return () => storeActions.resumeNotifications();
  }, []);
  const device = useConnectedDevice();
  // The key makes another instrument start with fresh state instead of taking over the step of the
  // one before.
  return device && <TileCalibration key={device.serial} device={device} />;
}

function TileCalibration({ device }: { device: Colorimeter }) {
  // What is left in scanning goes on to the page as props. It is spread last, so a prop of the
  // same name in it would win.
  const { step, errorText, isSending, ...scanning } = useTileCalibration(device);
  return (
    <TileScanPage
      device={device}
      mode="Brantix1Mode"
      instructions={step === 'error' ? errorText : instructionsOf(step)}
      showDevice={step !== 'initial-tile-animation'}
      showScanButton={step !== 'initial-tile-animation' && step !== 'cal-done'}
      isBusy={step === 'warm-up' || isSending}
      {...scanning}
    />
  );
}

/**
 * The error step is excluded because its text comes from the hook. There is no default, so under
 * strict null checks a new step without a case doesn't compile.
 */
function instructionsOf(step: Exclude<CalibrationStep, 'error'>): string {
  const { color_sensor } = strings;
  switch (step) {
    case 'initial-tile-animation':
      return '';
    case 'warm-up':
      return 'Preparing device for calibration';
    case 'scan-white':
      return color_sensor.calibrate_white_tile_instructions;
    case 'scan-green':
      return color_sensor.calibrate_green_tile_instructions;
    case 'scan-blue':
      return color_sensor.calibrate_blue_tile_instructions;
    case 'cal-done':
      return 'Calibration Successful! Cancel screen to continue';
  }
}
