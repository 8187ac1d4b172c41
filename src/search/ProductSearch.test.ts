/*
 * Tests what a product search sends and how it reads the answer. A stub takes the place of the
 * native library, so offline requests can be read back from its first call; the online test
 * replaces `fetch` instead. The search settles its conditions and builds the request inside
 * `search()`, so the checks on a request come after that call.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { BatchedLabColor } from '@/color/BatchedLabColor';
import { GenericColorSearchTerm } from '@/color/GenericColorSearchTerm';
import { provideQuilletColor } from '@/platform/nativeModules';
import type { ProductSearchJSON } from '@/platform/nativeModules/QuilletColor.types';
import { ProductSearch } from './ProductSearch';

const library = { search: jest.fn(), addListener: jest.fn() };
provideQuilletColor(() => library as never);

// Clears the recorded calls too, since `sent` reads the first one and would otherwise see an
// earlier test's request.
beforeEach(() => library.search.mockReset().mockResolvedValue([]));

function searchWith(model: string, batches: string[], target: string) {
  const labs = batches.map((batch) => new BatchedLabColor({ lab: { L: 50, a: 1, b: 2 }, batch, model }));
  const search = ProductSearch.ProductSearch();
  search.color_term = Object.assign(new GenericColorSearchTerm(labs[0], labs), { model });
  search.batchRestriction = target;
  search.targetIlluminant = 'D65';
  return search;
}

const sent = (): ProductSearchJSON => library.search.mock.calls[0][0];

// In the first row all batches begin with a digit, which drops the target and turns D65 into D50;
// one `cz2` batch is enough to keep D65.
it.each([
  ['the first batch that an old instrument has', '4.0', ['99', '95'], '99', ['99', '95'], '99', 'D50'],
  ['95 when it has neither', '4.0', ['cz2-2'], 'cz2-2', ['cz2-2'], '95', 'D65'],
  [
    'the target of a new one',
    '16.2',
    ['95', 'cz2-1', 'cz2-2'],
    'cz2-2',
    ['cz2-2', 'cz2-1', '95'],
    'cz2-2',
    'D65',
  ],
])('compares in %s', async (_, model, batches, target, order, condition, illuminant) => {
  await searchWith(model, batches, target).search();
  const { color_term, color_search_opts } = sent();
  expect(color_term?.batched_labs?.map((lab) => (lab as { batch: string }).batch)).toEqual(order);
  expect(color_search_opts).toMatchObject({ measurement_condition_batch: condition, illuminant });
  // The target reaches the library only through the order of the Labs.
  expect(color_search_opts).not.toHaveProperty('target_batch');
  expect(color_search_opts).not.toHaveProperty('package_id');
});

it('names the active package, as the library may still be started for another', async () => {
  CurrentUser.active_subscription = { id: 7, package_id: 571, package_name: 'Paints' };
  await ProductSearch.ProductSearch().search();
  // Reset before the check, so that a failing check can't leave the subscription to later tests.
  CurrentUser.active_subscription = undefined;
  expect(sent().color_search_opts).toMatchObject({ package_id: '571', subscription_id: '7' });
});

it('tells when products matched by their adjusted colour only', async () => {
  library.search.mockResolvedValue([{ product: { uuid: 'a' }, matching_batch: 'adjusted' }]);
  const search = ProductSearch.ProductSearch();
  search.color_search_opts.disable_adjusted_matching = true;
  // The adjusted match still counts and stays in `all_results`; only `results` drops it.
  expect(await search.search()).toMatchObject({ count: 1, results: [], all_results: [{}] });
});

it('shows the difference of an online answer in the formula of the user', async () => {
  joinApp();
  const labOf = (L: number, a: number) => ({ batch: 'cz2-2', lab: { L, a, b: 0 } });
  const match_info = { input_lab: labOf(50, 0), matching_lab: labOf(53, 4) };
  globalThis.fetch = async () => Response.json({ products: [{ uuid: 'a', dE: 4.2, match_info }] });
  const search = ProductSearch.ProductSearch('online');
  expect((await search.search()).results[0].delta_e).toBe(4.2);
  search.color_search_opts.delta_e = 'de_76';
  // The Labs differ by 3 in L and 4 in a, so the plain distance is √(9 + 16) = 5.
  expect((await search.search()).results[0].delta_e).toBeCloseTo(5);
});
