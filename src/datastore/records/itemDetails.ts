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

const detailOf = {
  color_name: 'name',
  notes: 'notes',
  client_name: 'clientName',
  project_name: 'projectName',
  job_name: 'jobName',
} as const satisfies Partial<Record<keyof ExtraData, keyof ItemDetails>>;

const fields = Object.entries(detailOf);

/** In the form in which the record of a scan holds them. */
export const toScanFields = (details: Partial<ItemDetails>): ExtraData =>
  Object.fromEntries(
    fields.flatMap(([field, name]) => (details[name] === undefined ? [] : [[field, details[name]]])),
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
  for (const [field, name] of fields) {
    const text = scanFields[field];
    if (typeof text === 'string' && text !== '') details[name] = text;
  }
  return details;
}

export function writeDetails(item: PaletteItem, { name, ...others }: Partial<ItemDetails>): void {
  Object.assign(item, others, name !== undefined && { itemName: name });
}
