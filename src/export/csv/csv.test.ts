/*
 * Tests the CSV exports from single cells up to written files. The table tests collect and build a
 * table, then look cells up by header, so they check that headers and cells stay aligned as well
 * as the values. The writer tests run real exports into the exports folder and read back what is
 * there. Most colours are greys with a flat curve, whose expected values can be worked out by
 * hand.
 */
import { joinApp } from '@/app/testing/joinApp';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { initTranslations } from '@/i18n/translate';
import { callLog } from '@/platform/bench/callLog';
import { files } from '@/platform/files';
import { currentExportOpts } from '../ExportOpts';
import { cleanExportsDir, EXPORTS_DIRECTORY } from '../exportFiles';
import { greyProduct, greyScan } from '../testing/records';
import { CsvWriter } from './CsvWriter';
import { buildColorCsv, collectColorCsvInput } from './colorCsv';
import { buildComparisonCsv, collectComparisonCsvInput } from './comparisonCsv';
import { csvEscape, escapeCsvCell, fixed } from './csvCells';
import { SingleProductCSVProvider } from './SingleProductCSVProvider';
import { spreadsheetDateTime } from './spreadsheetDateTime';

beforeAll(() => {
  joinApp();
  initTranslations();
  provideTestEnvironment();
});
// Some tests list the whole folder and expect one file in it, so nothing may remain from the test
// before.
beforeEach(cleanExportsDir);

/** The cells of a row under their headers. */
const byHeader = (headers: readonly string[], row: readonly string[]) =>
  Object.fromEntries(headers.map((header, index) => [header, row[index]]));

/**
 * The changes are laid over the current export options, so a test names only the options it is
 * about.
 */
const colorTable = (...[records, changes]: [Parameters<typeof collectColorCsvInput>[0], object?]) =>
  buildColorCsv(collectColorCsvInput(records, { ...currentExportOpts(), ...changes }));

// The second column is for escapeCsvCell and the third for csvEscape; they differ only at ";". A
// leading "-" gets an apostrophe in "-Door-" but not in "-0.0000", which reads as a number.
it.each([
  ['plain', 'plain', 'plain'],
  ['a;b', '"a;b"', 'a;b'],
  ['a,b', '"a,b"', '"a,b"'],
  ['5" pipe', '"5"" pipe"', '"5"" pipe"'],
  ['two\rlines', '"two\rlines"', '"two\rlines"'],
  ['=HYPERLINK(A1)', "'=HYPERLINK(A1)", "'=HYPERLINK(A1)"],
  ['-Door-', "'-Door-", "'-Door-"],
  [fixed(-0.00001, 4), '-0.0000', '-0.0000'],
])('escapes %j', (text, cell, productCell) => {
  expect([escapeCsvCell(text), csvEscape(text)]).toEqual([cell, productCell]);
});

// The text and the number of milliseconds are the same moment, and its 600 ms are cut off, not
// rounded. "5 May" does not begin like an ISO date and passes through unchanged.
it.each([
  ['2025-01-01T23:30:00.600Z', '2025-01-01 23:30:00'],
  [1735774200600, '2025-01-01 23:30:00'],
  ['5 May', '5 May'],
  ['', ''],
])('writes the time %j', (time, cell) => expect(spreadsheetDateTime(time)).toBe(cell));

it('writes a file line by line, tells how far it is and shares it', async () => {
  const path = expect.stringMatching(/Table \d{4}-\d\d-\d\d\.csv$/);
  const rows = Array.from({ length: 25 }, (_, index) => [String(index), 'a;b']);
  const progress: number[] = [];
  callLog.clear();
  await CsvWriter.PrebuiltWriter(['n', 'text'], rows, 'Table', (percent) =>
    progress.push(percent),
  ).doExport();

  // These are the shares of 0, 10, 20 and 25 rows out of 25.
  expect(progress).toEqual([0, 40, 80, 100]);
  expect(callLog.entries().find(({ name }) => name === 'share')?.data).toEqual([
    expect.objectContaining({ file_path: path, mime_type: 'text/csv', share_type: 'inspections' }),
  ]);
  const [name] = await files.list(EXPORTS_DIRECTORY);
  const lines = (await files.readText(`${EXPORTS_DIRECTORY}/${name}`)).split('\n');
  // One header and 25 rows, each ended by a line break, split into 27 parts, the last of them
  // empty.
  expect([lines.length, lines[0], lines[25], lines[26]]).toEqual([27, 'n,text', '24,"a;b"', '']);
});

