/*
 * Tests the hook that keeps a comparison once both sides are set, here by store actions and not by
 * takeReading. A change in the store reaches the hook through CompareProvider, its effect calls
 * keepComparison, and the database shows what was written. The hook is used twice at once, as the
 * store has to prevent a second record of the same pair.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { CompareProvider } from './CompareProvider';
import { useStoreInspectionEffect } from './useStoreInspectionEffect';

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <CompareProvider>{children}</CompareProvider>
  </Provider>
);

/**
 * Gray colors that differ in L alone; another batch makes a pair that can't be compared.
 */
const scan = (L: number, batch = '95') => labScan({ L, a: 0, b: 0 }, [batch], { serial: 'CZ3-0001' });

/** The tab and the page above all others can be open at the same time. */
const openTwoPages = () =>
  renderHook(() => [useStoreInspectionEffect(), useStoreInspectionEffect()], { wrapper }).unmount;

const kept = async () =>
  (await DataStore.inspectionStore.getAll()).map(({ uuid, deltaE }) => ({ uuid, deltaE }));

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
});

beforeEach(async () => {
  await DataStore.startAndInit(expect.getState().currentTestName ?? '');
  storeActions.clearCurrentCompare();
  // The store outlives each test, and the expected difference depends on this type.
  storeActions.setDeltaEType('de_76');
});

afterEach(() => DataStore.closeDB());

it('keeps each complete pair once, with the difference at that time', async () => {
  const close = openTwoPages();
  await act(async () => storeActions.setCurrentCompareStandard(scan(50)));
  // One side alone is no comparison yet.
  expect(await kept()).toEqual([]);
  await act(async () => storeActions.setCurrentCompareSample(scan(52.5)));
  await act(async () => storeActions.setDeltaEType('de_2000'));
  const { currentInspection } = store.getState().compare;
  // One record is expected although two effects see the pair: the first call of keepComparison
  // sets the inspection in the store, and the second finds it there and returns. The difference is
  // 52.5 - 50 = 2.5, in the type that was set when the pair became complete.
  expect(await kept()).toEqual([{ uuid: currentInspection?.uuid, deltaE: { type: 'de_76', result: 2.5 } }]);

  await act(async () => {
    // The plain setter for a side is used here, so the old inspection is removed by hand; while it
    // is set, keepComparison returns early and the new pair would not be stored.
    storeActions.setCurrentCompareInspection(undefined);
    storeActions.setCurrentCompareSample(scan(51));
  });
  expect(await kept()).toHaveLength(2);
  close();
});

it('keeps no pair without a common batch', async () => {
  const close = openTwoPages();
  await act(async () => {
    storeActions.setCurrentCompareStandard(scan(50));
    storeActions.setCurrentCompareSample(scan(52, '99'));
  });
  // keepComparison stops at the invalid batches, before it makes an inspection or writes anything.
  expect(await kept()).toEqual([]);
  close();
});

it('writes a comparison once more when that fails, and reports it', async () => {
  const report = jest.spyOn(appTracker, 'captureException').mockImplementation(() => {});
  // Rejects one insert only, so that the second try can store the record under the same uuid.
  jest.spyOn(DataStore.inspectionStore, 'insert').mockRejectedValueOnce(new Error('disk full'));
  const close = openTwoPages();
  await act(async () => {
    storeActions.setCurrentCompareStandard(scan(50));
    storeActions.setCurrentCompareSample(scan(52));
  });
  expect(await kept()).toMatchObject([{ uuid: store.getState().compare.currentInspection?.uuid }]);
  expect(report).toHaveBeenCalledTimes(1);
  close();
});
