/*
 * Checks that saved colours, folders and comparisons survive being written as JSON and read again,
 * with the titles, colours and chosen indexes they had. Most cases send a record through the
 * stored helper, build a new one from the result and compare what it shows. Others cover copying,
 * reordering a product's colours, picture paths on both platforms and the values used when a side
 * of a comparison can't be read.
 */
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { GenericLabColorProduct } from '@/color/GenericLabColorProduct';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { Lab } from '@/color-science/Lab';
import { files } from '@/platform/files';
import { host } from '@/platform/host';
import { InspectionResult } from './InspectionResult';
import { Palette } from './Palette';
import { PaletteItem } from './PaletteItem';

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
});
// Also puts back the properties set with replaceProperty, so that a change of host.os doesn't
// reach the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Goes through text as real storage does: keys with undefined values vanish, and class instances
 * become plain objects.
 */
const stored = (record: { toAppDataJSON(): unknown }) => JSON.parse(JSON.stringify(record.toAppDataJSON()));

const lab = new Lab({ L: 50, a: 10, b: -10 });
/**
 * A function, so that each test gets its own scan; writeDetails changes the scan an item holds.
 */
const scan = () => Scan.fromColorReading(ColorReading.fromJSON(colorZephor3Scan));
/**
 * The attributes become a list of objects with one key each, which is the form that attrs has in
 * the JSON here.
 */
const product = (attributes: Record<string, string> = { Name: 'Sun', Code: 'S1', Vendor: 'Acme' }) =>
  Product.fromAppDataJSON({
    uuid: 'p1',
    attrs: Object.entries(attributes).map(([key, value]) => ({ [key]: value })),
    colors: [{ hex: '#aabbcc', lab }],
  });

