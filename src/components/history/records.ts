/*
 * Writes changes to stored scans and inspections: notes are merged into a record, deletions are
 * handed to the stores. Inspection notes also have to reach the copy in the app state, which is a
 * separate object.
 */
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import type { Scan } from '@/color/Scan';
import { DataStore } from '@/datastore/DataStore';
import { InspectionResult } from '@/datastore/records/InspectionResult';
import { saveScanDetails } from '@/datastore/saveDetails';

export async function saveScanNotes(uuid: string, notes: string): Promise<void> {
  await saveScanDetails(uuid, { notes });
}

export async function saveInspectionNotes(uuid: string, notes: string): Promise<void> {
  // Spreading the saved data first keeps its other entries; only `notes` is replaced.
  const isStored = await DataStore.inspectionStore.change(uuid, (saved) => {
    saved.extra_data = { ...saved.extra_data, notes };
  });
  // Read after the store has answered, so a comparison that was changed meanwhile is not
  // overwritten.
  const { currentInspection } = store.getState().compare;
  // Below the history a page may show the same comparison, and exports it with its notes.
  if (isStored && currentInspection?.uuid === uuid) {
    const renewed = new InspectionResult(currentInspection);
    renewed.extra_data = { ...renewed.extra_data, notes };
    storeActions.setCurrentCompareInspection(renewed);
  }
}

export async function deleteScans(scans: readonly Scan[]): Promise<void> {
  // Has to succeed first: if it fails, no scan gets marked as deleted.
  await DataStore.paletteItemStore.keepTextsOfScans(scans.map(({ uuid }) => uuid));
  await DataStore.scanStore.markAsDeleted(scans);
}

export const deleteInspections = (inspections: readonly InspectionResult[]): Promise<void> =>
  DataStore.inspectionStore.markAsDeleted(inspections);
