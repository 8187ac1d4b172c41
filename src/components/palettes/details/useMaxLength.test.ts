/*
 * Renders the hook with 5, 41 and then 35 characters against a usual limit of 30, expecting 30
 * first and 41 last.
 */
import { renderHook } from '@testing-library/react-native';
import { useMaxLength } from './useMaxLength';

it('lets a long text keep its length while it is corrected, and others get no longer than usual', async () => {
  const lengthFor = (text: string) => useMaxLength(text, 30);
  const { result, rerender } = await renderHook(lengthFor, { initialProps: 'short' });
  expect(result.current).toBe(30);
  await rerender('x'.repeat(41));
  await rerender('x'.repeat(35));
  expect(result.current).toBe(41);
});
