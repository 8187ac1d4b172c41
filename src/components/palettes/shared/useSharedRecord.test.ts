/*
 * Checks that the hook, which here returns the bare answer, gives undefined between two links.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { useSharedRecord } from './useSharedRecord';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({}) }));

it('shows nothing of the last link while another one loads', async () => {
  const fetch = async (id: string) => `folder ${id}`;
  const { result, rerender } = renderHook(({ id }: { id: string }) => useSharedRecord(id, fetch), {
    initialProps: { id: 'one' },
  });
  await waitFor(() => expect(result.current).toBe('folder one'));
  rerender({ id: 'two' });
  // Read straight after the new id is rendered, before the second promise has had a chance to
  // settle.
  expect(result.current).toBeUndefined();
  await waitFor(() => expect(result.current).toBe('folder two'));
});
