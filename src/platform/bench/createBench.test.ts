/*
 * Drives one bench the way a person at the console would, and checks the outcome mostly through
 * the bench's own readers. All tests share that bench and the modules behind it, so the reset
 * after each test is what keeps connections, phone settings and ordered failures out of the next
 * one. The log is not part of that reset, which is why the test of it clears it first.
 */
import { keyValue } from '../keyValue';
import { nativeModules } from '../nativeModules';
import { createBench } from './createBench';

const bench = createBench();

/**
 * Ends only after the connect event has come, so the steps that follow can count on this
 * instrument being the one connected last.
 */
async function connect(serial: string) {
  await bench.speed(1000);
  // The listener stands before the call to connect, since an event sent during that call would
  // otherwise be missed and the wait never end.
  const connected = new Promise((settle) => {
    nativeModules.Colorimeter.addListener('didPeripheralConnect', settle);
  });
  await nativeModules.Colorimeter.connectTo(`peripheral-${serial}`, true);
  await connected;
}

afterEach(() => bench.reset());

test('without a serial it means the first instrument, then the one that was connected last', async () => {
  // Nothing has connected yet, so this falls to the first in the list, sim-4.0. The later calls
  // without a serial go to sim-17.0.
  await bench.set({ near: false });
  await connect('sim-17.0');
  await bench.set({ awake: false });
  await bench.surface('brown');
  const changed = (await bench.instruments()).filter(
    ({ near, surfaces }) => !near || surfaces[0] === 'brown',
  );
  expect(changed.map(({ serial }) => serial)).toEqual(['sim-4.0', 'sim-17.0']);
});

test('a second instrument of a model gets a serial of its own', async () => {
  // The serial sim-17.0 is already taken, hence the "-2".
  expect(await bench.add({ model: '17.0', rssi: -80 })).toBe('sim-17.0-2');
  expect((await bench.instruments()).at(-1)).toMatchObject({ serial: 'sim-17.0-2', rssi: -80 });
});

test('an ordered failure meets the next call only', async () => {
  // Without options a failure is ordered for one call, so the first answer uses it up and the
  // second is a normal one.
  await bench.fail('getDevicePolicyInfo', '1234');
  const ask = () => bench.call('DevicePolicy', 'getDevicePolicyInfo');
  expect(await ask()).toMatchObject({ error: { code: '1234' } });
  expect(await ask()).toMatchObject({ answer: { disallowBluetooth: false } });
});

test('the log joins calls and answers and keeps secrets out', async () => {
  await bench.clearLog();
  await bench.call('AppInfo', 'fetchLegacyToken', { session_token: 'abc' });
  const [call, answer] = await bench.log();
  expect(call).toMatchObject({ kind: 'call', data: [{ session_token: '(secret)' }] });
  expect(answer).toMatchObject({ kind: 'answer', id: call.id });
});

test('looks into the store and the databases of the app', async () => {
  await bench.setStore('wifi_sync_only', 'true');
  expect(await keyValue.get('wifi_sync_only')).toBe('true');
  expect(await bench.store()).toEqual({ wifi_sync_only: 'true' });
  expect(await bench.query('test.db', 'SELECT ? AS answer', [42])).toEqual([{ answer: 42 }]);
});

test('a reset breaks the link and forgets what was ordered', async () => {
  await connect('sim-11.0');
  await bench.fail('search', '9007');
  await bench.phone({ network: 'none' });
  await bench.reset();
  expect((await bench.instruments()).filter(({ connected }) => connected)).toEqual([]);
  expect(await bench.faults()).toEqual({});
  expect(await bench.phone()).toMatchObject({ network: 'auto' });
});
