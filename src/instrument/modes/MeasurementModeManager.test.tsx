/*
 * Tests the measurement mode and the target batch against the app's own store, with models, scans
 * and products as input. The app is joined once for all tests, so a test first sets the mode that
 * it starts from. Many cases compare three things that can differ: the mode shown, the user's mode
 * in the store and the mode in storage.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { TargetBatchProvider } from '@/app/hooks/TargetBatchProvider';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { storeMeasurementMode } from '@/app/state/storeReadouts';
import { joinApp } from '@/app/testing/joinApp';
import { _registerToastListener } from '@/app/toast/Toast';
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { keyValue } from '@/platform/keyValue';
import { newInstrument } from '@/platform/simulator/Instrument';
import { scanColor } from '@/platform/simulator/scan';
import { MeasurementModeManager } from './MeasurementModeManager';
import { brantix3ModesFromDetectedBatches, sortMeasurementModesByPreference } from './measurementModes';
import { reduxTargetBatch } from './reduxTargetBatch';

const { SCI, SCE, M0, M1, M2, M3, KM_2 } = MeasurementMode;

const AppProviders = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <TargetBatchProvider>{children}</TargetBatchProvider>
  </Provider>
);

/**
 * Only the ready flag is set, and the model serves as a yes or no. Which instrument it is must
 * come from setLastConnectedDevice.
 */
const connect = (model?: string) =>
  store.dispatch({
    type: 'SET_CONNECTION_STATE',
    connectionState: { ...store.getState().device.connectionState, isConnectedAndReady: model !== undefined },
  });

beforeAll(() => joinApp());

it('sorts modes by preference, and takes a Brantix 3 without known batches for an early one', () => {
  // KM_2 is dropped and the repeated SCI is merged, so four entries become two.
  expect(sortMeasurementModesByPreference([M2, KM_2, SCI, SCI])).toEqual([SCI, M2]);
  expect(brantix3ModesFromDetectedBatches(['cz2-2', 'bx1-1', '95'])).toEqual([SCE, M2]);
  // Batch 95 alone doesn't count as a detected batch, so all five early modes come back. Beside
  // other batches, as in the line before, it adds nothing.
  expect(brantix3ModesFromDetectedBatches(['95'])).toEqual([SCI, M2, M0, M1, M3]);
});

it('evaluates colours everywhere in the batch of a first-generation reading, until another instrument measures', async () => {
  const { result } = await renderHook(useTargetBatch, { wrapper: AppProviders });
  // The hook and the readout outside React must agree at each step.
  const expectBatch = (batch: string) => expect([result.current, reduxTargetBatch()]).toEqual([batch, batch]);
  const labs = [{ batch: '99' }, { batch: '' }, { batch: '95' }];
  const hold = (model: string) => act(() => storeActions.setLastConnectedDevice({ model } as never));
  await hold('4.0');
  await act(() => MeasurementModeManager.updateBatchesFromScan(labs, '4.0'));
  expectBatch('99');
  await act(() => void store.dispatch({ type: 'LOGOUT_RESET' }));
  // The stored batch is loaded again, but has no effect until a first-generation instrument is
  // held as the last one.
  await act(() => MeasurementModeManager.loadStoredScanBatches());
  expectBatch('bx1-2');
  await hold('4.0');
  expectBatch('99');
  await act(() => MeasurementModeManager.updateBatchesFromScan(labs, '16.0'));
  // The reading of the 16.0 removes the stored batches, so a later start can't bring 99 back.
  expect(await keyValue.get('last_scan_batches')).toBeNull();
  expectBatch('bx1-2');
});

it.each([
  ['a Color Zephor 3 keeps SCI', '16.2', SCI, SCI],
  ['a Color Zephor 3 can not measure M1', '16.2', M1, M2],
  ['a Brantix 1 measures SCE only', '11.0', SCI, SCE],
  ['a Color Zephor 2 measures M2 only', '16.0', SCI, M2],
])('follows the connected instrument: %s', async (_, model, before, after) => {
  const toasts: string[] = [];
  _registerToastListener((message) => toasts.push(message));
  await MeasurementModeManager.setMeasurementMode(before);
  await MeasurementModeManager.updateMeasurementModeForModel(model);
  expect(await MeasurementModeManager.MeasurementMode).toBe(after);
  // A toast appears only when the mode really changes, so the first row expects none.
  expect(toasts).toHaveLength(before === after ? 0 : 1);
});

const scanOf = (model: string) =>
  ColorReading.fromJSON(scanColor(newInstrument(model, 'sim')).record).asWrapper();
/**
 * One colour with one measurement for each batch given.
 */
const productIn = (...batches: string[]) =>
  Product.fromJSON({ colors: [{ mcs: batches.map((batch) => ({ batch })) }] }).asWrapper();

// The third row keeps M0 although the product has no M0 batch, since its M2 batch stands in. The
// scan in the first row gets no such substitute and falls back to M2. The last product has SCE and
// SCI, and SCI comes first by preference.
it.each([
  ['a scan in M2 only', scanOf('16.0'), M0, M2],
  ['a scan in all modes', scanOf('17.0'), M0, M0],
  ['a product that is compared in M2 instead', productIn('95', 'bx1-2', 'cz2-2'), M0, M0],
  ['a product without M2', productIn('bx1-1', 'bx1-2'), M0, SCI],
])('shows a colour in a mode that it supports, as long as it is there: %s', async (_, color, own, shown) => {
  await MeasurementModeManager.setMeasurementMode(own);
  storeActions.setCurrentCompareSample(color);
  MeasurementModeManager.ensureMeasurementModeForWrapper(color);
  expect(storeMeasurementMode()).toBe(shown);
  // Taking the sample away is enough to bring the own mode back; nothing has to restore it.
  storeActions.setCurrentCompareSample(undefined);
  expect(storeMeasurementMode()).toBe(own);
  expect(await MeasurementModeManager.MeasurementMode).toBe(own);
});

it('keeps its mode and says so when the connected instrument can not serve the package', async () => {
  await MeasurementModeManager.setMeasurementMode(M2);
  connect('16.0');
  storeActions.setLastConnectedDevice({ model: '16.0', deviceModel: 'color_zephor_2' } as never);
  // Batch bx1-1 asks for SCE, which the 16.0 can't measure. Once no instrument is ready, the same
  // call succeeds, because then no mode is ruled out.
  await MeasurementModeManager.ensureMeasurementModeForPackageBatch(['bx1-1']);
  expect(store.getState().device.deviceIncompatibleWithPackageBatch).toBe(true);
  expect(store.getState().colorNotation.measurementMode).toBe(M2);
  connect();
  await MeasurementModeManager.ensureMeasurementModeForPackageBatch(['bx1-1']);
  expect(store.getState().device.deviceIncompatibleWithPackageBatch).toBe(false);
  expect(store.getState().colorNotation.measurementMode).toBe(SCE);
});
