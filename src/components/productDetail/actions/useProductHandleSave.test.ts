/*
 * Tests the save handler by pressing it and reading the parameters that reach a mocked navigate.
 * The handler returns before its asynchronous work is done, so each press waits for one more
 * navigation. The user counts as signed in and the page as focused throughout, so neither check
 * ends a save early. What matters in the results is the name, the notes and the identity an item
 * carries.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { joinApp } from '@/app/testing/joinApp';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { saveScanDetails } from '@/datastore/saveDetails';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { useProductHandleSave } from './useProductHandleSave';

/**
 * Jest lifts jest.mock above the imports and lets its factory use an outer variable only if the
 * name starts with "mock". It is read when useNavigation is called, by which time it has its
 * value.
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // If isFocused were missing or false, the handler would stop before navigating and press would
  // time out.
  useNavigation: () => ({ navigate: mockNavigate, isFocused: () => true }),
}));
joinApp();
provideTestEnvironment();

afterAll(() => DataStore.closeDB());
afterAll(appTracker.flushPostHog);
// The tests compare the whole list of calls, so none may be left from the test before. The
// replaced getter makes requireAccount return true without an alert.
beforeEach(() => {
  mockNavigate.mockClear();
  jest.spyOn(CurrentUser, 'isAnonymous', 'get').mockReturnValue(false);
});

/**
 * Counts on from the calls already made: a second press in one test waits for call 2 and isn't
 * satisfied by call 1.
 */
async function press(save: () => void) {
  const { length } = mockNavigate.mock.calls;
  save();
  await waitFor(() => expect(mockNavigate).toHaveBeenCalledTimes(length + 1));
}

it('opens the folders of a saved bare colour', async () => {
  const paletteItem = new PaletteItem({ name: 'Sky', webColor: { L: 50, a: 0, b: -20 } });
  await press((await renderHook(() => useProductHandleSave(paletteItem))).result.current);
  expect(mockNavigate.mock.calls).toMatchObject([
    ['SaveToExistingPalette', { paletteItem: { itemName: 'Sky', webColorLab: paletteItem.webColorLab } }],
  ]);
});

it('knows a scan again that was only compared', async () => {
  const wrapper = ColorReading.fromJSON(colorZephor3Scan).asWrapper();
  const { result } = await renderHook(() => useProductHandleSave(wrapper));
  await press(result.current);
  await press(result.current);
  // Read after the presses, since saving may be what first writes an id into the scan. A fresh id
  // for each press would make the two saved identities differ.
  const identity = savedIdentityOf(wrapper);
  expect(identity).toBeDefined();
  const saved = mockNavigate.mock.calls.map(([, { paletteItem }]) => savedIdentityOf(paletteItem));
  expect(saved).toEqual([identity, identity]);
});

it('takes along what is written on a scan, which may be gone from the history', async () => {
  // This test inserts no stored scan under this id, so the texts have to come from the reading
  // itself.
  const extra_data = { scan_uuid: 'gone', color_name: 'Kitchen', notes: 'matt' };
  const wrapper = ColorReading.fromJSON({ ...colorZephor3Scan, extra_data }).asWrapper();
  await press((await renderHook(() => useProductHandleSave(wrapper))).result.current);
  expect(mockNavigate.mock.calls).toMatchObject([
    ['SaveToExistingPalette', { paletteItem: { itemName: 'Kitchen', notes: 'matt' } }],
  ]);
});

it('leaves out what was deleted in the history while a page showed the scan', async () => {
  await DataStore.startAndInit('texts');
  const extra_data = { scan_uuid: 'scan', color_name: 'Kitchen', notes: 'matt' };
  const colorReading = ColorReading.fromJSON({ ...colorZephor3Scan, extra_data });
  await DataStore.scanStore.insert(new Scan({ _id: 'scan', colorReading }));
  const { result } = await renderHook(() => useProductHandleSave(colorReading.asWrapper()));
  // The hook already holds the reading with "matt" when the stored notes become empty. The empty
  // text has to win, as a deletion and not as a missing value, while the untouched name stays.
  await saveScanDetails('scan', { notes: '' });
  await press(result.current);
  expect(mockNavigate.mock.calls).toMatchObject([
    ['SaveToExistingPalette', { paletteItem: { itemName: 'Kitchen', notes: '' } }],
  ]);
});
