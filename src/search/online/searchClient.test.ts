/*
 * Checks without a network which request a search turns into, and how the filter keys and
 * observers of an answer are read. requestFor gives the client a fetch that records the request
 * and answers with an empty object, so these tests look only at the URL and the search in the
 * body.
 */
import type { ProductSearchJSON } from '@/platform/nativeModules/QuilletColor.types';
import { mergeCaseInsensitiveFilters } from './parseServerFilters';
import { parseBatchedLab } from './parseServerResult';
import { executeOnlineSearchWithConfig } from './searchClient';

/**
 * With an L of 0 the && gives 0 for a and b as well, so one argument makes an all-zero Lab.
 */
const lab = (batch: string, illuminant: string, L = 50) => ({
  batch,
  model: '16.2',
  lab: { L, a: L && 1, b: L && 2, illuminant, observer: 'TWO_DEGREE' },
});

async function requestFor(search: ProductSearchJSON) {
  const requests: { url: string; search: Record<string, unknown> }[] = [];
  await executeOnlineSearchWithConfig(search, {
    baseURL: 'https://search.example/',
    headers: {},
    fetch: async (url, init) => {
      requests.push({ url: String(url), search: JSON.parse(String(init?.body)).search });
      return new Response('{}');
    },
  });
  // Undefined when the client sent nothing, as happens for texts that are too short.
  return requests[0];
}

it('asks with every batch once, the one under the light of the search as the first choice', async () => {
  // Batch 95 has the all-zero Lab and is expected to be left out; 99 is given twice and expected
  // once. The search is under D65, so cz2-2 is expected as device_batch, although 99 stands before
  // it in the list.
  const { url, search } = await requestFor({
    color_term: {
      batched_labs: [lab('95', 'D50', 0), lab('99', 'D50'), lab('99', 'D50'), lab('cz2-2', 'D65')],
    },
    color_search_opts: {
      illuminant: 'D65',
      observer: 'TWO_DEGREE',
      measurement_condition_batch: '95_cz2_nq',
    },
    sort_descriptors: [
      { sort_key: 'Vendor Order', sort_ascending: true },
      { sort_key: 'Name', sort_ascending: false },
    ],
  });
  expect(url).toBe('https://search.example/search2');
  expect(search).toMatchObject({
    device_batch: 'cz2-2',
    device_model: '16.2',
    target_native_model_id: '16.2',
    target_measurement_condition_batch: 'cz2_nq',
    unifiedBatchLabs: [
      { device_batch: '99', priority: 0 },
      { device_batch: 'cz2-2', priority: 1 },
    ],
    sort: [{ vendor_order: 'ASC' }, { name: 'DESC' }],
  });
});

it.each([
  ['two letters', 'ab', undefined],
  ['two letters and placeholders', '**ab*', undefined],
  ['three letters', 'abc', 'abc'],
])('searches for a text of %s', async (_, text_term, asked) => {
  expect((await requestFor({ text_term }))?.search.text_term).toBe(asked);
});

it.each([
  ['Brand', ['Brand', 'Brand', 'brand']],
  ['brand', ['Brand', 'brand', 'brand']],
  ['Brand', ['Brand', 'brand']],
])('shows a key as "%s" where libraries write %j', (expected, keys) => {
  // The index gives every filter its own value, so none are joined and each key is left to
  // compare.
  const filters = keys.map((k, index) => ({ k, kt: k, v: String(index) }));
  expect(mergeCaseInsensitiveFilters(filters).map(({ k }) => k)).toEqual(keys.map(() => expected));
});

it.each([
  ['10°', 'TEN_DEGREE'],
  ['TEN_DEGREE', 'TEN_DEGREE'],
  ['2deg', 'TWO_DEGREE'],
  [undefined, 'TWO_DEGREE'],
])('reads the observer %s', (observer, expected) => {
  const json = { device_batch: '95', device_lab: { d50L: 50, d50a: 1, d50b: 2, observer } };
  expect(parseBatchedLab(json)?.lab.observer).toBe(expected);
});