// Both exports have the same name and day and so the same path. The events show that the second
// begins only after the first has finished.
it('takes no file away from an export that still writes it', async () => {
  const events: string[] = [];
  const write = (name: string, rows: string[][]) =>
    CsvWriter.PrebuiltWriter(['a'], rows, 'Table', (percent) => events.push(`${name} ${percent}`)).doExport();
  // Both are started before either is awaited; awaiting them one by one would prove nothing about
  // turns.
  await Promise.all([write('first', [['1']]), write('second', [])]);
  expect(events).toEqual(['first 0', 'first 100', 'second 100']);
});

it('ends in silence, and lets the next export run', async () => {
  const broken = () => {
    throw new Error('broken');
  };
  // This must resolve although the provider throws; a rejection would fail the test here.
  await new CsvWriter({ dataClass: { csvHeaders: broken, toCsvStrings: broken }, data: [1] }).doExport();
  await CsvWriter.PrebuiltWriter(['a'], []).doExport();
  expect(await files.list(EXPORTS_DIRECTORY)).toEqual([expect.stringMatching(/^export /)]);
});

it('writes a color as the user reads colors', () => {
  const item = PaletteItem.fromScan({
    scan: greyScan(0.2, 's1', { gloss: { gloss: 0.29 } }),
    notes: ' a\r\nb ',
  });
  // The null record adds no row, which the length of 1 below confirms.
  const { headers, rows } = colorTable([item, null], { colorFormat: 'hex' });
  // 12 columns up to the observer, 6 from L to hex, 1 for the format and 31 reflectances make 50.
  expect(headers).toHaveLength(50);
  expect(headers.join()).toMatch(
    /^datetime,name,code,brand,collection,serial,gloss,measurement_mode,attrs,notes,illuminant,observer,L,a,b,C,h,hex,Hex,refl_400,.*,refl_700$/,
  );
  expect(rows).toHaveLength(1);
  // For a flat curve of 0.2 the lightness is 116 × ∛0.2 − 16 = 51.8372 under any illuminant.
  expect(byHeader(headers, rows[0])).toMatchObject({
    name: 'Gescannte Farbe',
    serial: 'B1-7',
    gloss: '29.0',
    measurement_mode: 'SCE',
    notes: 'a, b',
    illuminant: 'D65',
    observer: '10',
    L: '51.8372',
    Hex: '#7c7c7c',
    refl_400: '0.20000',
  });
});

it('has columns for curves only when one may leave the app', () => {
  const colorZephor3 = greyScan(0.2, 's1', { model: '16.2', batch: 'cz2-2' });
  const oklab = { colorFormat: 'oklab' };
  // Index 17 is hex, the last of the fixed columns, so the slice shows that nothing follows the
  // three of the format.
  expect(colorTable([colorZephor3], oklab).headers.slice(17)).toEqual([
    'hex',
    'OKLab-L',
    'OKLab-a',
    'OKLab-b',
  ]);

  // The second scan's curve may be exported and brings the columns back; the first scan's cell
  // must still be empty.
  const { headers, rows } = colorTable([colorZephor3, greyScan(0.3, 's2')]);
  const reflectances = rows.map((row) => byHeader(headers, row).refl_550);
  expect(reflectances).toEqual(['', '0.30000']);
});

