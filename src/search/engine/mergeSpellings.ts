import type { FilterIndex } from './filterIndex';
import { groupBy } from './groupBy';
import type { LibraryFilter } from './library.types';

/** The spelling that most values have; of equal ones the first. */
const usualSpelling = (filters: LibraryFilter[]): LibraryFilter =>
  [...groupBy(filters, ({ k }) => k).values()].reduce((best, next) =>
    next.length > best.length ? next : best,
  )[0];

/** Some libraries write a filter key in several ways ("Brand" and "brand"); people see one. */
export function mergeSpellings({ filters, products, inspirations, ...index }: FilterIndex): FilterIndex {
  const spellings = new Map(
    [...groupBy(filters, ({ k }) => k.toLowerCase())].map(([key, group]) => [key, usualSpelling(group)]),
  );
  const merged: LibraryFilter[] = [];
  const newPlaces = filters.map((filter) => {
    const { k, kt } = spellings.get(filter.k.toLowerCase()) ?? filter;
    const place = merged.findIndex((known) => known.k === k && known.v === filter.v);
    return place < 0 ? merged.push({ ...filter, k, kt }) - 1 : place;
  });
  const move = (places: number[]) => places.map((place) => newPlaces[place]);
  return { ...index, filters: merged, products: products.map(move), inspirations: inspirations.map(move) };
}
