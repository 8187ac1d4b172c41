import { ColorReading } from '@/color/ColorReading';
import { toRecord } from '@/lib/json';
import { ConnectionManager } from '../ConnectionManager';
import { ErrorCodes } from '../ErrorCodes';
import { errorCodeOf } from '../errorCodeOf';
import { recordCalibration } from './recordCalibration';

/** The reading that a failed calibration carries, if one was taken. */
function scanOf(error: unknown): ColorReading[] {
  const { scan } = toRecord(error);
  if (!scan) return [];
  return [scan instanceof ColorReading ? scan : ColorReading.fromJSON(scan)];
}

/**
 * Calibrates the connected instrument by a new scan of its closed shutter or cap, as `requestZephorCalibration` does,
 * and records the attempt. One that ends because the instrument has gone says nothing about it and leaves no record.
 * A calibration that runs already is joined; its record is up to whoever began it.
 */
export async function calibrateAndRecord(shutterThreshold?: number): Promise<ColorReading> {
  if (ConnectionManager.isCalibrating) return ConnectionManager.requestZephorCalibration();
  try {
    const scan = await ConnectionManager.requestZephorCalibration(true, shutterThreshold);
    void recordCalibration({ scans: [scan] });
    return scan;
  } catch (error) {
    const error_code = errorCodeOf(error);
    if (error_code !== ErrorCodes.DeviceDisconnected)
      void recordCalibration({ scans: scanOf(error), error_code });
    throw error;
  }
}
