/*
 * Reads the brand names out of a search service's filter answer, whose form is checked step by
 * step because it arrives as unknown. The result is a new, sorted list without repeated names.
 */
import { toList, toRecord } from '@/lib/json';

const byName = new Intl.Collator();

/**
 * Lower case on both sides puts 'Alpha' before 'zeta' whatever their capitals.
 */
const compareBrands = (a: string, b: string) => byName.compare(a.toLowerCase(), b.toLowerCase());

export const sortBrands = (brands: readonly string[]): string[] => [...brands].sort(compareBrands);

/** The brands of a package, each once. Fails when the service lists none that can be shown. */
export function brandsFromFilters(response: unknown): string[] {
  const { all_filters } = toRecord(response);
  if (!Array.isArray(all_filters)) throw new Error('Invalid Color Zephor brand filter response');
  const names = all_filters
    .map(toRecord)
    .filter(({ filter_key }) => String(filter_key).toLowerCase() === 'brand')
    .flatMap(({ filter_values }) => toList(filter_values).map((value) => toRecord(value).filter_value));
  const isUsable = (name: unknown): name is string => typeof name === 'string' && name.trim() !== '';
  // A single blank or non-text name fails the whole answer, so no partial list is ever returned.
  if (names.length === 0 || !names.every(isUsable)) {
    throw new Error('Color Zephor package returned no usable brands');
  }
  // The map's key is the lower-case name, so of 'alpha' and 'Alpha' one entry is left, with the
  // spelling that came last.
  return sortBrands([...new Map(names.map((name) => [name.toLowerCase(), name])).values()]);
}
