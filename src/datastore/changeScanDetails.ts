import type { ExtraData } from '@/color/reading/ExtraData';
import { DataStore } from './DataStore';
import { markAsChanged } from './markAsChanged';

/**
 * Changes what is written on a saved scan, and leaves the rest of it. Answers whether there was one: what was deleted
 * meanwhile stays so.
 */
export const changeScanDetails = (uuid: string, changes: ExtraData): Promise<boolean> =>
  DataStore.scanStore.change(uuid, (scan) => {
    scan.colorReading.extra_data = { ...scan.colorReading.extra_data, ...changes };
    markAsChanged(scan);
  });
