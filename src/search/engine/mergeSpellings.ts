/*
 * Joins filters that share a value and whose keys come down to one usual spelling, then points the
 * products and inspirations at the shortened list.
 */
import type { FilterIndex } from './filterIndex';
import type { LibraryFilter } from './library.types';
import { usualSpellings } from './usualSpellings';

/** Some libraries write a filter key in several ways ("Brand" and "brand"); people see one. */
export function mergeSpellings({ filters, products, inspirations, ...index }: FilterIndex): FilterIndex {
  const spellings = usualSpellings(filters);
  const merged: LibraryFilter[] = [];
  const newPlaces = filters.map((filter) => {
    const { k, kt } = spellings.get(filter.k.toLowerCase()) ?? filter;
    const place = merged.findIndex((known) => known.k === k && known.v === filter.v);
    // `push` returns the new length, so one less is the new place. Brand/X, brand/X and Brand/Y
    // give the places 0, 0 and 1.
    return place < 0 ? merged.push({ ...filter, k, kt }) - 1 : place;
  });
  const move = (places: number[]) => places.map((place) => newPlaces[place]);
  return { ...index, filters: merged, products: products.map(move), inspirations: inspirations.map(move) };
}
