/*
 * Runs the share actions against the test environment and looks at three things: which formats are
 * offered, which files end up in the exports folder, and which callbacks fire. Each test calls
 * `start` for an app with its own edition and rights and an emptied folder. Failing exports are
 * made by a load that rejects or a scan that throws, to see that the state is reset and no file is
 * left.
 */
import { startAccount } from '@/account/testing/startAccount';
import type { Host } from '@/platform/host/types';

/**
 * The modules are required on call instead of imported above, so that none of them is asked for
 * before `startAccount` is given the host. The test environment is provided before the others are
 * required.
 */
const load = () => {
  const { provideTestEnvironment } =
    require('@/color/testing/provideTestEnvironment') as typeof import('@/color/testing/provideTestEnvironment');
  provideTestEnvironment();
  return {
    ...(require('@/color/ProductWithSelectedColor') as typeof import('@/color/ProductWithSelectedColor')),
    ...(require('@/datastore/records/InspectionResult') as typeof import('@/datastore/records/InspectionResult')),
    ...(require('@/datastore/records/Palette') as typeof import('@/datastore/records/Palette')),
    ...(require('@/datastore/records/PaletteItem') as typeof import('@/datastore/records/PaletteItem')),
    ...(require('@/platform/files') as typeof import('@/platform/files')),
    ...(require('../exportFiles') as typeof import('../exportFiles')),
    ...(require('../testing/records') as typeof import('../testing/records')),
    ...(require('./compareShareActions') as typeof import('./compareShareActions')),
    ...(require('./exportRules') as typeof import('./exportRules')),
    ...(require('./historyShareActions') as typeof import('./historyShareActions')),
    ...(require('./paletteShareActions') as typeof import('./paletteShareActions')),
    ...(require('./productShareActions') as typeof import('./productShareActions')),
  };
};

/**
 * Signs in a user with the given rights, then empties the exports folder, so that `exported` lists
 * nothing from an earlier test. A folder that can't be listed counts as empty, which matters
 * because cleaning does not create it.
 */
async function start(host: Partial<Host> = {}, features: string[] = []) {
  const app = startAccount(host, load);
  const user_features = features.map((id) => ({ id }));
  await app.CurrentUser.updateProfile({ user: { email: 'a@b.c' }, user_features });
  await app.cleanExportsDir();
  const exported = () => app.files.list(app.EXPORTS_DIRECTORY).catch(() => []);
  return { ...app, exported };
}

/** "CSV QTX": the formats for which there are handlers. */
const offered = (handlers: object) =>
  Object.entries(handlers)
    .flatMap(([name, handle]) => (handle ? name.replace('handleShareAs', '') : []))
    .sort()
    .join(' ');

/**
 * The right that adds JSON to the offer; the first two rows of the table below differ in nothing
 * else.
 */
const diagnostics = 'com.quillet.actions.EXPORT_DIAGNOSTICS';
const ignore = () => {};

// The last row shows that JSON does not depend on the sharing switches: the edition allows no CSV,
// QTX or CxF, so `canExportData` is false, yet the right still brings JSON.
it.each([
  ['quillet', [], 'CSV CxF QTX', true],
  ['quillet', [diagnostics], 'CSV CxF JSON QTX', true],
  ['colorZephor', [], 'CSV', true],
  ['mirvo', [diagnostics], 'JSON', false],
])('offers what %s and the rights %j allow', async (edition, features, formats, canExport) => {
  const app = await start({ edition }, features);
  const scan = app.greyScan(0.2, 's1');
  // The same wrapper stands on both sides, as the offer needs two colors but no difference between
  // them.
  const compared = { standardWrapper: scan.standardWrapper, sampleWrapper: scan.standardWrapper };
  const item = app.PaletteItem.fromScan({ scan });
  const folder = {
    palette: new app.Palette(),
    paletteItems: [item],
    setExportingState: ignore,
    onExportProgress: ignore,
    loadAllPaletteItems: async () => [item],
  };
  expect(offered(app.compareShareActions(compared))).toBe(formats);
  expect(offered(app.paletteShareActions(folder))).toBe(formats);
  expect(offered(app.productShareActions({ standardWrapper: item, onExportProgress: ignore }))).toBe(formats);
  // Without a sample the compare page offers nothing, not even CSV, although the standard alone
  // would allow it on a product page.
  expect(offered(app.compareShareActions({ standardWrapper: item }))).toBe('');
  expect(app.canExportData()).toBe(canExport);
});

it('keeps Corvane colors and pictures out of tables', async () => {
  const { greyProduct, greyScan, PaletteItem, ProductWithSelectedColor, productShareActions } = await start();
  const corvane = new ProductWithSelectedColor(greyProduct([0.2], { Vendor: 'Corvane' }));
  const scan = greyScan(0.2, 's1').standardWrapper;
  const picture = PaletteItem.fromLocalImage({ uri: '/a.jpg' });
  const formatsOf = (
    standardWrapper: typeof corvane | typeof picture | typeof scan,
    sampleWrapper?: typeof scan | typeof corvane,
  ) => offered(productShareActions({ standardWrapper, sampleWrapper, onExportProgress: ignore }));
  // The first two pairs hold the same colors with the sides swapped. CSV goes away only when the
  // Corvane color is the standard.
  expect([formatsOf(corvane, scan), formatsOf(scan, corvane), formatsOf(picture)]).toEqual(['', 'CSV', '']);
});

