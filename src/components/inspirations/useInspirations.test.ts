/*
 * Checks the paging of `useInspirations` with the search itself mocked, so each test decides what
 * a page holds and when it arrives. The shown pictures are compared as one string of their uuids.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Product } from '@/color/Product';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { resultsOf } from '@/search/SearchOutcome';
import { findInspirations, type Inspiration } from './findInspirations';
import { useInspirations } from './useInspirations';

// Jest lifts this call above the imports, so the hook under test gets the mock as well.
jest.mock('./findInspirations', () => ({ findInspirations: jest.fn() }));

const pictures = (...uuids: string[]) => uuids.map((uuid) => Product.fromJSON({ uuid }).asWrapper());

it('reads page by page, and begins anew for another color', async () => {
  provideTestEnvironment();
  const search = jest.mocked(findInspirations);
  search.mockResolvedValueOnce(pictures('a', 'b')).mockResolvedValueOnce(pictures('c'));
  const { result, rerender } = await renderHook(useInspirations, {
    initialProps: { wrapper: labScan({ L: 60, a: 30, b: 40 }), filters: [], limit: 2 },
  });
  // Gives undefined while there are no results, which differs from the empty string of an empty
  // page.
  const shown = () =>
    resultsOf(result.current.outcome)
      ?.map(({ product }) => product.uuid)
      .join('');
  await waitFor(() => expect(shown()).toBe('ab'));
  await act(() => result.current.loadMore());
  expect(shown()).toBe('abc');
  // The second page held 1 picture where 2 were asked for, so the end is reached and this call
  // must not search again: the skips remain 0 and 2.
  await act(() => result.current.loadMore());
  expect(search.mock.calls.map(([{ skip }]) => skip)).toEqual([0, 2]);

  // An answer held back by hand makes the time between two colors visible: the old pictures must
  // be gone before the new ones arrive.
  const { promise, resolve: answer } = Promise.withResolvers<Inspiration[]>();
  search.mockReturnValueOnce(promise);
  await rerender({ wrapper: labScan({ L: 20, a: 0, b: 0 }), filters: [], limit: 2 });
  expect(shown()).toBeUndefined();
  await act(() => answer(pictures('d')));
  expect(shown()).toBe('d');
});

it('reads on for a new color while a page of the last one is still on its way', async () => {
  provideTestEnvironment();
  const search = jest.mocked(findInspirations);
  // The second answer never settles. It is the first color's next page, still pending when the
  // color changes.
  search
    .mockResolvedValueOnce(pictures('a', 'b'))
    .mockReturnValueOnce(new Promise(() => {}))
    .mockResolvedValueOnce(pictures('c', 'd'))
    .mockResolvedValueOnce(pictures('e'));
  const { result, rerender } = await renderHook(useInspirations, {
    initialProps: { wrapper: labScan({ L: 60, a: 30, b: 40 }), filters: [], limit: 2 },
  });
  const shown = () =>
    resultsOf(result.current.outcome)
      ?.map(({ product }) => product.uuid)
      .join('');
  await waitFor(() => expect(shown()).toBe('ab'));
  // Not awaited, since this page never comes.
  void result.current.loadMore();
  await rerender({ wrapper: labScan({ L: 20, a: 0, b: 0 }), filters: [], limit: 2 });
  await waitFor(() => expect(shown()).toBe('cd'));
  // If the pending page still blocked further loading, this call would do nothing and 'e' would
  // never be shown.
  await act(() => result.current.loadMore());
  expect(shown()).toBe('cde');
});
