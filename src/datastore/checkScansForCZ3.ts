import { storeActions } from '@/app/state/storeActions';
import type { Scan } from '@/color/Scan';
import { DataStore } from './DataStore';

/** Remembers that the user has a Color Zephor 3 when one of the scans was taken with one. */
export function checkScansForCZ3(scans: readonly Scan[]): void {
  if (scans.some((scan) => scan.isColorZephor3())) storeActions.setHasConnectedToCZ3(true);
}

export const checkScanHistoryForCZ3 = async (): Promise<void> =>
  checkScansForCZ3(await DataStore.scanStore.getAll({ take: 100 }));
