import { storeActions } from '@/app/state/storeActions';
import { type CompareRole, sides } from './sides';

/** The stored comparison stays in the history, but is no longer what the pages show. */
export function clearSide(role: CompareRole): void {
  storeActions.setCurrentCompareInspection(undefined);
  sides[role].set(undefined);
}
