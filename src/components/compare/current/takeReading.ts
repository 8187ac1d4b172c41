import { Alerts } from '@/app/alerts/Alerts';
import { storeActions } from '@/app/state/storeActions';
import type { ColorReading } from '@/color/ColorReading';
import { haveCommonBatches } from '@/color/haveCommonBatches';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { keepComparison } from './keepComparison';
import { type CompareRole, otherRole, sides } from './sides';

/** Puts a scan on its side of the comparison. One that can't be compared with the other side empties both. */
export function takeReading(role: CompareRole, reading: ColorReading): void {
  const scan = reading.withTitle(sides[role].scanTitle);
  // Folders know a scan by its id, and it can be saved from here as well as from the stored comparison.
  scan.extra_data = { ...scan.extra_data, scan_uuid: CreateUUID() };
  const wrapper = scan.asWrapper();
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
