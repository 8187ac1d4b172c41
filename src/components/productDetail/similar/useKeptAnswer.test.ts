/*
 * Runs useKeptAnswer with promises that the tests settle by hand, so answers can come late, out of
 * order or not at all. The tests share one cache at module level, which is emptied before each of
 * them. renderQuestion mounts the hook anew with the key 'a' and records the calls of ask, so the
 * length of asked tells whether an answer came from the cache.
 */
import { act, renderHook } from '@testing-library/react-native';
import { storeActions } from '@/app/state/storeActions';
import { keepAnswers, useKeptAnswer } from './useKeptAnswer';

const kept = keepAnswers<string>();
beforeEach(() => kept.clear());

/** Answers and failures come when the test wants them. */
async function renderQuestion() {
  const asked: { key: string; answer(text: string): void; fail(): void }[] = [];
  const view = await renderHook(
    ({ key }: { key: string }) =>
      useKeptAnswer({
        key,
        kept,
        unanswered: '…',
        ask: () =>
          new Promise((resolve, reject) => {
            asked.push({ key, answer: resolve, fail: () => reject(new Error('No network')) });
          }),
      }),
    { initialProps: { key: 'a' } },
  );
  return { asked, ...view };
}

it('shows the answer to the current question only, and keeps those to earlier ones', async () => {
  const { asked, result, rerender } = await renderQuestion();
  await rerender({ key: 'b' });
  // This answers key 'a' after the switch to 'b': it goes into the cache, but the screen keeps
  // waiting for 'b'.
  await act(async () => asked[0].answer('late'));
  expect(result.current).toMatchObject({ answer: '…', hasEnded: false });
  await act(async () => asked[1].answer('right'));
  expect(result.current).toMatchObject({ answer: 'right', hasEnded: true });
  await rerender({ key: 'a' });
  expect(result.current).toMatchObject({ answer: 'late', hasEnded: true });
  expect(asked).toHaveLength(2);
});

it('tells of a failure, and asks again when it is told to or the color is opened anew', async () => {
  const first = await renderQuestion();
  await act(async () => first.asked[0].fail());
  expect(first.result.current).toMatchObject({ answer: '…', hasEnded: true, failure: {} });
  await act(() => first.result.current.retry());
  expect(first.result.current.failure).toBeUndefined();
  expect(first.asked).toHaveLength(2);
  // A failure isn't cached, so a new mount with the same key has to ask.
  expect((await renderQuestion()).asked).toHaveLength(1);
});

it('asks again in another package', async () => {
  const first = await renderQuestion();
  await act(async () => first.asked[0].answer('old'));
  expect((await renderQuestion()).asked).toHaveLength(0);
  // The key is still 'a'; only the change of subscription empties the cache.
  await act(() => storeActions.setProductSubscription({ id: 7, package_id: 1, package_name: 'Paints' }));
  expect((await renderQuestion()).asked).toHaveLength(1);
});
