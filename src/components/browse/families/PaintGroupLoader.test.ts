/*
 * Tests the order, the limit of two searches and the failure handling of PaintGroupLoader.
 * startLoading gives the loader a search that stays open until the test settles it, and records
 * what was asked and what was last published. The groups come from the real tables, so the tests
 * rely on the order of their first entries.
 */
import { requestFailed } from '@/platform/fetch/requestError';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { SearchError } from '@/search/SearchError';
import { PaintGroupLoader, type PaintGroupStates } from './PaintGroupLoader';
import { PAINT_BROWSE_FAMILIES, PAINT_BROWSE_SUBFAMILIES, type PaintGroup } from './paintFamilies';

const [whites, beiges, grays] = PAINT_BROWSE_FAMILIES;
const [brightWhites] = PAINT_BROWSE_SUBFAMILIES.whites ?? [];

/**
 * A timer runs after the promise callbacks that are already due, so the loader has dealt with an
 * answer and begun its next search before a test looks.
 */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve, 0));

/** A search whose answers come when the test says so. */
function startLoading(loader: PaintGroupLoader) {
  const asked: string[] = [];
  // One entry for each group: a repeated search replaces the earlier one, which is how a retry can
  // be answered under the same id.
  const answers = new Map<string, (page: ProductSearchResult[] | Error) => void>();
  // An object whose field is replaced, so that tests which took it apart at the start still see
  // later states.
  const seen: { states: PaintGroupStates } = { states: new Map() };
  const search = (group: PaintGroup, offset: number) => {
    asked.push(`${group.id} ${offset}`);
    return new Promise<ProductSearchResult[]>((resolve, reject) => {
      answers.set(group.id, (page) => (page instanceof Error ? reject(page) : resolve(page)));
    });
  };
  loader.start(search, (states) => {
    seen.states = states;
  });
  const answer = async (id: string, page: ProductSearchResult[] | Error) => {
    answers.get(id)?.(page);
    await nextTurn();
  };
  return { asked, answer, seen };
}

// All four are requested before any answer. When whites ends, bright_whites is taken ahead of
// grays, although it was requested last, because it belongs to a family.
it('loads two groups at a time, those of an open family first', async () => {
  const loader = new PaintGroupLoader();
  const { asked, answer } = startLoading(loader);
  for (const group of [whites, beiges, grays, brightWhites]) loader.request(group);
  expect(asked).toEqual(['whites 0', 'beiges 0']);
  await answer('whites', []);
  expect(asked.at(-1)).toBe('bright_whites 0');
});

// A failure leaves the offset at 0, hence the same search twice. The empty page is shorter than a
// full one, which sets hasMore to false.
it('says that a group failed, and tries again from the same place', async () => {
  const loader = new PaintGroupLoader();
  const { asked, answer, seen } = startLoading(loader);
  loader.request(whites);
  await answer('whites', new Error('no network'));
  expect(seen.states.get('whites')).toMatchObject({ error: true, loading: false, hasMore: true });
  loader.request(whites);
  await answer('whites', []);
  expect(asked).toEqual(['whites 0', 'whites 0']);
  expect(seen.states.get('whites')).toMatchObject({ error: false, hasMore: false });
});

// grays fails without having been searched, because the silence empties the queue. Requesting it
// again starts at once, in the place that whites has left.
it.each([
  ['service', requestFailed()],
  ['library on the phone', new SearchError('no_answer')],
])('asks for no more groups while the %s is silent, until the user does', async (_, silence) => {
  const loader = new PaintGroupLoader();
  const { asked, answer, seen } = startLoading(loader);
  for (const group of [whites, beiges, grays]) loader.request(group);
  await answer('whites', silence);
  expect(seen.states.get('grays')).toMatchObject({ error: true, loading: false });
  loader.request(grays);
  expect(asked).toEqual(['whites 0', 'beiges 0', 'grays 0']);
});

// The two old searches fill both places, so grays waits until one of them ends. That answer is not
// published, and the old states go on saying that whites loads.
it('drops answers for filters that have changed, whose searches still take their places', async () => {
  const loader = new PaintGroupLoader();
  const before = startLoading(loader);
  for (const group of [whites, beiges]) loader.request(group);
  const after = startLoading(loader);
  loader.request(grays);
  expect(after.asked).toEqual([]);
  await before.answer('whites', []);
  expect(after.asked).toEqual(['grays 0']);
  expect(before.seen.states.get('whites')).toMatchObject({ loading: true });
});
