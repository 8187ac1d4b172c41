/*
 * Pins down which actions are offered for a colour, in which order and in which edition. Most
 * cases switch the theme to one edition, render the hook for saved items or for products inside
 * the app's providers, and compare the titles joined into one string, so a missing, extra or
 * misplaced action fails. The last cases look at the account instead: a guest, and a user with
 * access to a certain feature.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { AlertManager } from '@/app/alerts/AlertManager';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { usePaletteItemActions } from '@/components/palettes/actions/usePaletteItemActions';
import { PaletteDataProvider } from '@/datastore/hooks/PaletteDataProvider';
import { SavedColors } from '@/datastore/hooks/SavedColors';
import { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { initTranslations } from '@/i18n/translate';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import { useProductActions } from './useProductActions';

joinApp();
provideTestEnvironment();
beforeAll(initTranslations);
// Also puts back the replaced theme properties, so no edition leaks into the next case.
afterEach(() => jest.restoreAllMocks());

/**
 * The names are flags of themeManager. A new one has to join the loop in titlesIn as well, or it
 * would never be switched.
 */
type Edition = 'isKelvor' | 'isBrantix' | 'isColorZephor' | 'isPelmont' | 'isMirvo';

/**
 * Has no methods at all. That is enough as long as the hooks only pick it up and no pressed action
 * navigates.
 */
const navigation = {} as ComponentProps<typeof NavigationContext.Provider>['value'];
const App = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <PaletteDataProvider>
      <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
    </PaletteDataProvider>
  </Provider>
);

/**
 * Mocks first and renders second, because the hooks read the theme while they render. What a test
 * mocks beforehand stays in force.
 */
async function titlesIn(edition: Edition, useActions: () => ActionItem[]) {
  // Sets the other flags to false too, so that exactly one of the five is true whatever the theme
  // of the test run says.
  for (const other of ['isKelvor', 'isBrantix', 'isColorZephor', 'isPelmont', 'isMirvo'] as const) {
    jest.replaceProperty(themeManager, other, other === edition);
  }
  jest.replaceProperty(themeManager, 'isQuilletColor', false);
  const enableFormulations = edition === 'isPelmont' || edition === 'isColorZephor';
  // Replaces one option and keeps the others of the theme.
  jest.replaceProperty(themeProvider, 'options', { ...themeProvider.options, enableFormulations });
  return (await renderHook(useActions, { wrapper: App })).result.current.map(({ title }) => title);
}

/**
 * Does nothing, but its presence matters: the cases for strangers' colours leave it out and expect
 * no "Share as...".
 */
const handleShare = () => {};
const product = Product.fromAppDataJSON({
  uuid: 'p',
  attrs: [{ Name: 'Sun' }, { Vendor: 'Acme' }],
  colors: [{ lab: { L: 50, a: 0, b: 0 } }],
});
const scan = ColorReading.fromJSON(colorZephor3Scan);
/**
 * Shared by the cases below, so a test that changes an item has to work on a copy.
 */
const saved = {
  product: PaletteItem.fromProduct({ product }),
  scan: PaletteItem.fromScan({ scan }),
  photo: PaletteItem.fromLocalImage({ uri: 'file:///a.jpg' }),
};
/**
 * Its name shows up in the expected title "Delete from Wall".
 */
const wall = new Palette({ name: 'Wall' });

const places = 'Delete from Wall | Copy to... | Move to...';
/**
 * The hyphen in the name is the non-breaking one; an ordinary hyphen looks alike but wouldn't
 * match.
 */
const redeem = 'Redeem QR Code at Pelmont‑Oster';
const steel = 'View Vostrel® Guarantee | Request sample';

// Only some editions show the state "Saved"; others list deleting, copying and moving instead. A
// photo gets neither a search for similar colours nor a comparison.
it.each<[Edition, keyof typeof saved, string]>([
  [
    'isKelvor',
    'product',
    `Edit Color Details | ${places} | Find similar colors | Load into Compare | Share as...`,
  ],
  ['isKelvor', 'photo', `Edit Image Details | ${places} | Share as...`],
  ['isBrantix', 'scan', 'Edit Color Details | Saved | Find similar colors | Load into Compare | Share as...'],
  ['isBrantix', 'photo', 'Edit Image Details | Delete from Wall | Share as...'],
  ['isPelmont', 'product', 'Edit Color Details | Saved | Find similar colors'],
  [
    'isColorZephor',
    'scan',
    `${redeem} | Edit Color Details | Saved | Load into Match | Load into Compare | Share as...`,
  ],
  [
    'isMirvo',
    'product',
    `Edit Color Details | ${places} | Find similar colors | Load into Compare | Share as... | ${steel}`,
  ],
])('%s offers for a saved %s: %s', async (edition, kind, titles) => {
  // Makes each colour count as saved without filling the store. Without it "Save to folder" would
  // take the place of "Saved".
  jest.spyOn(SavedColors.prototype, 'has').mockReturnValue(true);
  const input = { paletteItem: saved[kind], palette: wall, handleShare };
  expect((await titlesIn(edition, () => usePaletteItemActions(input))).join(' | ')).toBe(titles);
});

