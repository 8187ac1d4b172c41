/*
 * Checks that a scan survives storage, and that uuid, time, notes and title pass correctly between
 * a Scan and the ColorReading inside it.
 */
import { ColorReading } from './ColorReading';
import { Scan } from './Scan';
import { colorZephor3Scan } from './testing/colorZephor3Scan';
import { provideTestEnvironment } from './testing/provideTestEnvironment';

/**
 * Going through JSON text drops undefined fields and turns instances into plain objects, as
 * storing does.
 */
const stored = (value: unknown) => JSON.parse(JSON.stringify(value));

beforeEach(() => provideTestEnvironment());

it('is stored as one record with its reading', () => {
  const scan = new Scan({ colorReading: ColorReading.fromJSON(colorZephor3Scan) });
  const json = stored(scan.toServerJSON());
  expect(json).toMatchObject({ _id: scan.uuid, serial: 'CZ3-0001', appVersionCreator: '5.12.0' });
  // The uuid travels as `_id` alone, and the state of syncing stays out of the record.
  for (const key of ['uuid', 'isSynced', 'syncFailCount']) expect(json).not.toHaveProperty(key);
  // The set folds repeats, so both observers have to occur and no other may.
  expect(new Set(JSON.stringify(json).match(/"observer":"[^"]*"/g))).toEqual(
    new Set(['"observer":"TWO_DEGREE"', '"observer":"TEN_DEGREE"']),
  );

  // The stored `_id` has to come back as the reading's scan uuid, or saving again would make a
  // second record.
  const read = new Scan(json);
  expect(read.extra_data_scan_id).toBe(scan.uuid);
  expect(Scan.fromColorReading(read.colorReading).uuid).toBe(scan.uuid);
});

it('keeps its time when it is saved again from its reading', () => {
  const locallyCreatedAt = '2024-05-06T07:08:09.000Z';
  const scan = new Scan({
    ...stored(ColorReading.fromJSON(colorZephor3Scan).toAppDataJSON()),
    locallyCreatedAt,
  });
  expect(Scan.fromColorReading(scan.colorReading).locallyCreatedAt).toBe(locallyCreatedAt);

  // Read back from its app data alone, the reading falls back to `created_at`.
  const inPalette = ColorReading.fromAppDataJSON(stored(scan.colorReading.toAppDataJSON()));
  expect(Scan.fromColorReading(inPalette).locallyCreatedAt).toBe(inPalette.created_at);
});

it('hands on its notes and its uuid', () => {
  // Empty notes and a missing `sigv1` both become null, while unrelated entries such as
  // `top_match` stay.
  const scan = Scan.fromColorReading(
    ColorReading.fromJSON({ ...colorZephor3Scan, extra_data: { notes: '', top_match: { delta_e: 1 } } }),
  );
  expect(scan.toWrapper().selectedColor()).toBe(scan.colorReading);
  expect(scan.colorReading.extra_data).toMatchObject({
    notes: null,
    sigv1: null,
    top_match: { delta_e: 1 },
    scan_uuid: scan.uuid,
  });
});

it('shows the translated title, a bare reading its colour name', () => {
  const named = { extra_data: { color_name: 'Mustard' } };
  expect([new ColorReading(), new ColorReading(named)].map((reading) => reading.title())).toEqual([
    'Scanned Color',
    'Mustard',
  ]);
  // Inside a scan the translated title wins over the colour name.
  expect(new Scan(named).colorReading.name()).toBe('Gescannte Farbe');
});
