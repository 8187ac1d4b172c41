import { Alerts } from '@/app/alerts/Alerts';
import { storeActions } from '@/app/state/storeActions';
import type { ColorReading } from '@/color/ColorReading';
import { haveCommonBatches } from '@/color/haveCommonBatches';
import { keepComparison } from './keepComparison';
import { type CompareRole, otherRole, sides } from './sides';

/** Puts a scan on its side of the comparison. One that can't be compared with the other side empties both. */
export function takeReading(role: CompareRole, reading: ColorReading): void {
  const wrapper = reading.withTitle(sides[role].scanTitle).asWrapper();
  const other = sides[otherRole(role)];
  if (haveCommonBatches({ standardWrapper: wrapper, sampleWrapper: other.read() })) {
    storeActions.setCurrentCompareInspection(undefined);
    sides[role].set(wrapper);
    keepComparison();
  } else {
    Alerts.CompareModelMismatch.show();
    sides[role].set(undefined);
    other.set(undefined);
  }
}
