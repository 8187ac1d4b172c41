/*
 * Takes one list with pages of two through a double call, a failure, a retry and a new round, and
 * checks which skips were asked for. The test keeps the results in a variable and renders again
 * after each change, as the hook reads them from its arguments.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Product } from '@/color/Product';
import { SearchRounds } from '../SearchRounds';
import { useNextPage } from './useNextPage';

const found = (uuid: string) => ({ productWithSelectedColor: Product.fromJSON({ uuid }).asWrapper() });

it('asks for each page once, again after a failure, and anew in the next search', async () => {
  const rounds = new SearchRounds();
  rounds.begin();
  const productSearch = { skip: 0, limit: 2 };
  const asked: number[] = [];
  let fails = false;
  let searchResults = ['a', 'b'];
  const fetchPage = async ({ skip }: { skip: number }) => {
    asked.push(skip);
    if (fails) throw new Error('No network');
    return [found(`${skip}`), found(`${skip}+`)];
  };
  const { result, rerender } = renderHook(() =>
    useNextPage(
      {
        searchResults,
        productSearch,
        rounds,
        setSearchResults: (ids) => {
          searchResults = ids;
        },
      },
      fetchPage,
    ),
  );
  const scrollToEnd = async () => {
    await act(() => result.current());
    rerender({});
  };

  // Both calls see the same list of two, so just the first moves skip from 0 to 2.
  const twice = act(async () => {
    await Promise.all([result.current(), result.current()]);
  });
  await twice;
  rerender({});
  expect(searchResults).toEqual(['a', 'b', '2', '2+']);
  fails = true;
  await scrollToEnd();
  fails = false;
  await scrollToEnd();
  // The failure puts skip back from 4 to 2, so the retry asks for 4 again.
  expect(asked).toEqual([2, 4, 4]);

  rounds.begin();
  productSearch.skip = 0;
  searchResults = ['c', 'd'];
  rerender({});
  await scrollToEnd();
  expect(asked).toEqual([2, 4, 4, 2]);
});