// The item is a PaletteItem, yet has isn't mocked here, so no folder holds it and saving is
// offered again.
it('calls no color saved that has left its last folder', async () => {
  const titles = await titlesIn('isBrantix', () => usePaletteItemActions({ paletteItem: saved.scan }));
  expect(titles.slice(0, 2)).toEqual(['Edit Color Details', 'Save to folder']);
});

// Nothing that edits, moves or deletes may appear in these lists. No folder is passed either.
it.each<[Edition, keyof typeof saved, string]>([
  ['isKelvor', 'product', 'Copy to... | Find similar colors | Load into Compare'],
  ['isBrantix', 'photo', 'Copy to...'],
  ['isPelmont', 'product', 'Saved | Find similar colors'],
])("%s changes nothing of a stranger's %s", async (edition, kind, titles) => {
  // The copy keeps the mark from sticking to the shared item, which would change the outcome of
  // other cases.
  const paletteItem = Object.assign(saved[kind].copy(), { isForeign: true });
  expect((await titlesIn(edition, () => usePaletteItemActions({ paletteItem }))).join(' | ')).toBe(titles);
});

// For products and scans that aren't palette items. In the last edition the two steel actions come
// with the product but not with the scan.
it.each<[Edition, 'product' | 'scan', string]>([
  ['isKelvor', 'product', 'Save to folder | Find similar colors | Load into Compare | Share as...'],
  ['isColorZephor', 'scan', `${redeem} | Load into Match | Load into Compare | Save to folder | Share as...`],
  ['isMirvo', 'product', `Save to folder | Find similar colors | Load into Compare | Share as... | ${steel}`],
  ['isMirvo', 'scan', 'Save to folder | Find similar colors | Load into Compare | Share as...'],
])('%s offers for a %s: %s', async (edition, kind, titles) => {
  const wrapper = { product, scan }[kind].asWrapper();
  expect((await titlesIn(edition, () => useProductActions({ wrapper, handleShare }))).join(' | ')).toBe(
    titles,
  );
});

// The same setting has different effects: the first edition drops saving and sharing, the second
// keeps all four.
it.each<[Edition, string]>([
  ['isBrantix', 'Find similar colors | Load into Compare'],
  ['isPelmont', 'Save to folder | Find similar colors | Load into Compare | Share as...'],
])('%s offers for a scan whose values are hidden: %s', async (edition, titles) => {
  // Set before rendering, so that the hook sees it from the start. It lives in the real store,
  // which restoring the mocks doesn't reset.
  storeActions.setHideScanColorValues(true);
  const wrapper = scan.asWrapper();
  const offered = await titlesIn(edition, () => useProductActions({ wrapper, handleShare }));
  // The hook is still mounted and hears of the change, hence act. The titles were read before, so
  // the reset can't alter them.
  await act(() => storeActions.setHideScanColorValues(false));
  expect(offered.join(' | ')).toBe(titles);
});

it('a guest is asked to sign in before a color is compared or shared', async () => {
  jest.spyOn(CurrentUser, 'isAnonymous', 'get').mockReturnValue(true);
  // Returns at once, so the alerts are only recorded and none is opened.
  const offer = jest.spyOn(AlertManager, 'showAlert').mockReturnValue();
  const share = jest.fn();
  const { result } = await renderHook(
    () => useProductActions({ wrapper: product.asWrapper(), handleShare: share }),
    { wrapper: App },
  );
  // Presses by key, as titles depend on the language. The other actions stay untouched because
  // they could need a working navigation.
  for (const { key, onPress } of result.current) if (key === 'inspect' || key === 'share') onPress();
  // The order of the alerts follows that of the actions, comparing before sharing.
  expect(offer.mock.calls.map(([title]) => title)).toEqual([
    'An account is required to compare colors',
    'Log in to share or compare colors',
  ]);
  // The alert alone wouldn't prove that sharing was held back.
  expect(share).not.toHaveBeenCalled();
});

it('an account that orders at Trismere shares colors in no other way', async () => {
  jest.spyOn(CurrentUser, 'hasTrismereFeatureAccess').mockReturnValue(true);
  const titles = await titlesIn('isKelvor', () =>
    usePaletteItemActions({ paletteItem: saved.product, handleShare }),
  );
  // The titles are a list here, so toContain looks for a whole title and not for a part of one.
  expect(titles).not.toContain('Share as...');
  // Shows that the list isn't simply empty. Without a folder the title is plain "Delete".
  expect(titles).toContain('Delete');
});
