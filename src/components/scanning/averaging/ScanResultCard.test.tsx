import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { initTranslations } from '@/i18n/translate';
import { computeAgreement } from '@/instrument/averaging/computeAgreement';
import { ScanResultCard } from './ScanResultCard';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

beforeAll(() => {
  initTranslations();
  jest.useFakeTimers();
});
afterAll(() => jest.useRealTimers());

function show() {
  const onDismiss = jest.fn();
  const verdict = computeAgreement({ colorDeltas: [0.234, 1.5], glossValues: [12.4, 13.6] });
  render(
    <ScanResultCard verdict={verdict} averagedColor="#336699" averagedCount={2} onDismiss={onDismiss} />,
  );
  return onDismiss;
}
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('leaves by itself', () => {
  const onDismiss = show();
  pass(7000);
  expect(onDismiss).not.toHaveBeenCalled();
  pass(240);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

it('stays once it has been touched, and shows each scan on request', () => {
  const onDismiss = show();
  pass(6900);
  fireEvent.press(screen.getByText('Details ›'));
  pass(60_000);
  expect(onDismiss).not.toHaveBeenCalled();
  for (const text of ['0.23–1.50 ΔE₀₀', '12–14 ΔGU', '11', '13', '15']) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  fireEvent.press(screen.getByLabelText('Dismiss'));
  pass(240);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
