/*
 * Tests that scans taken with takeReading end up in the inspection store, with no hook or
 * component rendered. Each scan goes through the real store and keepComparison into the database,
 * which is read back through the inspection store. Redux state is shared by the tests, so it is
 * reset before each one.
 */
import { waitFor } from '@testing-library/react-native';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import type { CompareRole } from './sides';
import { takeReading } from './takeReading';

/** No page is open: the user may have left it during the scan. */
const scan = (role: CompareRole, L: number) =>
  takeReading(role, labScan({ L, a: 0, b: 0 }, ['95'], { serial: 'CZ3-0001' }).product);

const kept = async () =>
  (await DataStore.inspectionStore.getAll()).map(({ uuid, deltaE }) => ({ uuid, deltaE }));

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
});

beforeEach(async () => {
  // Passing the name of the running test keeps the records of one test apart from those of the
  // others.
  await DataStore.startAndInit(expect.getState().currentTestName ?? '');
  storeActions.clearCurrentCompare();
  // The first test leaves 'de_2000' behind in the shared store, so the type is set anew.
  storeActions.setDeltaEType('de_76');
});

afterEach(() => DataStore.closeDB());

it('keeps each complete pair of scans, with the difference at that time', async () => {
  scan('standard', 50);
  expect(await kept()).toEqual([]);
  scan('sample', 52.5);
  storeActions.setDeltaEType('de_2000');
  const { currentInspection } = store.getState().compare;
  // With a and b at 0, de_76 is just the difference in L: 52.5 - 50 = 2.5. The later switch to
  // de_2000 must not alter the record.
  expect(await kept()).toEqual([{ uuid: currentInspection?.uuid, deltaE: { type: 'de_76', result: 2.5 } }]);
  // takeReading drops the current inspection first, so the standard that stayed forms a second
  // pair with this scan.
  scan('sample', 51);
  expect(await kept()).toHaveLength(2);
});

it('keeps scans by which folders know them again', async () => {
  scan('standard', 50);
  scan('sample', 52);
  const { currentStandard, currentSample } = store.getState().compare;
  const identities = [currentStandard, currentSample].map(savedIdentityOf);
  // Each scan gets its own scan_uuid, so the two sides must not share an identity.
  expect(new Set(identities.map((identity) => identity?.id)).size).toBe(2);
  const [{ standardWrapper, sampleWrapper }] = await DataStore.inspectionStore.getAll();
  expect([standardWrapper, sampleWrapper].map(savedIdentityOf)).toEqual(identities);
});

it('writes a comparison once more when that fails, and reports it', async () => {
  const report = jest.spyOn(appTracker, 'captureException').mockImplementation(() => {});
  // Only the first insert fails; the second try goes through insertOrReplace.
  jest.spyOn(DataStore.inspectionStore, 'insert').mockRejectedValueOnce(new Error('disk full'));
  scan('standard', 50);
  scan('sample', 52);
  const { currentInspection } = store.getState().compare;
  // keepComparison doesn't wait for its write, so the record may appear later than the inspection
  // in the store.
  await waitFor(async () => expect(await kept()).toMatchObject([{ uuid: currentInspection?.uuid }]));
  // A failing second try would be reported as well and make it two.
  expect(report).toHaveBeenCalledTimes(1);
});
