/*
 * Opens the menu of a folder inside the providers it needs and looks at what it offers. One group
 * compares the titles for empty and filled folders and for sharing listed in the menu itself. The
 * others press the share entry while the data store returns more colours than the page was given.
 * Timers are faked, so delays pass only when a test moves the clock.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { AlertManager } from '@/app/alerts/AlertManager';
import { TargetBatchProvider } from '@/app/hooks/TargetBatchProvider';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { greyScan } from '@/export/testing/records';
import { initTranslations } from '@/i18n/translate';
import { themeProvider } from '@/theme/themeManager';
import { PaletteMenu } from './PaletteMenu';

// Jest lifts this call above the imports, so the factory has to load the mock with its own
// `require`.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

joinApp();
provideTestEnvironment();
beforeAll(initTranslations);
beforeEach(() => jest.useFakeTimers());
// Also puts back the theme options that a test has replaced, so they don't leak into the next one.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Has nothing but `isFocused`; the cast hides that. A test that presses an entry which navigates
 * would need `navigate` here as well.
 */
const navigation = { isFocused: () => true } as ComponentProps<typeof NavigationContext.Provider>['value'];
const color = new PaletteItem({ name: 'Sun', webColor: { L: 50, a: 0, b: 0 } });

/**
 * Opens the menu through the ref that the component fills and returns the titles in their order on
 * the screen. Only texts with one of the three words are found, so an entry with another title
 * would go unnoticed.
 */
async function openMenu(paletteItems: PaletteItem[]) {
  const toggleMenu = createRef<() => void>();
  await render(
    <Provider store={store}>
      <TargetBatchProvider>
        <NavigationContext.Provider value={navigation}>
          <NavigationRouteContext.Provider value={{ key: 'folder', name: 'folder' }}>
            <PaletteMenu
              skipNavParam
              palette={new Palette({ name: 'Wall' })}
              paletteItems={paletteItems}
              analyticsID="test"
              toggleMenuRef={toggleMenu}
            />
          </NavigationRouteContext.Provider>
        </NavigationContext.Provider>
      </TargetBatchProvider>
    </Provider>,
  );
  await act(() => toggleMenu.current?.());
  return screen.getAllByText(/Folder|Share|Export/).map(({ props }) => props.children);
}

it.each([
  ['an empty folder', [], false, ['Edit Folder Details', 'Delete Folder']],
  ['a folder', [color], false, ['Edit Folder Details', 'Delete Folder', 'Share as...']],
  [
    'a folder where the edition has no menu for sharing',
    [color],
    true,
    ['Edit Folder Details', 'Delete Folder', 'Share As Image', 'Share As Link', 'Export as CSV'],
  ],
])('offers for %s what can be done', async (_, items, showSharingOnActionMenu, titles) => {
  const sharing = { showSharingOnActionMenu };
  jest.replaceProperty(themeProvider, 'options', { ...themeProvider.options, sharing });
  expect(await openMenu(items)).toEqual(titles);
});

it.each([
  [5, '6+ Measurements Required'],
  [6, undefined],
])('an order for %s colors is refused with: %s', async (count, refusal) => {
  jest.spyOn(CurrentUser, 'hasTrismereFeatureAccess').mockReturnValue(true);
  // The same colour is repeated, since only the number of items decides about the refusal.
  jest.spyOn(DataStore.paletteItemStore, 'getAllByPaletteID').mockResolvedValue(Array(count).fill(color));
  const alert = jest.spyOn(AlertManager, 'showAlert').mockImplementation();
  // The page has loaded no more than the first of them.
  await openMenu([color]);
  await fireEvent.press(screen.getByText('Share as...'));
  // The order dialog opens 400 ms after the check, so a shorter advance would miss it.
  await act(() => jest.advanceTimersByTimeAsync(400));
  // With six colours there was no alert, and the missing first call gives the undefined that is
  // expected.
  expect(alert.mock.calls[0]?.[0]).toBe(refusal);
  expect(screen.queryAllByText('Trismere Export')).toHaveLength(refusal ? 0 : 1);
});

it('offers the curves of colors that the page has not loaded yet', async () => {
  const scan = PaletteItem.fromScan({ scan: greyScan(0.2, 's1') });
  // The page gets only the first colour, which has no scan, so the export of curves can come only
  // from the items loaded here.
  jest.spyOn(DataStore.paletteItemStore, 'getAllByPaletteID').mockResolvedValue([color, scan]);
  await openMenu([color]);
  await fireEvent.press(screen.getByText('Share as...'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('Export as QTX')).toBeOnTheScreen();
});
