/*
 * Starts the app in various editions and checks what loading the settings leaves in the key-value
 * store and the central store: defaults of the edition, restored choices, locked settings and the
 * reload after a sign-out. Two tests make storage fail, to show that a default or a choice still
 * holds for the run. The last one covers the CMYK defaults, which must not be reported to
 * analytics.
 */
import { startApp } from '../testing/startApp';

it.each([
  ['ombrel', 'TWO_DEGREE', 'D50', 'zephor', '45/0 M2'],
  ['daxmoor', 'TEN_DEGREE', 'D65', 'brantix', 'SCI'],
])(
  'starts a fresh %s with the choices of the edition',
  async (edition, observer, illuminant, family, mode) => {
    const { initAppSettings, keyValue, store } = startApp({ edition });
    await initAppSettings();
    const stored = Object.fromEntries(
      await Promise.all((await keyValue.keys()).map(async (key) => [key, await keyValue.get(key)])),
    );
    // The whole storage is compared, so this also shows which defaults are not written: a fresh
    // start leaves no record of the colour notation or the scan averaging.
    expect(stored).toEqual({
      selected_std_observer: observer,
      selected_illuminant: illuminant,
      hardware_mode: family,
      measurement_mode: mode,
      delta_e_type: 'de_2000',
    });
    expect(store.getState().colorNotation).toMatchObject({
      stdObserverMode: observer,
      illuminantMode: illuminant,
      measurementMode: mode,
    });
  },
);

it('brings back what the user chose, and defaults for what can not be read', async () => {
  const { initAppSettings, keyValue, store } = startApp({ edition: 'quillet' });
  // The set is complete but one address is outdated. It must come back as stored, not be swapped
  // for the present one.
  const serviceURLs = { ...store.getState().app.serviceURLs, name: 'staging', auth_service: 'https://old' };
  // Usable and unusable values are mixed: 'F2', 'oklch' and '0.5' come through, while 'NONE',
  // 'de_unknown' and '7' give way to TEN_DEGREE, de_2000 and 3.
  const stored = {
    selected_illuminant: 'F2',
    selected_std_observer: 'NONE',
    color_text_mode: 'oklch',
    delta_e_type: 'de_unknown',
    scan_averaging_mode: '7',
    'qc.global_delta_e_tolerance': '0.5',
    hardware_mode: 'brantix',
    last_scan_batches: JSON.stringify({ firstBatch: '99' }),
    has_connected_to_cz3: 'yes',
    last_device_info: JSON.stringify({ serial: '1', deviceModel: 'color_zephor_3' }),
    service_urls: JSON.stringify(serviceURLs),
  };
  for (const [key, text] of Object.entries(stored)) await keyValue.set(key, text);
  await initAppSettings();
  expect(store.getState()).toMatchObject({
    colorNotation: {
      illuminantMode: 'F2',
      stdObserverMode: 'TEN_DEGREE',
      colorNotationMode: 'oklch',
      deltaEType: 'de_2000',
      deltaTolerance: 0.5,
    },
    device: {
      lastScanBatches: { firstBatch: '99' },
      lastConnectedDevice: { serial: '1' },
      hasConnectedToCZ3: true,
    },
    app: { scanAveraging: { mode: 3 }, serviceURLs },
  });
  // The stored 'yes' counted as true and has been rewritten as 'true'.
  expect(await keyValue.get('has_connected_to_cz3')).toBe('true');
});

it('keeps to an observer that the edition has locked', async () => {
  const { initAppSettings, keyValue } = startApp({ edition: 'pelmont' });
  // A valid observer, so that its replacement can only come from the lock.
  await keyValue.set('selected_std_observer', 'TWO_DEGREE');
  await initAppSettings();
  expect(await keyValue.get('selected_std_observer')).toBe('TEN_DEGREE');
});

it.each(['pelmont', 'daxmoor'])('reads all settings of %s though the phone is full', async (edition) => {
  const { initAppSettings, keyValue, phoneState, store } = startApp({ edition });
  // Has to be stored before the phone is full. The tolerance is loaded after the observer, so
  // finding 0.5 shows that the failed write of a default did not end the loading.
  await keyValue.set('qc.global_delta_e_tolerance', '0.5');
  phoneState.set({ storageFull: true });
  await initAppSettings();
  expect(store.getState().colorNotation).toMatchObject({
    deltaTolerance: 0.5,
    stdObserverMode: 'TEN_DEGREE',
  });
});

it('restores settings that a sign-out has reset, once', async () => {
  const { initAppSettings, reloadSettingsAfterSignOut, SettingsManager, store, storeActions } = startApp({
    edition: 'kelvor',
  });
  await initAppSettings();
  await SettingsManager.setUseSQLiteSearch(true);
  storeActions.resetStoreForLogout();
  // The reset gives false where this edition's start gives true, so the true below can only come
  // from the reload.
  expect(store.getState().app.hideScanValues).toBe(false);
  await reloadSettingsAfterSignOut();
  expect(store.getState().app).toMatchObject({
    hideScanValues: true,
    devFeatures: { useSQLiteSearch: true },
  });

  // Storage still says true. A second reload must leave this false alone, because the first has
  // already restored the lost settings.
  storeActions.setUseSQLiteSearch(false);
  await reloadSettingsAfterSignOut();
  expect(store.getState().app.devFeatures.useSQLiteSearch).toBe(false);
});

it('goes on with what the user has chosen though the phone is full', async () => {
  const { keyValue, SettingsManager, store } = startApp();
  // Each write rejects, so the setters must pass the failure on while the central store, set
  // before the write, keeps the choice.
  jest.spyOn(keyValue, 'set').mockRejectedValue(new Error('disk is full'));
  await expect(SettingsManager.setColorDifferenceType('de_76')).rejects.toThrow('full');
  await expect(SettingsManager.setMetamerismEnabled(true)).rejects.toThrow('full');
  expect(store.getState().colorNotation).toMatchObject({ deltaEType: 'de_76', metamerismEnabled: true });
});

it('replaces CMYK profiles of earlier versions and reports none of it as a choice of the user', async () => {
  const { initCMYK, keyValue, requests, appTracker, store } = startApp();
  await keyValue.set('color_text_mode', 'cmyk');
  await keyValue.set('cmyk-profile', 'old.icc');
  await initCMYK();
  expect(store.getState().colorNotation).toMatchObject({
    colorNotationMode: 'lab',
    cmykProfile: 'CoatedGRACoL2006.icc',
    cmykIntent: 'Relative',
  });
  // Events may still be waiting to be sent; without the flush an empty list of requests would
  // prove little.
  await appTracker.flushPostHog();
  expect(requests).toEqual([]);
});
