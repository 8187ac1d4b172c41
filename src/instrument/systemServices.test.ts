/*
 * Runs the system service checks against a simulated phone whose permissions, Bluetooth and
 * location are set through the bench. Each test starts its own instrument layer, so the retry
 * counter and the set of permissions already asked for begin fresh. The outcome is read from three
 * places: the returned boolean, the calls in the bench log and the open dialogs.
 */
import { pass, startInstrumentLayer } from './testing/startInstrumentLayer';

beforeEach(() => {
  jest.useFakeTimers();
});

/**
 * Timers are fake, so awaiting an answer that depends on one would hang. The work is already
 * running when it is passed in; a second of fake time lets it finish.
 */
const settle = async <Answer>(answer: Promise<Answer>) => {
  await pass(1000);
  return answer;
};

it.each([
  ['33', ['BLUETOOTH_CONNECT', 'BLUETOOTH_SCAN'], 'Bluetooth Not Authorized'],
  [
    '29',
    ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'WRITE_EXTERNAL_STORAGE'],
    'Location Services Permission',
  ],
  ['22', [], undefined],
])('Android %s is asked for its permissions until one is refused', async (osVersion, names, title) => {
  const { systemServices, bench, calls, dialog } = startInstrumentLayer({ osVersion });
  expect(await systemServices.requestBluetoothPermissions()).toBe(true);
  // Compares the order as well as the names, since the permissions are requested one by one.
  expect((await calls('request')).map(({ data }) => data)).toEqual(
    names.map((name) => `android.permission.${name}`),
  );
  // With nothing to ask for, there is nothing to refuse in the second half.
  if (names.length === 0) return;
  // Drops the requests of the granted round, so that the count below covers the refused one alone.
  await bench.clearLog();
  await bench.phone({ permissions: { [`android.permission.${names[0]}`]: false } });
  expect(await settle(systemServices.inspectSystemServices())).toBe(false);
  // The first name is refused and is not optional, so the loop returns before it asks for the
  // next.
  expect(await calls('request')).toHaveLength(1);
  // The app starts without a word; who wants to connect hears why it can't.
  expect(dialog()).toBeUndefined();
  expect(await systemServices.requestBluetoothPermissions({ explains: true })).toBe(false);
  expect(dialog()?.title).toBe(title);
});

it('connects also those who refuse storage, and asks them once', async () => {
  const { systemServices, bench, calls, dialog } = startInstrumentLayer({ osVersion: '30' });
  await bench.phone({ permissions: { 'android.permission.WRITE_EXTERNAL_STORAGE': false } });
  expect(await systemServices.requestBluetoothPermissions({ explains: true })).toBe(true);
  // Inspecting goes through the permissions a second time. Storage is optional and remembered from
  // the first round, so it is skipped and the count below stays at one.
  expect(await settle(systemServices.inspectSystemServices())).toBe(true);
  const storage = (await calls('request')).filter(({ data }) => String(data).endsWith('STORAGE'));
  expect(storage).toHaveLength(1);
  expect(dialog()).toBeUndefined();
});

it.each([
  ["the maker's module", 2, { addListener: () => ({ remove() {} }) }],
  ['a simulated instrument', 0, undefined],
])('without a workbench, %s needs %i permissions of the phone', async (_, count, module) => {
  // The mocks must be in place before the layer starts, because that is when its modules are
  // loaded. doMock is not hoisted, so the order written here is the order that counts.
  jest.doMock('@/platform/bench/hasWorkbench', () => ({ hasWorkbench: false }));
  jest.doMock('@/platform/nativeModules/hostModule', () => ({ hostModule: () => module }));
  const { systemServices, calls } = startInstrumentLayer({ osVersion: '34' });
  jest.dontMock('@/platform/bench/hasWorkbench').dontMock('@/platform/nativeModules/hostModule');
  expect(await systemServices.requestBluetoothPermissions()).toBe(true);
  expect(await calls('request')).toHaveLength(count);
});

it('tries three times to switch Bluetooth on, and three times again the next time', async () => {
  const { systemServices, bench, calls } = startInstrumentLayer();
  await bench.phone({ bluetooth: 'refused' });
  // One attempt and two retries make 3 calls. Giving up sets the counter back to 0, so the next
  // inspection makes 3 more; the log isn't cleared between, hence 6.
  for (const times of [3, 6]) {
    expect(await settle(systemServices.inspectSystemServices())).toBe(false);
    expect(await calls('enableBluetooth')).toHaveLength(times);
  }
});

it('asks earlier Android versions for their location', async () => {
  const { systemServices, bench, openDialogs } = startInstrumentLayer({ osVersion: '29' });
  await bench.phone({ location: false });
  const answer = systemServices.ensureLocationServices();
  // Lets the pending promises run until the dialog is open. The answer itself can't be awaited
  // yet, as it settles only after a button is pressed.
  await pass(0);
  const [dialog] = openDialogs.snapshot();
  await bench.phone({ location: true });
  dialog.press(dialog.buttons[0]);
  expect(await settle(answer)).toBe(true);
});

it.each([
  [1, true, undefined],
  [2, true, undefined],
  [3, false, 'Bluetooth Not Authorized'],
  [4, false, 'Bluetooth Disabled'],
])('ios with the Bluetooth state %s', async (bluetooth, isReady, title) => {
  const { systemServices, bench, openDialogs } = startInstrumentLayer({ os: 'ios' });
  await bench.phone({ bluetooth });
  expect(await settle(systemServices.inspectSystemServices())).toBe(isReady);
  expect(openDialogs.snapshot()[0]?.title).toBe(title);
});
