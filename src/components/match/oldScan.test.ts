/*
 * Checks that looking at a scan from another instrument model leaves the target batch of the
 * user's own model in place. Each row sets up the store for one model, then shows a scan of the
 * other through loading and through comparing, and reads the batch after each.
 */
import { loadColor } from '@/app/state/applyPendingSearch';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { newInstrument } from '@/platform/simulator/Instrument';
import { scanColor } from '@/platform/simulator/scan';
import { applyPendingCompare } from '../compare/current/applyPendingCompare';

/**
 * Makes a reading from a simulated instrument of the given model, by way of the JSON record that
 * the scan yields.
 */
const scanOf = (model: string) => ColorReading.fromJSON(scanColor(newInstrument(model, 'sim')).record);

const compare = (standardWrapper: ColorWrapper) => applyPendingCompare({ standardWrapper, timestamp: 1 });

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
});

it.each([
  ['a Color Zephor 3', '16.2', 'Color Zephor 1', '4.0', 'cz2-2'],
  ['a Color Zephor 1', '4.0', 'Color Zephor 3', '16.2', '95'],
])('colours stay as %s shows them after a look at a scan of another', async (_, own, __, old, batch) => {
  // The mode, the device and the batches of its own scan must be in place before the old scan is
  // shown; they make up the state that has to survive.
  storeActions.setMeasurementMode(MeasurementModeManager.getMeasurementModeForBatch(batch));
  storeActions.setLastConnectedDevice({ peripheral_id: 'p', serial: 's', deviceModel: '', model: own });
  await MeasurementModeManager.updateBatchesFromScan(scanOf(own).batched_labs, own);
  // Both ways run on the same store without a reset between them, so the second also starts from
  // what the first left behind.
  for (const show of [loadColor, compare]) {
    show(scanOf(old).asWrapper());
    expect(reduxTargetBatch()).toBe(batch);
  }
});
