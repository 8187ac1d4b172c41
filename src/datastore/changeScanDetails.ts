import type { ExtraData } from '@/color/reading/ExtraData';
import { DataStore } from './DataStore';
import { markAsChanged } from './markAsChanged';

/** Changes what is written on a saved scan. One that was deleted meanwhile stays so. */
export async function changeScanDetails(uuid: string, changes: ExtraData): Promise<void> {
  const saved = await DataStore.scanStore.getByUuid(uuid);
  if (!saved) return;
  saved.colorReading.extra_data = { ...saved.colorReading.extra_data, ...changes };
  markAsChanged(saved);
  await DataStore.scanStore.insertOrReplace(saved);
}
