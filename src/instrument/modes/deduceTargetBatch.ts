import { CurrentUser } from '@/account/CurrentUser';
import type { RootState } from '@/app/state/RootState';
import { shownMeasurementMode } from '@/app/state/shownMeasurementMode';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { ModelDetector } from '@/color-science/ModelDetector';
import { defaultMeasurementMode } from './defaultMeasurementMode';
import { isBatchFilter } from './isBatchFilter';
import { batchForMode } from './measurementModes';

/**
 * The instrument batch in which colours are evaluated and compared. Views take `useTargetBatch`, all else
 * `reduxTargetBatch`. The package counts too; the store changes whenever the account does.
 */
export function deduceTargetBatch(state: RootState): string {
  const packageBatch = CurrentUser.batchesFilterForColorReading?.[0];
  if (isBatchFilter(packageBatch)) return packageBatch;

  const { lastScanBatches, lastConnectedDevice } = state.device;
  const mode = shownMeasurementMode(state);
  const model = lastConnectedDevice?.model || lastConnectedDevice?.deviceModel;
  // The record outlives the instrument that it tells of.
  if (lastScanBatches && ModelDetector.isColorZephor1(model)) return lastScanBatches.firstBatch;

  if (model && ModelDetector.isColorZephorPro(model) && mode === MeasurementMode.SCI) return 'bx1-3';
  return batchForMode(mode, defaultMeasurementMode());
}
