/*
 * Flattens the service's filter groups into one descriptor for each value and, as a separate step,
 * joins descriptors whose keys differ only in capitals. Both steps keep the order.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { toList, toRecord, toText } from '@/lib/json';
import { usualSpellings } from '../engine/usualSpellings';

export function parseServerFilters(groups: unknown): FilterDescriptor[] {
  return toList(groups).flatMap((entry) => {
    const group = toRecord(entry);
    const k = toText(group.filter_key) ?? '';
    const kt = toText(group.filter_key_translated) ?? k;
    return toList(group.filter_values).map((value) => {
      const { filter_value, filter_value_translated } = toRecord(value);
      const v = toText(filter_value) ?? '';
      return { k, kt, v, vt: toText(filter_value_translated) ?? v };
    });
  });
}

/** Libraries spell one key "Brand" here and "brand" there; to the user it is one. */
export function mergeCaseInsensitiveFilters(filters: readonly FilterDescriptor[]): FilterDescriptor[] {
  const usual = usualSpellings(filters);
  const merged = new Map<string, FilterDescriptor>();
  for (const filter of filters) {
    const { k = filter.k, kt } = usual.get(filter.k.toLowerCase()) ?? {};
    // From Brand, brand and brand the usual key is brand. Descriptors then join only if their
    // values are equal too, capitals included; the first one stays and keeps its place.
    const id = `${k}::${filter.v}`;
    if (!merged.has(id)) merged.set(id, { ...filter, k, kt: kt || filter.kt });
  }
  return [...merged.values()];
}
