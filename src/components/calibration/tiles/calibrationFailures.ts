import { Alerts } from '@/app/alerts/Alerts';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { ErrorCodes } from '@/instrument/ErrorCodes';

interface Failure {
  dialog: { show(onRetry: () => void): void };
  /** Tiles to go back to the white one. */
  stepsBack(device: Colorimeter): number;
}

/** What the instrument finds wrong with its tiles. They are scanned anew then, from the white one on. */
export const calibrationFailures: Record<string, Failure | undefined> = {
  [ErrorCodes.GreenVerificationError]: { dialog: Alerts.ScanValidateGreenError, stepsBack: () => 2 },
  [ErrorCodes.BlueVerificationError]: { dialog: Alerts.ScanValidateBlueError, stepsBack: () => 2 },
  [ErrorCodes.CalibrationFailed]: {
    dialog: Alerts.WhiteTileScanError,
    stepsBack: (device) => (device.isBrantix() ? 2 : 0),
  },
};
