import type { ExtraData } from '@/color/reading/ExtraData';
import type { PaletteItem } from './PaletteItem';

/** What the user can say about a colour. */
export interface ItemDetails {
  name: string;
  notes: string;
  clientName: string;
  projectName: string;
  jobName: string;
}

/** Where each text stands in the record of a scan, and in the JSON of an item. */
export const detailPlaces = [
  { detail: 'name', inScan: 'color_name', inItem: 'name' },
  { detail: 'notes', inScan: 'notes', inItem: 'notes' },
  { detail: 'clientName', inScan: 'client_name', inItem: 'extra_data.client_name' },
  { detail: 'projectName', inScan: 'project_name', inItem: 'extra_data.project_name' },
  { detail: 'jobName', inScan: 'job_name', inItem: 'extra_data.job_name' },
] as const satisfies readonly { detail: keyof ItemDetails; inScan: keyof ExtraData; inItem: string }[];

/** In the form in which the record of a scan holds them. */
export const toScanFields = (details: Partial<ItemDetails>): ExtraData =>
  Object.fromEntries(
    detailPlaces.flatMap(({ detail, inScan }) =>
      details[detail] === undefined ? [] : [[inScan, details[detail]]],
    ),
  );

/** What somebody has edited, without what stayed as it was. */
export const changedDetails = (before: ItemDetails, after: ItemDetails): Partial<ItemDetails> =>
  Object.fromEntries(
    Object.entries(after).filter(([name, text]) => text !== before[name as keyof ItemDetails]),
  );

/**
 * What the record of a saved scan says goes for all items that were made of the scan. Where it says nothing, or is gone,
 * they have their own.
 */
export function readDetails(item?: PaletteItem, scanFields: ExtraData = {}): ItemDetails {
  const details: ItemDetails = {
    name: item?.itemName ?? '',
    notes: item?.notes ?? '',
    clientName: item?.clientName ?? '',
    projectName: item?.projectName ?? '',
    jobName: item?.jobName ?? '',
  };
  for (const { detail, inScan } of detailPlaces) {
    const text = scanFields[inScan];
    if (typeof text === 'string' && text !== '') details[detail] = text;
  }
  return details;
}

export function writeDetails(item: PaletteItem, details: Partial<ItemDetails>): void {
  const { name, ...others } = details;
  Object.assign(item, others, name !== undefined && { itemName: name });
  if (!item.scan) return;
  // The sync merges texts one by one: others, written anew, would count as edits against those of another phone.
  item.extra_data = { ...item.extra_data, ...toScanFields(details) };
  // It holds a copy of the scan. Whoever gets a link to it would read there what no page shows any more.
  const { colorReading } = item.scan;
  const written = readDetails(undefined, colorReading.extra_data);
  const outdated = changedDetails(written, {
    ...readDetails(item),
    // Older colors have their name there alone.
    name: item.itemName || (name ?? written.name),
  });
  colorReading.extra_data = { ...colorReading.extra_data, ...toScanFields(outdated) };
}
