/*
 * Checks the QTX and CxF exporters from palette items or compared wrappers through to the text of
 * the file, along with wrappersToExportables, which groups comparisons under their standards. The
 * tests share one export directory that is emptied before each of them; written runs an exporter
 * and reads back the file it finds there. Records come from greyScan and greyProduct, whose flat
 * curves make the expected values easy to work out.
 */
import { joinApp } from '@/app/testing/joinApp';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { InspectionResult } from '@/datastore/records/InspectionResult';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { initTranslations } from '@/i18n/translate';
import { files } from '@/platform/files';
import { cleanExportsDir, EXPORTS_DIRECTORY } from '../exportFiles';
import { cxfFaults } from '../testing/cxfFaults';
import { greyProduct, greyScan } from '../testing/records';
import { CxFExport } from './CxFExport';
import { wrappersToExportables } from './exportables';
import { QTXExport, viewingStringForModelAndMode } from './QTXExport';

beforeAll(() => {
  joinApp();
  initTranslations();
  provideTestEnvironment();
});
beforeEach(cleanExportsDir);

/**
 * Takes the first name listed, so the directory must hold just the file of this export. A test
 * that exports twice has to empty it in between.
 */
async function written(writer?: { doExport(): Promise<void> }): Promise<string> {
  await writer?.doExport();
  const [name] = await files.list(EXPORTS_DIRECTORY);
  return files.readText(`${EXPORTS_DIRECTORY}/${name}`);
}

/** As the history reads a comparison. */
const compared = (standardWrapper: ColorWrapper, sampleWrapper: ColorWrapper) => {
  // The round trip through JSON gives each comparison its own copies of both wrappers. Two
  // comparisons with one standard thus share no object, and grouping can't rest on identity.
  const stored = InspectionResult.fromDbJSONString(
    new InspectionResult({ standardWrapper, sampleWrapper }).toDbJSONString(),
  );
  return { standard: stored.standardWrapper, sample: stored.sampleWrapper };
};
const colorZephor3 = { model: '16.2', batch: 'cz2-2' };

const values = (value: string, separator: string) => Array(31).fill(value).join(separator);
/**
 * In seconds the time is 1735732800.6, which QTX rounds to 1735732801 and CxF keeps with its
 * milliseconds.
 */
const inFolder = (scan: Scan, name: string) =>
  new PaletteItem({
    ...PaletteItem.fromScan({ scan }).toServerJSON(),
    name,
    locallyCreatedAt: '2025-01-01T12:00:00.600Z',
  });

it('writes a folder as QTX', async () => {
  // Written as it is, the first name would break its line and start a false section; the expected
  // text has one blank for the line break. The share 0.07 becomes percent as 0.07 * 100, which in
  // floating point is 7.000000000000001.
  const items = [
    inFolder(greyScan(0.07, 's1'), 'Door\r\n[STANDARD_DATA 7]'),
    inFolder(greyScan(0.5, 's2', { model: '17.0', batch: 'cz2-1' }), 'Wall'),
  ];
  const text = await written(QTXExport.withPaletteItems(items));
  expect(text).toBe(
    [
      '[STANDARD_DATA 0]',
      'STD_NAME=Door [STANDARD_DATA 7]',
      'STD_DATETIME=1735732801',
      'STD_INST_TYPE=Brantix 1',
      'STD_REFLPOINTS=31',
      'STD_REFLINTERVAL=10',
      'STD_REFLLOW=400',
      'STD_VIEWING=%R SAV  SCE d/0 UV Exc',
      `STD_R=${values('7.000000000000001', ',')}`,
      '[STANDARD_DATA 1]',
      'STD_NAME=Wall',
      'STD_DATETIME=1735732801',
      'STD_INST_TYPE=Brantix 3',
      'STD_REFLPOINTS=31',
      'STD_REFLINTERVAL=10',
      'STD_REFLLOW=400',
      'STD_VIEWING=%R USAV  45/0 UV Inc',
      `STD_R=${values('50', ',')}`,
      '',
    ].join('\n'),
  );
});

