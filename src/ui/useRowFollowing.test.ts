/*
 * Checks that the active tab's place is summed from the widths of the tabs before it, also after a
 * tab is inserted.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useRowFollowing } from './useRowFollowing';

it('finds the chosen tab behind a new one, of which alone a browser tells', async () => {
  const row = { keys: ['Summary', 'History'], activeKey: 'History', start: 18, gap: 8 };
  const { result, rerender } = await renderHook(useRowFollowing, { initialProps: row });
  const layOut = (key: string, width: number) =>
    act(() => result.current.onItemLayout(key)({ nativeEvent: { layout: { width } } } as LayoutChangeEvent));
  // 18 + 100 + 8 = 126.
  await layOut('Summary', 100);
  await layOut('History', 80);
  expect(result.current.place).toEqual({ x: 126, width: 80 });
  await rerender({ ...row, keys: ['Summary', 'Trends', 'History'] });
  // 'History' keeps its width of 80 without a new event; 126 + 60 + 8 = 194.
  await layOut('Trends', 60);
  expect(result.current.place).toEqual({ x: 194, width: 80 });
});
