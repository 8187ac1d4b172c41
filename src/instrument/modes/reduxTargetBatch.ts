import { store } from '@/app/state/store';
import { deduceTargetBatch } from './deduceTargetBatch';

/** The instrument batch in which colours are evaluated, for use outside a view. Views take `useTargetBatch`. */
export const reduxTargetBatch = (): string => deduceTargetBatch(store.getState());
