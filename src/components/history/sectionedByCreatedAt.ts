import { getDateGroupKey } from '@/i18n/dates';

export interface HistoryRecord {
  uuid: string;
  locallyCreatedAt: string;
}

export interface DaySection<Item> {
  title: string;
  key: string;
  data: Item[];
}

/** One section for each day on which records were made; records and days keep their order. */
export function sectionedByCreatedAt<Item extends HistoryRecord>(
  records: readonly Item[],
): DaySection<Item>[] {
  const itemsOf = new Map<string, Item[]>();
  for (const record of records) {
    const day = getDateGroupKey(record.locallyCreatedAt);
    const items = itemsOf.get(day);
    if (items) items.push(record);
    else itemsOf.set(day, [record]);
  }
  return [...itemsOf].map(([day, data]) => ({ title: day, key: day, data }));
}
