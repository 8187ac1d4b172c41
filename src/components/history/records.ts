import type { Scan } from '@/color/Scan';
import { DataStore } from '@/datastore/DataStore';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import { saveScanDetails } from '@/datastore/saveDetails';

export async function saveScanNotes(uuid: string, notes: string): Promise<void> {
  await saveScanDetails(uuid, { notes });
}

export async function saveInspectionNotes(uuid: string, notes: string): Promise<void> {
  await DataStore.inspectionStore.change(uuid, (saved) => {
    saved.extra_data = { ...saved.extra_data, notes };
  });
}

export async function deleteScans(scans: readonly Scan[]): Promise<void> {
  await DataStore.paletteItemStore.keepTextsOfScans(scans.map(({ uuid }) => uuid));
  await DataStore.scanStore.markAsDeleted(scans);
}

export const deleteInspections = (inspections: readonly InspectionResult[]): Promise<void> =>
  DataStore.inspectionStore.markAsDeleted(inspections);
