import type { Scan } from '@/color/Scan';
import { changeScanDetails } from '@/datastore/changeScanDetails';
import { DataStore } from '@/datastore/DataStore';
import type { InspectionResult } from '@/datastore/records/InspectionResult';

export const saveScanNotes = (uuid: string, notes: string): Promise<void> =>
  changeScanDetails(uuid, { notes });

/** A comparison that was deleted meanwhile stays so. */
export async function saveInspectionNotes(uuid: string, notes: string): Promise<void> {
  const saved = await DataStore.inspectionStore.getByUuid(uuid);
  if (!saved) return;
  saved.extra_data = { ...saved.extra_data, notes };
  await DataStore.inspectionStore.insertOrReplace(saved);
}

export const deleteScans = (scans: readonly Scan[]): Promise<void> =>
  DataStore.scanStore.markAsDeleted(scans);

export const deleteInspections = (inspections: readonly InspectionResult[]): Promise<void> =>
  DataStore.inspectionStore.markAsDeleted(inspections);
