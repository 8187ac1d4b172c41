import { store } from '@/app/state/store';
import { deduceTargetBatch } from './deduceTargetBatch';

/** The instrument batch in which colours are evaluated, for use outside a view. Views take `useTargetBatch`. */
export function reduxTargetBatch(): string | null {
  const { device, colorNotation } = store.getState();
  return deduceTargetBatch({ ...device, measurement_mode: colorNotation.measurementMode }) ?? null;
}
