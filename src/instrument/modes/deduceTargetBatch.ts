import { CurrentUser } from '@/account/CurrentUser';
import { MeasurementMode } from '@/app/state/MeasurementMode';
import type { DeviceState } from '@/app/state/slices/device';
import { ModelDetector } from '@/color-science/ModelDetector';
import { defaultMeasurementMode } from './defaultMeasurementMode';
import { isBatchFilter } from './isBatchFilter';
import { batchForMode } from './measurementModes';
import { getStoredScanBatches } from './storedScanBatches';

export type TargetBatchSource = Partial<
  Pick<DeviceState, 'batchRestriction' | 'lastConnectedBatch' | 'lastConnectedDevice'>
> & { measurement_mode?: MeasurementMode | null };

/** The instrument batch in which colours are evaluated and compared. */
export function deduceTargetBatch(source: TargetBatchSource): string | null | undefined {
  const packageBatch = CurrentUser.batchesFilterForColorReading?.[0];
  if (isBatchFilter(packageBatch)) return packageBatch;

  const stored = getStoredScanBatches();
  if (stored?.firstBatch) return stored.firstBatch;

  const { batchRestriction, lastConnectedBatch, lastConnectedDevice, measurement_mode } = source;
  const model = lastConnectedDevice?.model || lastConnectedDevice?.deviceModel;
  if (model && ModelDetector.isColorZephorPro(model) && measurement_mode === MeasurementMode.SCI)
    return 'bx1-3';
  if (measurement_mode) return batchForMode(measurement_mode, defaultMeasurementMode());
  return batchRestriction || lastConnectedBatch;
}
