/*
 * Checks which alerts open, wait or are dropped by reading the titles of the open dialogs. Fake
 * timers move the clock, so the minute for which an open alert blocks others passes at once. The
 * tests share one AlertManager, so what one leaves open would block the next.
 */
import { initTranslations } from '@/i18n/translate';
import { dialogs } from '@/platform/dialogs';
import { openDialogs } from '@/platform/dialogs/openDialogs';
import { AlertManager } from './AlertManager';
import { Alerts } from './Alerts';

const titles = () => openDialogs.snapshot().map(({ title }) => title);
/**
 * Presses the last button of the newest dialog, so the order of the buttons matters: for a
 * replaced session this is OK, not the support button.
 */
const close = () => {
  const [dialog] = openDialogs.snapshot().slice(-1);
  dialog.press(dialog.buttons[dialog.buttons.length - 1]);
};

beforeAll(initTranslations);
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // Closing one alert can bring up another that waited, hence the loop.
  while (titles().length > 0) close();
});

it('drops an alert while another one is open, but not for ever', () => {
  AlertManager.showAlert('first');
  // One millisecond of blocking is left, so 'second' is dropped and does not turn up later.
  jest.advanceTimersByTime(59_999);
  AlertManager.showAlert('second');
  expect(titles()).toEqual(['first']);
  jest.advanceTimersByTime(1);
  AlertManager.showAlert('third');
  expect(titles()).toEqual(['first', 'third']);
});

it.each([
  ['a button', () => close()],
  ['a tap outside', () => openDialogs.snapshot()[0].dismiss()],
])('lets the handler of %s show the next alert', (_, end) => {
  const onPress = () => AlertManager.showAlert('next');
  AlertManager.showAlert('first', '', [{ text: 'Go', onPress }], { onDismiss: onPress });
  end();
  expect(titles()).toEqual(['next']);
});

it.each([
  ['as soon as the open alert closes', () => close()],
  ['when the open alert stops blocking', () => jest.advanceTimersByTime(60_000)],
])('tells of a replaced session %s', (_, free) => {
  const onDone = jest.fn();
  AlertManager.showAlert('first');
  Alerts.InvalidSession.show(onDone, 'session_replaced');
  expect(titles()).toEqual(['first']);
  free();
  // After the timeout 'first' is still open beneath, so the list may hold both titles.
  expect(titles()).toContain('Signed out on this device');
  close();
  expect(onDone).toHaveBeenCalledWith();
});

it('leads to the login also when android closes the alert of a replaced session for another one', () => {
  const alert = jest.spyOn(dialogs, 'alert');
  const onDone = jest.fn();
  Alerts.InvalidSession.show(onDone, 'session_replaced');
  // The options are the fourth argument of dialogs.alert; calling onDismiss directly imitates the
  // closing by Android.
  alert.mock.lastCall?.[3]?.onDismiss?.();
  expect(onDone).toHaveBeenCalledWith();
});

it('goes on at once when a session just ended', () => {
  const onDone = jest.fn();
  Alerts.InvalidSession.show(onDone);
  expect(onDone).toHaveBeenCalledWith();
  expect(titles()).toEqual([]);
});

it('keeps a question open until it is answered, unless no answer means something too', () => {
  const tapOutside = () => openDialogs.snapshot()[0].dismiss();
  Alerts.InvalidSession.show(() => {}, 'session_replaced');
  tapOutside();
  expect(titles()).toEqual(['Signed out on this device']);
  close();
  // This dialog sets no cancelable option, unlike the one before, so a tap outside may close it.
  Alerts.UnsavedChangesDialog.show(jest.fn(), jest.fn());
  tapOutside();
  expect(titles()).toEqual([]);
});

it('shows a failed connection even over another alert', () => {
  AlertManager.showAlert('first');
  Alerts.BluetoothConnectionError.show();
  expect(titles()).toHaveLength(2);
});
