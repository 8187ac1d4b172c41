/*
 * Checks and copies the JSON of a filter index. Without a `filters` array it throws, so that the
 * caller can get the index in another way; missing or wrong details below that are filled in or
 * dropped.
 */
import { isRecord, toList, toRecord, toText } from '@/lib/json';
import type { FilterIndex } from '../engine/filterIndex';

/**
 * Entries that are no numbers go: `[[0, "1"], [2]]` becomes `[[0], [2]]`.
 */
const toPlaces = (json: unknown): number[][] =>
  toList(json).map((places) => toList(places).filter((place) => typeof place === 'number'));

export function parseFilterIndex(json: unknown): FilterIndex {
  if (!isRecord(json) || !Array.isArray(json.filters)) throw new Error('This is no list of filters.');
  return {
    has_inspirations: json.has_inspirations === true,
    filters: json.filters.map((filter) => {
      const { k, v, kt, vt } = toRecord(filter);
      return { k: toText(k) ?? '', v: toText(v) ?? '', kt: toText(kt) ?? null, vt: toText(vt) ?? null };
    }),
    products: toPlaces(json.products),
    inspirations: toPlaces(json.inspirations),
  };
}