it('gives each color of a folder an id of its own in CxF, also when it lies there twice', async () => {
  // Both items are made from the scan s1. The first keeps that id and the second must get another,
  // because an XML id may stand only once in a document.
  const items = ['Door', 'Wall'].map((name) => inFolder(greyScan(0.07, 's1'), name));
  const ids = (await written(CxFExport.withPaletteItems(items))).match(/(?<=<Object .*Id=")[^"]+/g);
  expect(ids).toEqual(['s1', expect.not.stringMatching(/^s1$/)]);
});

it('writes what was compared with one saved scan as one standard with its samples', async () => {
  const [standard, near, far] = [greyScan(0.2, 's1'), greyScan(0.21, 's2'), greyScan(0.5, 's3')];
  // Curves of this model are refused, so the third comparison adds neither a sample nor a second
  // standard: three wrappers give one standard and two samples.
  const refused = greyScan(0.3, 's4', colorZephor3);
  const wrappers = [near, far, refused].map((sample) => compared(standard.toWrapper(), sample.toWrapper()));

  const qtx = await written(QTXExport.withWrappers({ wrappers }));
  const sections = qtx.split('\n\n').map((section) => section.split('\n'));
  expect(sections.map(([title, name]) => `${title} ${name}`)).toEqual([
    '[STANDARD_DATA 0] STD_NAME=Scanned Standard',
    '[BATCH_DATA 0] STD_NAME=Scanned Standard',
    '[BATCH_DATA 1] STD_NAME=Scanned Standard',
  ]);
  expect(sections[2].slice(3, 5)).toEqual(['BAT_NAME=Scanned Sample', 'BAT_INST_TYPE=Brantix 1']);

  // Without this the QTX file would still lie there, and written could read it again instead of
  // the CxF.
  await cleanExportsDir();
  const cxf = await written(CxFExport.withWrappers({ wrappers }));
  const objects = [...cxf.matchAll(/<Object ObjectType="(\w+)" Id="([^"]+)"/g)].map(
    ([, type, id]) => `${type} ${id}`,
  );
  expect(objects).toEqual(['Standard s1', 'Sample s2', 'Sample s3']);
  // StandardRef has to repeat the Id of the standard's object, here s1.
  expect(cxf).toContain('<DeltaCIELab ColorSpecification="brantix1_sce" StandardRef="s1">');
  expect(cxfFaults(cxf)).toEqual([]);
});

// The first standard has no saved scan behind it and the second is no scan at all. As compared
// makes new copies for each pair, one result with two samples shows that copies of one standard
// are still recognised as the same.
it.each([
  ['a scan that was never saved by itself', () => greyScan(0.2, '').colorReading.asWrapper()],
  ['a product', () => new ProductWithSelectedColor(greyProduct([0.2]))],
])('writes %s once, however often it was the standard', (_, makeStandard) => {
  const standard = makeStandard();
  const pairs = ['s2', 's3'].map((id) => compared(standard, greyScan(0.3, id).toWrapper()));
  expect(wrappersToExportables(pairs, 'bx1-1')).toMatchObject([
    { samples: [{ uuid: 's2' }, { uuid: 's3' }] },
  ]);
});

it('writes a standard once for each batch in which it was compared', () => {
  const curveOf = (batch: string, value: number) => ({
    batch,
    curve: { start: 400, step: 10, curve: Array(31).fill(value) },
  });
  // The sample s2 was read in bx1-1 and s3 in cz2-2, so the two comparisons settle on different
  // batches. Each needs the standard's curve from its own batch: 0.2 beside s2 and 0.4 beside s3.
  const batched_curves = [curveOf('bx1-1', 0.2), curveOf('cz2-2', 0.4)];
  const standard = greyScan(0.4, 's1', { model: '17.0', batch: 'cz2-2', batched_curves }).toWrapper();
  const samples = [greyScan(0.3, 's2'), greyScan(0.5, 's3', { model: '13.0', batch: 'cz2-2' })];
  const items = wrappersToExportables(samples.map((sample) => compared(standard, sample.toWrapper())));
  expect(items).toMatchObject([
    { standard: { batch: 'bx1-1', spectrum: { 0: 0.2 } }, samples: [{ uuid: 's2' }] },
    { standard: { batch: 'cz2-2', spectrum: { 0: 0.4 } }, samples: [{ uuid: 's3' }] },
  ]);
});

