import type { BatchedLabColor } from '@/color/BatchedLabColor';
import { ModelDetector } from '@/color-science/ModelDetector';
import { keyValue } from '@/platform/keyValue';

/** The latest reading of a first-generation colorimeter: colours are then evaluated in its batch. */
export interface StoredScanBatches {
  firstBatch: string;
  batches: string[];
  model: string;
  /** Milliseconds since the epoch. */
  timestamp: number;
}

const storageKey = 'last_scan_batches';

let latest: StoredScanBatches | null = null;

export const getStoredScanBatches = (): StoredScanBatches | null => latest;

export async function updateBatchesFromScan(
  batchedLabs: readonly Pick<BatchedLabColor, 'batch'>[] = [],
  model?: string,
): Promise<void> {
  const batches = batchedLabs.flatMap(({ batch }) => (batch ? [batch] : []));
  if (model && ModelDetector.isColorZephor1(model) && batches.length > 0) {
    latest = { firstBatch: batches[0], batches, model, timestamp: Date.now() };
    await keyValue.set(storageKey, JSON.stringify(latest));
  } else {
    latest = null;
    await keyValue.remove(storageKey);
  }
}

/** Never fails. */
export async function loadStoredScanBatches(): Promise<void> {
  try {
    const text = await keyValue.get(storageKey);
    if (text) latest = JSON.parse(text);
  } catch {
    // Without the record the mode decides.
  }
}