describe('a saved colour', () => {
  // One row for each kind of source, with the key under which it must be stored. The last row has
  // a reading without senseValues, which readScan turns into null, so that no source is left.
  it.each<[string, () => PaletteItem, object]>([
    [
      'a product',
      () => PaletteItem.fromProduct({ product: product() }),
      { title: 'Sun', subtitle: 'S1', colors: 1, source: 'product' },
    ],
    [
      'a scan with a curve',
      () => PaletteItem.fromScan({ scan: scan() }),
      {
        title: 'Gescannte Farbe',
        subtitle: expect.stringMatching(/^#/),
        colors: 1,
        source: 'spectrumReading',
      },
    ],
    [
      'a scan without one',
      () => PaletteItem.fromScan({ scan: new ColorReading({ model: '4.0', raw_color: [1, 2, 3] }) }),
      { title: 'Gescannte Farbe', subtitle: expect.stringMatching(/^#/), colors: 1, source: 'chromaReading' },
    ],
    [
      'a picture',
      () => PaletteItem.fromLocalImage({ uri: '/a.jpg' }),
      { title: '', subtitle: '', colors: 0, source: 'image' },
    ],
    [
      'a bare colour',
      () => PaletteItem.fromScanOrProduct(GenericLabColorProduct.fromLabColor(lab)),
      { title: lab.hex(), subtitle: lab.hex(), colors: 1, source: 'webColor' },
    ],
    [
      'a reading without raw values',
      () => new PaletteItem({ chromaReading: { batch: '95' } }),
      { title: '', subtitle: 'Unknown type', colors: 0, source: undefined },
    ],
  ])('is stored and read back: %s', (_, make, expected) => {
    const json = stored(make());
    const item = new PaletteItem(json);
    // Writing the item that was read must give the same JSON, ids included; an id made anew on
    // reading would show up here.
    expect(stored(item)).toEqual(json);
    expect({
      title: item.title(),
      subtitle: item.subtitleString(),
      colors: item.colors().length,
      source: ['product', 'spectrumReading', 'chromaReading', 'image', 'webColor'].find((key) => key in json),
    }).toEqual(expected);
  });

  it('is copied as a new record with all that the user gave it', () => {
    const item = PaletteItem.fromProduct({ product: product(), paletteID: 'folder', notes: 'matt' });
    // Sets isSynced and isDeleted to true on purpose: the copy must start with both false, while
    // the texts go along.
    Object.assign(item, { itemName: 'Door', jobName: 'J1', isSynced: true, isDeleted: true });
    item.substrate = 'Wood';
    const copy = item.copy();
    expect(copy.uuid).not.toBe(item.uuid);
    expect(copy).toMatchObject({
      itemName: 'Door',
      notes: 'matt',
      paletteID: 'folder',
      jobName: 'J1',
      substrate: 'Wood',
      isSynced: false,
      isDeleted: false,
    });
  });

  it('shows the colour that was chosen of a product with several', () => {
    const colors = [10, 20, 30].map((L) => ({ lab: new Lab({ L, a: 0, b: 0 }) }));
    const several = Product.fromAppDataJSON({ colors });
    const item = PaletteItem.fromScanOrProduct(several, 1);
    // Goes through the server form once more, so that the order is shown to be stored and not just
    // held in memory.
    expect(new PaletteItem(item.toServerJSON()).colors().map((color) => color.labColor().L)).toEqual([
      20, 10, 30,
    ]);
    // The source must keep its order, since only the item's own product is rearranged.
    expect(several.colors().map((color) => color.labColor().L)).toEqual([10, 20, 30]);
  });

  it.each(['/old/Documents/images/a.jpg', 'file:///old/Documents/images/a.jpg'])(
    'finds its picture again after an update of the app has moved its documents: %s',
    (uri) => {
      const item = PaletteItem.fromLocalImage({ uri });
      jest.replaceProperty(host, 'os', 'ios');
      // On iOS only a.jpg is kept of either path and put behind the present documents folder; on
      // Android, below, the path comes back unchanged.
      expect(item.previewImageUri()).toBe(`private://${files.documents}/images/a.jpg`);
      jest.replaceProperty(host, 'os', 'android');
      expect(item.previewImageUri()).toBe(uri);
      item.replaceLocalImageWithUrl('https://pictures/a.jpg');
      expect([item.localImagePath(), item.images()]).toEqual([null, ['https://pictures/a.jpg']]);
    },
  );

  it('shows a bare colour under the illuminant that is asked for', () => {
    const item = new PaletteItem({ webColor: lab });
    const shown = item.selectedColor().labColor('D65', 'TEN_DEGREE');
    expect(shown).toMatchObject({ illuminant: 'D65', batch: 'unknown', model: undefined });
    // Compared with a tolerance, as the conversion between illuminants works with floating point
    // numbers.
    expect(shown.L).toBeCloseTo(lab.toIlluminant('D65').L);
  });
});

it('keeps the items of a shared folder out of its stored form', () => {
  // The name is null here to show that the constructor turns it into an empty text.
  const folder = new Palette({ _id: 'shared', name: null, paletteItems: [{ _id: 'i', name: 'Door' }] });
  folder.clientName = 'Smith';
  expect(folder.paletteItems?.[0].itemName).toBe('Door');
  // lastViewedAt would be the first key, but it is undefined and drops out in stringify;
  // paletteItems is missing because toServerJSON doesn't write it.
  expect(Object.keys(stored(folder)).slice(0, 4)).toEqual(['name', 'notes', 'extra_data', 'isDeleted']);
  expect(stored(folder)).toMatchObject({ _id: 'shared', name: '', extra_data: { client_name: 'Smith' } });
});

describe('a comparison', () => {
  const sides = (result: InspectionResult) =>
    [result.sampleWrapper, result.standardWrapper].map((wrapper) => wrapper?.product?.constructor.name);

  it('is stored with both colours and the chosen colour of each', () => {
    const item = PaletteItem.fromScan({ scan: scan(), paletteID: 'folder' });
    const json = stored(
      new InspectionResult({
        sampleWrapper: product().asWrapper().withSelectedIndex(2),
        standardWrapper: scan().colorReading.asWrapper(),
        deltaE: { type: 'de_76', result: 1.5 },
      }),
    );
    const read = InspectionResult.fromDbJSONString(JSON.stringify(json));
    expect(sides(read)).toEqual(['Product', 'Scan']);
    expect(read).toMatchObject({ isSynced: true, deltaE: { type: 'de_76', result: 1.5 } });
    expect(read.sampleWrapper?.selectedIndex).toBe(2);
    // The standard went in as a bare reading and comes back as a Scan, so only its serial is
    // compared.
    expect(stored(read)).toMatchObject({
      ...json,
      standard: expect.objectContaining({ serial: 'CZ3-0001' }),
    });

    // The stored item has a paletteID and is read as a PaletteItem. The live one is taken as the
    // wrapper itself, whose product is the scan.
    const ofFolder = { sample: stored(item), standardWrapper: item };
    expect(sides(new InspectionResult(ofFolder))).toEqual(['PaletteItem', 'Scan']);
  });

  it('has no colour on a side of an unknown kind', () => {
    // With no paletteID, no batch and serial and no uuid, the JSON fits no kind, and the missing
    // deltaE falls back to 500.
    const result = new InspectionResult({ sample: { hex: '#fff' } });
    expect([sides(result), result.extra_data, result.deltaE.result]).toEqual([
      [undefined, undefined],
      { notes: '' },
      500,
    ]);
  });
});
