/*
 * Checks the slices through the real store, mostly by way of the store actions. The tests share
 * one store and do not reset it in between, so each starts from what earlier ones left behind.
 * Many expectations use `toBe` on state objects: the same object proves that no slice changed,
 * which equal contents would not.
 */
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { fetchCollections } from './fetchCollections';
import { setSelectedColorNotation } from './slices/selectedColorNotation';
import { store } from './store';
import { storeActions } from './storeActions';

/**
 * A reference to the function, not a snapshot: each `state()` reads the store anew.
 */
const state = store.getState;

it('leaves the whole state as it is for an action that no slice knows', () => {
  const before = state();
  // The cast to never gets an action past the type checker that the store's types do not allow.
  store.dispatch({ type: 'UNKNOWN' } as never);
  expect(state()).toBe(before);
});

it('keeps supported batches distinct and sorted, and notices only real changes', () => {
  storeActions.setConnectedDeviceSupportedBatches(['bx1-2', 'bx1-1', 'bx1-2']);
  const before = state();
  expect(before.device.connectedDeviceSupportedBatches).toEqual(['bx1-1', 'bx1-2']);
  // Another order of duplicates than before, yet it normalises to the same two batches, so the
  // root object must stay the same.
  storeActions.setConnectedDeviceSupportedBatches(['bx1-1', 'bx1-2', 'bx1-1']);
  expect(state()).toBe(before);
  storeActions.setConnectedDeviceSupportedBatches(null);
  expect(state().device.connectedDeviceSupportedBatches).toBeNull();
});

it('keeps the filters while the active package stays the same', () => {
  // One field is enough, because the test looks at whether this very object is kept.
  const filters = { online_mode: 'online' } as ProductFilterSet;
  const activate = (id: number) =>
    storeActions.setProductSubscription({ id, package_id: 1, package_name: 'Paints' });
  activate(7);
  storeActions.setFilterSet(filters);
  // Passes a new object with the same id, which shows that the id decides and not the identity.
  activate(7);
  expect(state().productSearch.productFilterSet).toBe(filters);
  activate(8);
  expect(state().productSearch.productFilterSet).toBeNull();
});

it('forgets the user at sign-out, but not how colours are evaluated', () => {
  // Taken before the test sets another date, as sign-out is expected to bring this one back.
  const syncDate = state().app.appDataSyncDate;
  const dims = { x: 0, y: 0, width: 390, height: 844 };
  storeActions.setAppDimensions(dims);
  storeActions.setAppDataSynced(new Date(0));
  // The values set from here on differ from the initial ones. Otherwise a reset that did nothing
  // would go unnoticed.
  storeActions.setHardwareMode('brantix');
  storeActions.setIlluminant('F7');
  storeActions.setPalettes([]);
  storeActions.resetStoreForLogout();
  // Checks just the listed fields: family, sync date and palettes go back, while screen size and
  // illuminant stay.
  expect(state()).toMatchObject({
    device: { hardwareMode: 'zephor' },
    app: { appDims: dims, appDataSyncDate: syncDate },
    palettes: { palettes: null },
    colorNotation: { illuminantMode: 'F7' },
  });
});

it('starts the Orvik navigator on a notation, and previews only others', () => {
  // The notations can be read on the next line because the store runs deferred actions at once.
  store.dispatch(fetchCollections());
  const { selectedCollection, selectedColorNotation } = state();
  const { selectedColorNotation: colorNotation } = selectedColorNotation;
  expect(selectedCollection.name).toBe('Orvik 2050');
  // Relies on no earlier test having selected a notation, and on 680 matching `firstSelection` in
  // the slice.
  expect(colorNotation).toBe(selectedCollection.notations[680]);
  // Previews the notation that is already selected, so the slice must return its state object
  // untouched.
  store.dispatch({ type: 'SET_SELECTED_PREVIEW_COLOR_NOTATION', colorNotation });
  expect(state().selectedColorNotation).toBe(selectedColorNotation);
  // Each package brings the notations.
  const [chosen] = selectedCollection.notations;
  // The first notation in the list, and so a different one from the start at 680.
  store.dispatch(setSelectedColorNotation(chosen));
  store.dispatch(fetchCollections());
  expect(state().selectedColorNotation.selectedColorNotation).toBe(chosen);
});

it('lists each product group that is being synchronised once', () => {
  storeActions.addProductGroupSync('a');
  storeActions.addProductGroupSync('a');
  expect(state().app.qpSyncState).toEqual({ isSyncing: true, currentlySyncingLibraries: ['a'] });
  // False is passed because removing a group otherwise leaves `isSyncing` true, even when the list
  // becomes empty.
  storeActions.removeProductGroupSync('a', false);
  expect(state().app.qpSyncState).toEqual({ isSyncing: false, currentlySyncingLibraries: [] });
});