it('writes what of a comparison is there', () => {
  const named = { extra_data: { color_name: 'Kitchen' } };
  const [standard, sample] = [greyScan(0.2, 's1'), greyScan(0.23, 's2', named)].map(
    (scan) => scan.standardWrapper,
  );
  const comparisons = [
    { standardWrapper: standard, sampleWrapper: sample, extra_data: { notes: 'near\n' } },
    { standardWrapper: standard },
  ];
  const { headers, rows } = buildComparisonCsv(collectComparisonCsvInput(comparisons, currentExportOpts()));
  // 4 columns in front, 2 × 13 for the sides, 11 differences and 2 × 31 reflectances make 103.
  expect(headers).toHaveLength(103);
  // Two greys differ in lightness alone, so dE76 equals dL. The textile variant of CIE94 and CMC
  // 2:1 halve the weight of lightness: 1.6176 is half of 3.2351, and 1.4583 half of 2.9166.
  expect(byHeader(headers, rows[0])).toMatchObject({
    notes: 'near',
    std_name: 'Scanned Standard',
    smp_name: 'Kitchen',
    dL: '3.2351',
    dE2000: '3.1358',
    dE76: '3.2351',
    dE94t: '1.6176',
    dECMC11: '2.9166',
    dECMC21: '1.4583',
    std_refl_400: '0.20000',
    smp_refl_700: '0.23000',
  });
  expect(byHeader(headers, rows[1])).toMatchObject({ std_L: '51.8372', smp_name: '', smp_L: '', dL: '' });
});

it('compares with a color without a curve under what is known of it, and names these conditions', () => {
  // The curve rises from 0.1 to 0.7. A flat one would have the same Lab under both observers and
  // could not show which was used.
  const rising = Array.from({ length: 31 }, (_, index) => 0.1 + 0.02 * index);
  const scan = greyScan(0.2, 's1', { curve: rising });
  const lab = scan.colorReading.labColor('D50', 'TWO_DEGREE').toJSON();
  // The product holds no curve, only the scan's own Lab under D50 and 2°, so the difference is
  // zero only if the scan is compared under these conditions too.
  const product = Product.fromAppDataJSON({ uuid: 'p1', colors: [{ mcs: [{ batch: 'bx1-1', lab }] }] });
  const comparison = { standardWrapper: product.asWrapper(), sampleWrapper: scan.standardWrapper };
  const opts = { ...currentExportOpts(), illuminant: 'D50', observer: 'TEN_DEGREE' } as const;
  const { headers, rows } = buildComparisonCsv(collectComparisonCsvInput([comparison], opts));
  expect(byHeader(headers, rows[0])).toMatchObject({ observer: '2', dE2000: '0.0000' });

  const provider = new SingleProductCSVProvider('bx1-1');
  const [line] = provider.toCsvStrings(product);
  const cells = byHeader(provider.csvHeaders().split(','), line.split(','));
  // The Lab known under 2° must not appear in the 10° columns.
  expect(cells).toMatchObject({ D50_2_L: lab.L.toFixed(4), D50_10_L: '', D65_10_hex: '' });
});

it('writes one line for each color of a product, under all common conditions', () => {
  const provider = new SingleProductCSVProvider('bx1-1');
  const headers = provider.csvHeaders().split(',');
  const product = greyProduct([0.2, 0.5], { Name: 'Grey; light', Brand: 'Acme' });
  // Splitting at commas works because no cell here holds one, and csvEscape leaves "Grey; light"
  // unquoted.
  const lines = provider.toCsvStrings(product).map((line) => line.split(','));
  // The time, 8 identity columns, 14 × 8 values, the mode and 31 reflectances make 153.
  expect(headers).toHaveLength(153);
  expect(provider.toCsvStrings(null)).toEqual([','.repeat(152)]);
  expect(lines).toHaveLength(2);
  expect(byHeader(headers, lines[1])).toMatchObject({
    name: 'Grey; light',
    attrs: 'Grey; light',
    brand: 'Acme',
    gloss: '',
    A_2_mode: 'SCE',
    F7_10_L: '76.0693',
    spec_mode: 'SCE',
    refl_400: '0.5',
    refl_700: '0.5',
  });
});
