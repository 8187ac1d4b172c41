/*
 * Connects simulated instruments and checks what that leaves in the settings and in the device
 * state: the measurement mode, the fit with the package's batch and the batch in which colours are
 * evaluated.
 */
import { peripheral, startInstrumentLayer } from '../testing/startInstrumentLayer';
import { deduceTargetBatch } from './deduceTargetBatch';

beforeEach(() => {
  jest.useFakeTimers();
});

it.each([
  ['quillet', ['Measurement mode updated to SCI']],
  ['pelmont', []],
])('follows the batches that a Brantix 3 measures in, in the edition %s', async (edition, toasts) => {
  const { bench, connect, keyValue, _registerToastListener, store } = startInstrumentLayer({ edition });
  const shown: string[] = [];
  _registerToastListener((message) => shown.push(message));
  // The stored M2 belongs to neither batch that the instrument will report. They stand for SCI and
  // M0, and SCI ranks first, so it has to replace M2. Both editions switch, but only one shows a
  // toast.
  await keyValue.set('measurement_mode', '45/0 M2');
  await bench.set({ batch: 'cz2-0', batches: ['bx1-2', 'cz2-0'] }, 'sim-17.0');
  await connect(peripheral('17.0', 'brantix_3'));
  expect(store.getState().device.connectedDeviceSupportedBatches).toEqual(['bx1-2', 'cz2-0']);
  expect(await keyValue.get('measurement_mode')).toBe('SCI');
  expect(shown).toEqual(toasts);
});

it.each([
  ['color_zephor_3', '16.2', false],
  ['brantix', '11.0', true],
])('tells whether the package can use a %s, until that is gone', async (type, model, isIncompatible) => {
  const { bench, connect, CurrentUser, store } = startInstrumentLayer();
  // The package wants 'cz2-2', which is M2, so an instrument that measures in another mode has to
  // be flagged.
  jest.spyOn(CurrentUser, 'batchesFilterForColorReading', 'get').mockReturnValue(['cz2-2']);
  await connect(peripheral(model, type));
  const { deviceIncompatibleWithPackageBatch, lastConnectedDevice, hardwareMode } = store.getState().device;
  expect(deviceIncompatibleWithPackageBatch).toBe(isIncompatible);
  expect(lastConnectedDevice).toMatchObject({ model, deviceModel: type });
  expect(hardwareMode).toBe(isIncompatible ? 'brantix' : 'zephor');
  // The flag must not outlive the connection. Only the Brantix row proves the reset, as the other
  // one is false throughout.
  await bench.set({ awake: false });
  expect(store.getState().device.deviceIncompatibleWithPackageBatch).toBe(false);
});

it('follows the instrument on a full phone, too', async () => {
  const { bench, connect, store } = startInstrumentLayer({ edition: 'quillet' });
  // Saving the hardware mode can fail here, and the steps after it must still run.
  await bench.phone({ storageFull: true });
  await connect(peripheral('4.0', 'zephor'));
  // No mode maps to '95'. A scan record can supply it, but counts only once the last connected
  // device is known to the store.
  expect(deduceTargetBatch(store.getState())).toBe('95');
});
