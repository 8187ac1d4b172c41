/*
 * Plays toasts through the real host, reducer and bar on a fake clock, from Toast.show to the text
 * on the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Toast } from './Toast';
import { ToastHost } from './ToastHost';

const insets = { top: 40, left: 0, right: 0, bottom: 20 };

beforeEach(() => jest.useFakeTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('shows one message after the other, each for its time', async () => {
  await render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <ToastHost />
    </SafeAreaProvider>,
  );
  await act(() => Toast.show('Saved'));
  await pass(2000);
  await act(() => Toast.show('Saved'));
  // 2700 ms since the first message, just short of its 2800.
  await pass(700);
  expect(screen.getByText('Saved')).toBeTruthy();
  await act(() => Toast.show('Updated', { position: 'bottom' }));
  // The new message makes the old one leave at once; 300 ms cover its 220 ms fade.
  await pass(300);
  expect(screen.queryByText('Saved')).toBeNull();
  await fireEvent.press(screen.getByText('Updated'));
  await pass(300);
  expect(screen.queryByText('Updated')).toBeNull();
});