it('names a scan as the user has, also when it is exported alone', () => {
  const standard = greyScan(0.2, 's1', { extra_data: { color_name: 'Flur links' } }).toWrapper();
  expect(wrappersToExportables([{ standard }])[0].standard.name).toBe('Flur links');
});

it('writes a folder as CxF3', async () => {
  // The clock stands still so that the CreationDate of the file is known. nextTick and
  // setImmediate stay real, since file work that waits on them would hang under fake timers.
  jest.useFakeTimers({ now: new Date('2026-03-05T10:00:00Z'), doNotFake: ['nextTick', 'setImmediate'] });
  // The name holds signs that XML must escape and U+0007, which XML 1.0 does not allow. The
  // snapshot has the signs escaped and the control character gone.
  const items = [inFolder(greyScan(0.07, 's1'), 'Door & <Wall>\u0007')];
  const text = await written(CxFExport.withPaletteItems(items));
  jest.useRealTimers();
  // The collection goes on with specifications that no object here uses; the snapshot stops before
  // the second.
  expect(text.slice(0, text.indexOf('      <ColorSpecification Id="brantix1_sci"'))).toMatchInlineSnapshot(`
"<?xml version="1.0" encoding="UTF-8"?>
<CxF xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance" xmlns="http://colorexchangeformat.com/CxF3-core" xsi:schemaLocation="http://colorexchangeformat.com/CxF3-core CxF3_Core.xsd">
  <FileInformation>
    <Creator>quillet</Creator>
    <CreationDate>2026-03-05T10:00:00.000Z</CreationDate>
    <Description>Exported from quillet</Description>
  </FileInformation>
  <Resources>
    <ObjectCollection>
      <Object ObjectType="Standard" Id="s1" Name="Door &amp; &lt;Wall&gt;">
        <CreationDate>2025-01-01T12:00:00.600Z</CreationDate>
        <ColorValues>
          <ReflectanceSpectrum StartWL="400" ColorSpecification="brantix1_sce">0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07 0.07</ReflectanceSpectrum>
        </ColorValues>
      </Object>
    </ObjectCollection>
    <ColorSpecificationCollection>
      <ColorSpecification Id="brantix1_sce">
        <TristimulusSpec>
          <Illuminant>D50</Illuminant>
          <Observer>2_Degree</Observer>
          <Method>E308_Table5</Method>
        </TristimulusSpec>
        <MeasurementSpec>
          <MeasurementType>Spectrum_Reflectance</MeasurementType>
          <GeometryChoice>
            <SphereGeometry>Specular_Excluded</SphereGeometry>
          </GeometryChoice>
          <WavelengthRange StartWL="400" Increment="10"/>
          <CalibrationStandard>Ceramic</CalibrationStandard>
          <Aperture>SAV</Aperture>
          <Device>
            <Manufacturer>Quillet, Inc.</Manufacturer>
            <Model>Brantix 1</Model>
            <DeviceClass>DeviceClass_Spot</DeviceClass>
            <DeviceFilter>Filter_None</DeviceFilter>
            <DeviceIllumination>M2_UVExcluded</DeviceIllumination>
            <DevicePolarization>false</DevicePolarization>
          </Device>
        </MeasurementSpec>
      </ColorSpecification>
"
`);
});

