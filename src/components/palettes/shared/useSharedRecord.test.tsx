/*
 * Tests the hook in the form that returns an answer with a placeholder. The first test changes the
 * id while the second answer is held back. The others render Page with a mocked fetch and check
 * which failures offer a retry and which end in an alert.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { AlertManager } from '@/app/alerts/AlertManager';
import { initTranslations } from '@/i18n/translate';
import { dialogs } from '@/platform/dialogs';
import { Text } from '@/ui/text/Text';
import { useSharedRecord } from './useSharedRecord';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({}) }));
jest.mock('@/components/productViews/useLibraryOffer', () => ({ useLibraryOffer: () => () => {} }));

beforeAll(initTranslations);

it('shows nothing of the last link while another one loads', async () => {
  // The test itself decides when the second answer comes, so the state in between can be checked
  // without a race.
  const { promise: second, resolve: answer } = Promise.withResolvers<string>();
  const fetch = async (id: string) => (id === 'one' ? 'folder one' : second);
  const { result, rerender } = await renderHook(({ id }: { id: string }) => useSharedRecord(id, fetch), {
    initialProps: { id: 'one' },
  });
  await waitFor(() => expect(result.current.answer).toBe('folder one'));
  await rerender({ id: 'two' });
  expect(result.current.answer).toBeUndefined();
  await act(() => answer('folder two'));
  expect(result.current.answer).toBe('folder two');
});

const alert = jest.spyOn(dialogs, 'alert').mockImplementation(() => {});
const fetch = jest.fn<Promise<string>, []>();
/**
 * Waits 10 ms of real time inside act, so that settled promises and the renders they cause are
 * done before the next check.
 */
const settled = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 10)));

function Page() {
  const { answer, placeholder } = useSharedRecord('one', fetch);
  return answer ? <Text>{answer}</Text> : placeholder;
}

/**
 * Puts the RequestFailure into the cause, which is where the hook looks for it.
 */
const refused = (status: number) => new Error('refused', { cause: new RequestFailure(status) });

it.each([
  ['no answer comes', new TypeError('Network request failed')],
  ['the service has a fault', refused(503)],
  ['the service is asked too often', refused(429)],
])('offers another try when %s', async (_, failure) => {
  // The first call fails and the second succeeds, so 'Wall' can appear only if Retry really
  // fetches again.
  fetch.mockRejectedValueOnce(failure).mockResolvedValueOnce('Wall');
  await render(<Page />);
  await settled();
  await fireEvent.press(screen.getByText('Retry'));
  await settled();
  expect(screen.getByText('Wall')).toBeOnTheScreen();
  expect(alert).not.toHaveBeenCalled();
});

it('says so when there is nothing behind the link, once an open alert is closed', async () => {
  fetch.mockRejectedValueOnce(refused(404));
  AlertManager.showAlert('No connection');
  await render(<Page />);
  await settled();
  // Presses the first button of the first alert, which is the third argument of dialogs.alert. The
  // 'Not Found' alert waits its turn behind it.
  alert.mock.calls[0]?.[2]?.[0]?.onPress?.();
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['No connection', 'Not Found']);
});
