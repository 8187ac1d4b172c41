/*
 * Checks that a measured size survives a later layout event that reports no size.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useComponentSize } from './useComponentSize';

it('keeps the size of a page that another one covers', async () => {
  const { result } = await renderHook(useComponentSize);
  const layOut = (width: number, height: number) =>
    act(() => result.current[1]({ nativeEvent: { layout: { width, height } } } as LayoutChangeEvent));
  // A height of 0 still counts, as one side suffices; only 0 by 0 is ignored.
  await layOut(300, 0);
  await layOut(0, 0);
  expect(result.current[0]).toEqual({ width: 300, height: 0 });
});
