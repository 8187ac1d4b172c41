import { renderHook } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { useProductHandleSave } from './useProductHandleSave';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate }),
}));
provideTestEnvironment();

afterAll(appTracker.flushPostHog);

it('opens the folders of a saved bare colour', async () => {
  jest.spyOn(CurrentUser, 'isAnonymous', 'get').mockReturnValue(false);
  const paletteItem = new PaletteItem({ name: 'Sky', webColor: { L: 50, a: 0, b: -20 } });
  (await renderHook(() => useProductHandleSave(paletteItem))).result.current();
  expect(mockNavigate.mock.calls).toMatchObject([
    ['SaveToExistingPalette', { paletteItem: { itemName: 'Sky', webColorLab: paletteItem.webColorLab } }],
  ]);
});
