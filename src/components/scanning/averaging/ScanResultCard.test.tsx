/*
 * Renders the result card with a real computed agreement and moves fake time forward to check when
 * it dismisses itself and when it stays.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { initTranslations } from '@/i18n/translate';
import { computeAgreement } from '@/instrument/averaging/computeAgreement';
import { ScanResultCard } from './ScanResultCard';

// The card reads the bottom inset, and no provider is rendered around it here.
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

beforeAll(() => {
  initTranslations();
  jest.useFakeTimers();
});
afterAll(() => jest.useRealTimers());

/**
 * The unrounded inputs are chosen so that the details show the rounding of both metrics.
 */
async function show() {
  const onDismiss = jest.fn();
  const verdict = computeAgreement({ colorDeltas: [0.234, 1.5], glossValues: [12.4, 13.6] });
  await render(
    <ScanResultCard verdict={verdict} averagedColor="#336699" averagedCount={2} onDismiss={onDismiss} />,
  );
  return onDismiss;
}
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// 7000 ms is the card's default wait. The callback comes after a further 240 ms, not at the end of
// the wait itself.
it('leaves by itself', async () => {
  const onDismiss = await show();
  await pass(7000);
  expect(onDismiss).not.toHaveBeenCalled();
  await pass(240);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

// The press comes 100 ms before the card would leave, and a minute later it must still be there.
it('stays once it has been touched, and shows each scan on request', async () => {
  const onDismiss = await show();
  await pass(6900);
  await fireEvent.press(screen.getByText('Details ›'));
  await pass(60_000);
  expect(onDismiss).not.toHaveBeenCalled();
  // Gloss from 12.4 to 13.6 is rounded to 12–14 in the range text, while its scale runs from 11 to
  // 15 with 13 in the middle.
  for (const text of ['0.23–1.50 ΔE₀₀', '12–14 ΔGU', '11', '13', '15']) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  // The close button exists only on a pinned card, so finding it also shows that the press pinned
  // the card.
  await fireEvent.press(screen.getByLabelText('Dismiss'));
  await pass(240);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
