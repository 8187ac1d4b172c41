/*
 * Runs toggling and clearing of online filters against a replaced fetch that answers from a small
 * table of brands and finishes. Every request's attributes are recorded in asked, so the cases can
 * check how often the service is asked as well as what is selected afterwards. The set and the
 * table are small enough to work out each expected result by hand.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { ProductFilterSet } from '@/color/ProductFilterSet';
import { ProductManager } from '@/search/packages/ProductManager';
import { onlineToggleFilter, withoutFilters } from './onlineFilters';

/**
 * For finish the shown text differs from the key, so code that mixed up the two would fail here.
 */
const filter = (k: string, v: string): FilterDescriptor => ({
  k,
  kt: k === 'finish' ? 'Surface finish' : k,
  v,
});

/**
 * Seven is one more than the six brands that may be asked one by one.
 */
const brands = ['Alpha', 'Beta', 'Gamma', 'Delta', 'Epsilon', 'Zeta', 'Eta'].map((v) => filter('brand', v));
const [alpha, beta, gamma] = brands;
const [matte, gloss] = [filter('finish', 'Matte'), filter('finish', 'Gloss')];
const red = filter('collection', 'Red');
const all = [...brands, matte, gloss, red];

/** Which brands have products in each finish; the service answers as for this library. */
const finishes: Record<string, string[]> = { Alpha: ['Matte', 'Gloss'], Beta: ['Matte'], Gamma: ['Gloss'] };

/**
 * Attributes of the requests in the order they were made; emptied before each case.
 */
let asked: Record<string, string[]>[];

beforeEach(() => {
  joinApp();
  asked = [];
  Object.assign(CurrentUser, { session: { token: 'token' } });
  // Answers with the finishes of the requested brands, or of all in the table when no brand is
  // given. A brand missing from the table, such as Delta, adds nothing. The answer never names
  // brands, which tests that they are restored from the set.
  globalThis.fetch = async (_, init) => {
    const { attributes } = JSON.parse(String(init?.body)).filter;
    asked.push(attributes);
    const shown = (attributes.brand ?? Object.keys(finishes)).flatMap((name: string) => finishes[name] ?? []);
    const values = [...new Set<string>(shown)].map((filter_value) => ({ filter_value }));
    return Response.json({ available_filters: [{ filter_key: 'finish', filter_values: values }] });
  };
});

/**
 * Every filter is both known and available at first; only the selection differs between cases.
 */
const setWith = (...selectedFilters: FilterDescriptor[]) => {
  const set = new ProductFilterSet({ online_mode: 'online', availableFilters: all }, all, ProductManager);
  set.selectedFilters = selectedFilters;
  return set;
};

const names = (filters: FilterDescriptor[]) => filters.map(({ v }) => v);

// The last number counts requests: one for the whole selection plus one per brand asked by itself.
// In the second row three brands make 3 + 1 = 4, and Gamma goes because its own answer has just
// Gloss. In the third both brands lack Matte, so neither is dropped.
it.each([
  ['another brand drops the other keys', [alpha, red], beta, ['Alpha', 'Beta'], 1],
  ['a brand without the new value is dropped', [alpha, beta, gamma], matte, ['Alpha', 'Beta', 'Matte'], 4],
  ['none is dropped where all lack it', [gamma, brands[3]], matte, ['Gamma', 'Delta', 'Matte'], 3],
  ['seven brands are not asked one by one', brands, matte, [...names(brands), 'Matte'], 1],
  ['taking a value away asks once', [alpha, beta, matte], matte, ['Alpha', 'Beta'], 1],
])('%s', async (_, selected, toggled, expected, requests) => {
  const { selectedFilters, availableFilters } = await onlineToggleFilter(toggled, setWith(...selected));
  expect(names(selectedFilters)).toEqual(expected);
  expect(asked).toHaveLength(requests);
  // Values of the pressed key stay choosable, and brands do though the service names none.
  expect(names(availableFilters)).toEqual(expect.arrayContaining(['Gamma', toggled.v]));
});

// Two brands need three requests. The third is rejected after two were recorded, and the toggle
// must then fail instead of returning a selection judged on part of the answers.
it('fails as a whole when one answer is missing', async () => {
  const answer = globalThis.fetch;
  globalThis.fetch = (...request) =>
    asked.length === 2 ? Promise.reject(new Error('offline')) : answer(...request);
  await expect(onlineToggleFilter(matte, setWith(alpha, beta))).rejects.toThrow('Network');
});

// Both finishes go in one step, so there is a single request, and it carries the brand alone.
it('clears a key and asks for what remains', async () => {
  const { selectedFilters } = await withoutFilters(setWith(alpha, matte, gloss), [matte, gloss]);
  expect(names(selectedFilters)).toEqual(['Alpha']);
  expect(asked).toEqual([{ brand: ['Alpha'] }]);
});
