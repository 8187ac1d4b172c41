import { CurrentUser } from '@/account/CurrentUser';
import type { RootState } from '@/app/state/RootState';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { ModelDetector } from '@/color-science/ModelDetector';
import { defaultMeasurementMode } from './defaultMeasurementMode';
import { isBatchFilter } from './isBatchFilter';
import { batchForMode } from './measurementModes';

/**
 * The instrument batch in which colours are evaluated and compared. Views take `useTargetBatch`, all else
 * `reduxTargetBatch`. The package counts too; the store changes whenever the account does.
 */
export function deduceTargetBatch({
  device,
  colorNotation,
}: Pick<RootState, 'device' | 'colorNotation'>): string {
  const packageBatch = CurrentUser.batchesFilterForColorReading?.[0];
  if (isBatchFilter(packageBatch)) return packageBatch;

  const { lastScanBatches, lastConnectedDevice } = device;
  const { measurementMode } = colorNotation;
  const model = lastConnectedDevice?.model || lastConnectedDevice?.deviceModel;
  // The record outlives the instrument that it tells of.
  if (lastScanBatches && ModelDetector.isColorZephor1(model)) return lastScanBatches.firstBatch;

  if (model && ModelDetector.isColorZephorPro(model) && measurementMode === MeasurementMode.SCI)
    return 'bx1-3';
  return batchForMode(measurementMode, defaultMeasurementMode());
}
