import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { themeManager } from '@/theme/themeManager';

// Filters are shown in sections by the text of their key (`kt`); rules and services go by the key itself (`k`).

const equals = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

export const valueText = ({ vt, v }: FilterDescriptor): string => vt || v || '';

/** The name of the section that a filter stands in. */
export const sectionOf = ({ kt, k }: FilterDescriptor): string => kt || k;

export const matchesText = (filter: FilterDescriptor, text: string): boolean =>
  [valueText(filter), filter.v ?? ''].some((value) => value.toLowerCase().includes(text.toLowerCase()));

const toFront = (keys: string[], first: string[]) => [
  ...first.flatMap((name) => keys.find((key) => equals(key, name)) ?? []),
  ...keys.filter((key) => !first.some((name) => equals(key, name))),
];

const without = (keys: string[], ...dropped: string[]) =>
  keys.filter((key) => !dropped.some((name) => equals(key, name)));

const has = (keys: string[], name: string) => keys.some((key) => equals(key, name));

export function reorderAndFilterKeysForTheme(keys: string[]): string[] {
  const { isMirvo, isColorZephor, isBrenlo, isHorvane } = themeManager;
  if (isMirvo) {
    const steelKeys = ['product', 'colour availability', 'colour category'];
    return toFront(without(keys, 'vendor', 'collection'), steelKeys);
  }
  if (!isColorZephor && !isBrenlo && !isHorvane) return keys;
  const isDoubled = has(keys, 'vendor') && has(keys, 'brand');
  return without(keys, 'location', 'category', ...(isDoubled ? ['vendor'] : []));
}

/** Who makes a collection stands above it. */
function makersBeforeCollection(keys: string[], filters: readonly FilterDescriptor[]): string[] {
  const placeOf = (rawKey: string, order: string[]) => {
    const text = filters.find(({ k }) => equals(k, rawKey))?.kt ?? '';
    const place = order.findIndex((key) => equals(key, text));
    return place < 0 ? order.findIndex((key) => equals(key, rawKey)) : place;
  };
  const ordered = [...keys];
  for (const maker of ['vendor', 'brand']) {
    const collection = placeOf('collection', ordered);
    const place = placeOf(maker, ordered);
    if (collection < 0 || place <= collection) continue;
    const [key] = ordered.splice(place, 1);
    ordered.splice(collection, 0, key);
  }
  // Each goes directly before the collection, so that the brand now stands between vendor and collection.
  return ordered;
}

/** Names of the sections, from top to bottom. */
export function sectionNames(
  available: readonly FilterDescriptor[],
  selected: readonly FilterDescriptor[],
): string[] {
  const names = [...new Set([...available, ...selected].flatMap(({ kt }) => kt || []))].sort((a, b) =>
    a.toLowerCase().localeCompare(b.toLowerCase()),
  );
  const ordered = reorderAndFilterKeysForTheme(toFront(names, ['category']));
  return makersBeforeCollection(ordered, [...available, ...selected]);
}

const steelValueOrder: Record<string, string[]> = {
  'colour availability': ['standard', 'almanor', 'technically feasible'],
  product: ['plendor qrf200', 'plendor lucenta', 'ral k5', 'ral d2', 'british standard'],
};

/** The Mirvo edition lists what its customers ask for most first. */
export function inEditionOrder(sectionName: string, values: FilterDescriptor[]): FilterDescriptor[] {
  const order = themeManager.isMirvo ? steelValueOrder[sectionName.toLowerCase()] : undefined;
  if (!order) return values;
  const rank = ({ v = '' }: FilterDescriptor) => {
    const place = order.findIndex((prefix) => v.toLowerCase().startsWith(prefix));
    return place < 0 ? order.length : place;
  };
  return [...values].sort((a, b) => rank(a) - rank(b));
}

/** Under a chosen brand its name before every value says nothing: "Alpha Red" reads "Red". */
export function findBrandPrefixToStrip(
  values: readonly FilterDescriptor[],
  brandNames: readonly string[],
): string | null {
  if (values.length === 0) return null;
  const isPrefix = (brand: string) =>
    values.every((value) => valueText(value).toLowerCase().startsWith(`${brand.toLowerCase()} `));
  const brand = brandNames.find(isPrefix);
  return brand === undefined ? null : `${brand} `;
}

export const shorten = (text: string, length: number): string =>
  text.length > length ? `${text.slice(0, length - 1)}…` : text;

/** Filter keys come from the libraries, with words joined by "_". */
export const sectionTitle = (name: string): string => name.replace('_', ' ');
