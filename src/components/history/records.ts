import type { Scan } from '@/color/Scan';
import { changeScanDetails } from '@/datastore/changeScanDetails';
import { DataStore } from '@/datastore/DataStore';
import type { InspectionResult } from '@/datastore/records/InspectionResult';

export const saveScanNotes = (uuid: string, notes: string): Promise<void> =>
  changeScanDetails(uuid, { notes });

export const saveInspectionNotes = (uuid: string, notes: string): Promise<void> =>
  DataStore.inspectionStore.change(uuid, (saved) => {
    saved.extra_data = { ...saved.extra_data, notes };
  });

export const deleteScans = (scans: readonly Scan[]): Promise<void> =>
  DataStore.scanStore.markAsDeleted(scans);

export const deleteInspections = (inspections: readonly InspectionResult[]): Promise<void> =>
  DataStore.inspectionStore.markAsDeleted(inspections);