it.each([
  ['17.0', 'cz2-0', 'brantix3_m0'],
  ['17.0', 'cz2-3', 'brantix3_m3'],
  ['13.0', 'cz2-1', 'brantix2_m1'],
  ['16.0', 'cz2-2', 'instrument16_0_m2'],
])('says in CxF how model %s measures in batch %s', async (model, batch, id) => {
  // 3f1c starts with a digit and occurs twice, and a/b holds a slash. None of them can stand as an
  // Id unchanged, so the empty list of faults shows that the export makes them valid and distinct.
  const scans = ['3f1c', '3f1c', 'a/b'].map((uuid) => greyScan(0.2, uuid, { model, batch }));
  const folder = await written(CxFExport.withPaletteItems(scans.map((scan) => inFolder(scan, 'Door'))));
  expect(folder).toContain(`<ReflectanceSpectrum StartWL="400" ColorSpecification="${id}">`);
  expect(cxfFaults(folder)).toEqual([]);
});

it('gives every standard a name of its own', async () => {
  const items = [
    inFolder(greyScan(0.1, 's1'), 'Door'),
    inFolder(greyScan(0.2, 's2'), 'Door'),
    inFolder(greyScan(0.3, 's3'), ''),
  ];
  const names = [...(await written(QTXExport.withPaletteItems(items))).matchAll(/STD_NAME=(.*)/g)].map(
    ([, name]) => name,
  );
  // One random id has 21 characters: it follows the repeated Door, and stands alone where the name
  // is empty.
  expect(names).toEqual([
    'Door',
    expect.stringMatching(/^Door[\w-]{21}$/),
    expect.stringMatching(/^[\w-]{21}$/),
  ]);
});

it('lets no curve out that must stay', () => {
  const grey = greyScan(0.2, 's1').toWrapper();
  const refused = greyScan(0.2, 's2', colorZephor3).toWrapper();
  const corvane = greyProduct([0.2], { Vendor: 'Corvane, Inc.' });
  const corvaneWrapper = new ProductWithSelectedColor(corvane);
  // In turn: a standard of the refused model, a product of a refused vendor as standard, the same
  // product as sample, and a sample with no standard. Each rules out its whole pair, even where
  // the other colour could go out.
  const pairs = [
    { standard: refused },
    { standard: corvaneWrapper, sample: grey },
    { standard: grey, sample: corvaneWrapper },
    { sample: grey },
  ];
  expect(wrappersToExportables(pairs)).toEqual([]);
  // For QTX a grey standard with a refused sample does not make the list exportable; for CxF a
  // lone grey standard among unusable pairs is enough.
  expect(QTXExport.wrappersAreExportable([...pairs, { standard: grey, sample: refused }])).toBe(false);
  expect(CxFExport.wrappersAreExportable([...pairs, { standard: grey }])).toBe(true);
  expect(CxFExport.paletteItemIsExportable(PaletteItem.fromProduct({ product: corvane }))).toBe(false);
  // In a folder the scan lies a level deeper.
  const inOneFolder = new ProductWithSelectedColor(inFolder(greyScan(0.2, 's2', colorZephor3), 'Door'));
  expect(wrappersToExportables([{ standard: grey, sample: inOneFolder }])).toMatchObject([
    { standard: { uuid: 's1' }, samples: [] },
  ]);
});

// Model 11.1 has a single geometry, so the mode M2 given with it has no effect. The other models
// follow the mode, and without one they get the geometry of M2, whose text ends in UV Exc.
it.each([
  ['11.1', 'M2', '%R SAV  SCI d/0 UV Exc'],
  ['13.0', undefined, '%R USAV  45/0 UV Exc'],
  ['13.0', 'M1', '%R USAV  45/0 UV Inc'],
  ['17.0', 'SCI', '%R SAV  SCI d/0 UV Exc'],
  ['16.0', undefined, '%R USAV  45/0 UV Exc'],
])('names the geometry of model %s in mode %s', (model, mode, text) =>
  expect(viewingStringForModelAndMode(model, mode)).toBe(text),
);
