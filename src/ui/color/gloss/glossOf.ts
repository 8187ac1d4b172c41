import { toNumber, toRecord } from '@/lib/json';

/** A scan, a saved color, a search result: whatever has a gloss or a selected color with one. */
export interface GlossItem {
  readonly gloss?: unknown;
  selectedColor?(): { readonly gloss?: unknown } | null | undefined;
}

const toGloss = (record: unknown) => toNumber(toRecord(record).gloss);

export const glossOfSelectedColor = (item: GlossItem | null | undefined): number | undefined =>
  toGloss(item?.selectedColor?.()?.gloss);

/** An item's own gloss goes before that of its selected color. */
export const glossOf = (item: GlossItem | null | undefined): number | undefined =>
  item?.gloss ? toGloss(item.gloss) : glossOfSelectedColor(item);
