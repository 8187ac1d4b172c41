/*
 * Checks that a conversion which finishes late can't replace the values of a newer color.
 */
import { act, renderHook } from '@testing-library/react-native';
import { profileRegistry } from '@/color/cmyk/ProfileRegistry';
import type { Cmyk } from '@/color-science/cmykDistance';
import { useCmykValues } from './useCmykValues';

it('shows the values of the newest color only, and none while they are on their way', async () => {
  // Holds the resolver of each request in the order they were made, so the test decides which
  // conversion finishes first.
  const answers: ((cmyk: Cmyk) => void)[] = [];
  jest
    .spyOn(profileRegistry, 'labToCmyk')
    .mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const answer = (index: number, k: number) => act(async () => answers[index]({ c: 0, m: 0, y: 0, k }));

  const { result, rerender } = await renderHook(
    ({ L }: { L: number }) => useCmykValues({ L, a: 0, b: 0 }, 'profile', 'Relative'),
    { initialProps: { L: 10 } },
  );
  await answer(0, 0.9);
  expect(result.current).toEqual([0, 0, 0, 0.9]);
  await rerender({ L: 20 });
  // The values for L 10 are still in state here, but they belong to another request and are held
  // back.
  expect(result.current).toBeUndefined();
  await rerender({ L: 30 });
  await answer(2, 0.7);
  // The answer for L 20 arrives after that for L 30. Its effect has been cleaned up by then, so
  // 0.8 is dropped.
  await answer(1, 0.8);
  expect(result.current).toEqual([0, 0, 0, 0.7]);
});
