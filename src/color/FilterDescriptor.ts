import { isRecord, toList } from '@/lib/json';

/** A product attribute, a filter value of a library, or a row of an attribute table. */
export interface FilterDescriptor {
  k: string;
  /** Translated key. */
  kt?: string;
  v?: string;
  /** Translated value. */
  vt?: string;
  /** Sub-values, shown as columns of the row. */
  vals?: { k: string; v: string }[];
}

/** Compares what is searched for, not the texts that say it. */
export const isSameFilter = (a: FilterDescriptor) => (b: FilterDescriptor) => a.k === b.k && a.v === b.v;

/** Libraries write some values as numbers; anything else can't be shown. */
function shownText(value: unknown): string | undefined {
  if (typeof value === 'number') return String(value);
  return typeof value === 'string' ? value : undefined;
}

const toSubValues = (json: unknown) =>
  toList(json).flatMap((value) =>
    isRecord(value) ? { k: shownText(value.k) ?? '', v: shownText(value.v) ?? '' } : [],
  );

/** Leaves out what has no key. */
export const readFilterDescriptors = (json: unknown): FilterDescriptor[] =>
  toList(json).flatMap((value) => {
    if (!isRecord(value) || typeof value.k !== 'string') return [];
    const { k, kt, v, vt, vals } = value;
    const texts = { k, kt: shownText(kt), v: shownText(v), vt: shownText(vt) };
    return Array.isArray(vals) ? { ...texts, vals: toSubValues(vals) } : texts;
  });
