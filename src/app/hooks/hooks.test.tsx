/*
 * Checks the hooks that do more than read one field: the account proxy, the comparison of sync
 * dates, the merged instrument info, the target batch and the colour of a product. Each hook is
 * rendered below the real store, with further providers where it needs them. The store is not
 * reset between tests, so values set by one are still there for the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { updateStoreUser } from '@/account/storeProjection';
import { ColorReading } from '@/color/ColorReading';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { Lab } from '@/color-science/Lab';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { themeProvider } from '@/theme/themeManager';
import { store } from '../state/store';
import { storeActions } from '../state/storeActions';
import { joinApp } from '../testing/joinApp';
import { SearchResultProvider } from './SearchResultProvider';
import { useAppDataSyncDate } from './storeHooks';
import { TargetBatchProvider } from './TargetBatchProvider';
import { useConnectedDeviceInfo } from './useConnectedDeviceInfo';
import { useCurrentUser } from './useCurrentUser';
import { useProductColor } from './useProductColor';
import { useTargetBatch } from './useTargetBatch';

const StoreProvider = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/**
 * The store has to be outermost, because TargetBatchProvider reads from it.
 */
const AppProviders = ({ children }: PropsWithChildren) => (
  <StoreProvider>
    <TargetBatchProvider>{children}</TargetBatchProvider>
  </StoreProvider>
);

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
});

it('gives the account a new face at each change, through which it can be changed', async () => {
  const { result } = await renderHook(useCurrentUser, { wrapper: StoreProvider });
  const before = result.current;
  await act(() => {
    // The same account object is changed in place, so the store has to be told before a view can
    // notice.
    CurrentUser.user = { email: 'a@example.com' };
    updateStoreUser(CurrentUser);
  });
  // Identity is what counts here: the account object is still the same one, and only a new proxy
  // around it makes the two differ.
  expect(result.current).not.toBe(before);
  expect(result.current.email).toBe('a@example.com');
  // The proxy has no handlers of its own, so a write to it lands on the account itself.
  result.current.hasCompletedGettingStarted = true;
  expect(CurrentUser.hasCompletedGettingStarted).toBe(true);
});

it('draws nothing again for a sync date of the same instant', async () => {
  storeActions.setAppDataSynced(new Date(5));
  const render = jest.fn(useAppDataSyncDate);
  await renderHook(render, { wrapper: StoreProvider });
  // A second Date object with the same 5 ms. Compared by identity it would count as a change and
  // draw again; compared by getTime it does not. The 6 ms below is a real change and brings the
  // second render.
  await act(() => storeActions.setAppDataSynced(new Date(5)));
  expect(render).toHaveBeenCalledTimes(1);
  await act(() => storeActions.setAppDataSynced(new Date(6)));
  expect(render).toHaveBeenCalledTimes(2);
});

it('tells the model of the connected instrument, else what is known of the last one', async () => {
  const { result } = await renderHook(useConnectedDeviceInfo, { wrapper: StoreProvider });
  expect(result.current).toBeNull();
  const last = { peripheral_id: 'p', serial: '1', deviceModel: 'brantix_3' };
  await act(() => storeActions.setLastConnectedDevice(last));
  // With nothing connected the serial comes from the last device. Its deviceModel says brantix_3,
  // yet isBrantix3 stays false until such an instrument is connected.
  expect(result.current).toMatchObject({ serial: '1', isBrantix3: false });
  await act(() =>
    storeActions.setConnectedDeviceInfo({
      batch: '',
      model: { version: '17.0', name: 'brantix_3' },
      serial: '2',
      battery_volts: 4,
      battery_percent: 90,
      firmware_short: '1',
      firmware_long: '1 (default)',
      scan_count: 3,
      scans_until_next_calibration: 7,
    }),
  );
  // The connected instrument wins over the last one, so serial 2 replaces 1. Here deviceModel is
  // the model's version, 17.0, while isBrantix3 goes with its name.
  expect(result.current).toMatchObject({ serial: '2', deviceModel: '17.0', isBrantix3: true });
});

it('evaluates colours in the batch of the measurement mode, and only below its provider', async () => {
  const { result } = await renderHook(useTargetBatch, { wrapper: AppProviders });
  expect(result.current).toBe('bx1-2');
  // The batch is derived from the mode in the store, so switching to M2 alone moves it from bx1-2
  // to cz2-2.
  await act(() => storeActions.setMeasurementMode(MeasurementMode.M2));
  expect(result.current).toBe('cz2-2');

  // React logs an error thrown while rendering, and the next line provokes one on purpose.
  jest.spyOn(console, 'error').mockImplementation();
  await expect(renderHook(useTargetBatch)).rejects.toThrow('must be used within a TargetBatchProvider');
});

it('shows a colour as the search has matched it', async () => {
  const reading = new ColorReading(colorZephor3Scan);
  const matching_lab = new Lab({ L: 50, a: 0, b: 0 });
  const inSearchResult = ({ children }: PropsWithChildren) => (
    <AppProviders>
      <SearchResultProvider searchResult={{ matching_lab }}>{children}</SearchResultProvider>
    </AppProviders>
  );
  const { result: alone } = await renderHook(() => useProductColor(reading), { wrapper: AppProviders });
  const { result: matched } = await renderHook(() => useProductColor(reading), { wrapper: inSearchResult });
  const { result: none } = await renderHook(() => useProductColor(), { wrapper: AppProviders });
  // Outside a search result, lab and hex describe the same colour.
  expect(alone.current.lab?.hex()).toBe(alone.current.hex);
  const inItsLight = reading.hex('D50', 'TWO_DEGREE', { batch: 'bx1-2' });
  // Within a search result, lab is the very object that the search compared, while hex is still
  // that of the reading, in batch bx1-2 under D50 and the two degree observer.
  expect(matched.current).toMatchObject({ hex: inItsLight, lab: matching_lab });
  // Without a colour there is no lab, and hex falls back to the card background.
  expect(none.current).toMatchObject({ hex: themeProvider.colors.card.background, lab: undefined });
});
