/*
 * Keeps the batches of the last scan in the store and in key-value storage, so that they outlast a
 * restart. A scan changes the store first and the storage after it; loading copies the record
 * back.
 */
import { storeActions } from '@/app/state/storeActions';
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import { ModelDetector } from '@/color-science/ModelDetector';
import { keyValue } from '@/platform/keyValue';

const storageKey = 'last_scan_batches';

/** After a reading of a first-generation colorimeter, colours are evaluated in its batch. */
export async function updateBatchesFromScan(
  batchedLabs: readonly Pick<BatchedLabColor, 'batch'>[] = [],
  model?: string,
): Promise<void> {
  const batches = batchedLabs.flatMap(({ batch }) => (batch ? [batch] : []));
  if (model && ModelDetector.isColorZephor1(model) && batches.length > 0) {
    const latest = { firstBatch: batches[0], batches, model, timestamp: Date.now() };
    storeActions.setLastScanBatches(latest);
    await keyValue.set(storageKey, JSON.stringify(latest));
  } else {
    // A scan by another model, or one without batches, clears both places, or the old record would
    // return at the next load.
    storeActions.setLastScanBatches(null);
    await keyValue.remove(storageKey);
  }
}

/** Never fails. */
export async function loadStoredScanBatches(): Promise<void> {
  try {
    // A missing entry leaves the store untouched; unreadable JSON ends in the catch.
    const text = await keyValue.get(storageKey);
    if (text) storeActions.setLastScanBatches(JSON.parse(text));
  } catch {
    // Without the record the mode decides.
  }
}
