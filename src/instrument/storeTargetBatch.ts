import { store } from '@/app/state/store';
import { deduceTargetBatch } from './deduceTargetBatch';

/** The instrument batch in which colours are evaluated, for code outside views; those call `useTargetBatch`. */
export function storeTargetBatch(): string | null | undefined {
  const { device, colorNotation } = store.getState();
  const { batchRestriction, lastConnectedBatch, lastConnectedDevice } = device;
  const { measurementMode: measurement_mode } = colorNotation;
  return deduceTargetBatch({ batchRestriction, lastConnectedBatch, lastConnectedDevice, measurement_mode });
}
