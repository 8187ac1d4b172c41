/*
 * Checks that a call during a pending load starts no second one, and that a failed load leaves the
 * handler ready for the next call.
 */
import { renderHook } from '@testing-library/react-native';
import { useLoadMoreOnEndReached } from './useLoadMoreOnEndReached';

it('loads one page at a time, and again after a failure', async () => {
  let failPage = (_: Error) => {};
  const loadMore = jest.fn(
    () =>
      new Promise((_, reject) => {
        // Kept outside, so that the test decides when the load fails.
        failPage = reject;
      }),
  );
  const { result } = await renderHook(() => useLoadMoreOnEndReached(loadMore));

  const first = result.current();
  // Resolves although the first load is still pending, as the handler returns early.
  await result.current();
  expect(loadMore).toHaveBeenCalledTimes(1);

  failPage(new Error('offline'));
  await first;
  void result.current();
  expect(loadMore).toHaveBeenCalledTimes(2);
});