it('names the table of one color after it', async () => {
  const { exported, greyProduct, ProductWithSelectedColor, productShareActions } = await start();
  const progress: number[] = [];
  const products: Record<string, string>[] = [{ Brand: 'Acme', Name: 'Sun' }, { Name: 'Sun' }, {}];
  // The exports run one after the other under three different names, so none replaces the file of
  // another.
  for (const attributes of products) {
    const standardWrapper = new ProductWithSelectedColor(greyProduct([0.2], attributes));
    const onExportProgress = (percent: number) => void progress.push(percent);
    await productShareActions({ standardWrapper, onExportProgress }).handleShareAsCSV?.();
  }
  // Cuts off the date that is added to a given name, so the test holds on any day.
  const day = /^(.*) [\d-]+\.csv$/;
  expect((await exported()).map((name) => day.exec(name)?.[1]).sort()).toEqual([
    'Acme Sun',
    'Sun',
    'products',
  ]);
  // The first three reports belong to the first product: 1 comes from the handler itself, 0 and
  // 100 follow while the table is written.
  expect(progress.slice(0, 3)).toEqual([1, 0, 100]);
});

it('exports a whole folder, or nothing when it can not be read', async () => {
  const { exported, files, EXPORTS_DIRECTORY, greyScan, Palette, PaletteItem, paletteShareActions } =
    await start();
  const items = ['s1', 's2', 's3'].map((id) => PaletteItem.fromScan({ scan: greyScan(0.2, id) }));
  const states: boolean[] = [];
  // The page holds only the first of three items, so that a table made from the page can be told
  // from one made from the loaded items.
  const folder = (loadAllPaletteItems: () => Promise<typeof items>) =>
    paletteShareActions({
      palette: new Palette({ name: 'Kitchen' }),
      paletteItems: items.slice(0, 1),
      setExportingState: (isExporting) => void states.push(isExporting),
      onExportProgress: ignore,
      loadAllPaletteItems,
    });
  await expect(folder(() => Promise.reject(new Error('damaged'))).handleShareAsCSV?.()).rejects.toThrow(
    'damaged',
  );
  // The state went on and off again despite the error, and since loading comes before writing
  // there is no file.
  expect([states, await exported()]).toEqual([[true, false], []]);

  await folder(async () => items).handleShareAsCSV?.();
  // Taking the first name is enough, as the failed export before left nothing in the folder.
  const [name] = await exported();
  expect(name).toMatch(/^Kitchen /);
  // The number of lines shows that all three loaded items went into the table.
  expect((await files.readText(`${EXPORTS_DIRECTORY}/${name}`)).split('\n')).toHaveLength(5);
});

it('tells the history when an export has ended, also a failed one', async () => {
  const { exported, greyScan, scanHistoryActions, inspectionHistoryActions, InspectionResult } =
    await start();
  const events: string[] = [];
  const callbacks = {
    onStart: () => void events.push('start'),
    onFinish: () => void events.push('finish'),
    onExportProgress: ignore,
  };
  // A scan of this model and batch is refused for curves, but CSV stays, as the history asks only
  // the edition for it.
  const refused = greyScan(0.2, 's1', { model: '16.2', batch: 'cz2-2' });
  expect(offered(scanHistoryActions({ ...callbacks, scans: [refused] }))).toBe('CSV');

  const scan = greyScan(0.2, 's2');
  // One usable scan beside the refused one is enough to bring the curve formats back.
  const ofScans = scanHistoryActions({ ...callbacks, scans: [refused, scan] });
  expect(offered(ofScans)).toBe('CSV CxF QTX');
  const damaged = greyScan(0.2, 's3');
  const inspection = new InspectionResult({
    standardWrapper: scan.standardWrapper,
    sampleWrapper: damaged.standardWrapper,
  });
  const ofInspections = inspectionHistoryActions({ ...callbacks, inspections: [inspection] });
  await ofScans.handleShareAsCSV?.();
  await ofScans.handleShareAsQTX?.();
  // Replaced only after the handlers were built: the offer is already settled, so the error
  // strikes while the export runs and not while it is being offered.
  damaged.colorReading.spectrum = () => {
    throw new Error('damaged');
  };
  await expect(ofInspections.handleShareAsCxF?.()).rejects.toThrow('damaged');
  // Three pairs for CSV, QTX and the failed CxF; the last "finish" comes although the export
  // rejected.
  expect(events).toEqual(['start', 'finish', 'start', 'finish', 'start', 'finish']);
  // The failed export leaves no file. The scans were written first but are listed second, so the
  // order is not that of writing.
  expect(await exported()).toEqual([
    expect.stringMatching(/^colors .*qtx$/),
    expect.stringMatching(/^scans /),
  ]);
});
