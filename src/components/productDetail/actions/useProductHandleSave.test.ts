import { renderHook } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { ColorReading } from '@/color/ColorReading';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { savedIdentityOf } from '@/datastore/savedIdentity';
import { useProductHandleSave } from './useProductHandleSave';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate }),
}));
provideTestEnvironment();

afterAll(appTracker.flushPostHog);
beforeEach(() => {
  mockNavigate.mockClear();
  jest.spyOn(CurrentUser, 'isAnonymous', 'get').mockReturnValue(false);
});

it('opens the folders of a saved bare colour', async () => {
  const paletteItem = new PaletteItem({ name: 'Sky', webColor: { L: 50, a: 0, b: -20 } });
  (await renderHook(() => useProductHandleSave(paletteItem))).result.current();
  expect(mockNavigate.mock.calls).toMatchObject([
    ['SaveToExistingPalette', { paletteItem: { itemName: 'Sky', webColorLab: paletteItem.webColorLab } }],
  ]);
});

it('knows a scan again that was only compared', async () => {
  const wrapper = ColorReading.fromJSON(colorZephor3Scan).asWrapper();
  const { result } = await renderHook(() => useProductHandleSave(wrapper));
  result.current();
  result.current();
  const identity = savedIdentityOf(wrapper);
  expect(identity).toBeDefined();
  const saved = mockNavigate.mock.calls.map(([, { paletteItem }]) => savedIdentityOf(paletteItem));
  expect(saved).toEqual([identity, identity]);
});

it('takes along what is written on a scan, which may be gone from the history', async () => {
  const extra_data = { scan_uuid: 'gone', color_name: 'Kitchen', notes: 'matt' };
  const wrapper = ColorReading.fromJSON({ ...colorZephor3Scan, extra_data }).asWrapper();
  (await renderHook(() => useProductHandleSave(wrapper))).result.current();
  expect(mockNavigate.mock.calls).toMatchObject([
    ['SaveToExistingPalette', { paletteItem: { itemName: 'Kitchen', notes: 'matt' } }],
  ]);
});
