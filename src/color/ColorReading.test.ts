/*
 * Checks how a reading is parsed from its JSON forms, written back, and asked for colours, curves
 * and library entries. Several tests save and reload a reading and compare the two results, so
 * that repeated saving neither loses nor adds anything. Others build small readings with distinct
 * lightness or reflectance values, so the number that comes back tells which source answered. The
 * edition flag is shared by all readings and is therefore reset before each test.
 */
import { yellowCurve } from '@/color-science/testing/yellowCurve';
import { ColorReading } from './ColorReading';
import { colorZephor3Scan } from './testing/colorZephor3Scan';
import { provideTestEnvironment } from './testing/provideTestEnvironment';

/**
 * The trip through text drops properties that are undefined, as real storage would, so that
 * toEqual compares what survives a save.
 */
const stored = (value: unknown) => JSON.parse(JSON.stringify(value));
const conditions = { illuminant: 'D50', observer: '2°' };
const batches = (reading: ColorReading) => reading.batched_labs.map(({ batch }) => batch);

beforeEach(() => {
  provideTestEnvironment();
  // The config object is static and the edition test switches this flag on; without the reset the
  // value would leak into later tests.
  ColorReading.config.isNQ = false;
});

describe('a spectral reading', () => {
  // Built while the tests are collected, before beforeEach has run. This is possible because the
  // Labs are worked out later, on first access inside a test.
  const reading = ColorReading.fromJSON(colorZephor3Scan);

  it('supports the batches of its curves and Labs', () => {
    expect(reading.supported_batches).toEqual(['bx1-2', 'cz2-2', 'po-2', '95', '99', 'adjusted']);
  });

  it('keeps everything through both written forms', () => {
    const appData = stored(reading.toAppDataJSON());
    expect(appData).toMatchObject({ start: 400, step: 10, curve: yellowCurve, senseValues: { length: 32 } });
    expect(appData.batched_curves).toHaveLength(3);
    expect(appData.unifiedBatchLabs).toHaveLength(50);
    expect(appData).not.toHaveProperty('adjLab');

    // Reading the saved data and writing it again must give the same data, so the app data form is
    // a fixed point.
    expect(stored(ColorReading.fromAppDataJSON(appData))).toEqual(appData);
    expect(batches(ColorReading.fromJSON(stored(reading)))).toEqual(batches(reading));
  });
});

it('does not grow when it is saved again, even if its curves name no batch', () => {
  const curve = { start: 400, step: 10, curve: yellowCurve };
  // The curve entry has no batch, so nothing but its position and content could tie stored Labs to
  // it. If stored Labs were added to freshly computed ones, the batch list would be longer after
  // the reload.
  const reading = ColorReading.fromJSON({ model: '17.0', ...curve, batched_curves: [{ curve }] });
  const saved = stored(reading.toAppDataJSON());
  expect(batches(ColorReading.fromAppDataJSON(saved))).toEqual(batches(reading));
});

it('reads the shared fields of every form', () => {
  const reading = new ColorReading({
    batch: 'cz2-2$$v7',
    battery: 0,
    is_charging: false,
    gloss: { gloss: 0.125, sense_values: [1] },
    extra_data: { job_name: '', scan_avg: 3 },
  });
  // A battery of 0 becomes null, while a charging state of false is kept because it is a real
  // boolean.
  expect(reading).toMatchObject({ batch: 'cz2-2', battery: null, is_charging: false });
  // 0.125 times 100 is 12.5, which rounds to 13 and gives 0.13; the other gloss fields are carried
  // along.
  expect(reading.gloss).toEqual({ gloss: 0.13, sense_values: [1] });
  // Missing known keys are filled with null, an empty text stays empty, and a key outside that
  // set, scan_avg, is kept.
  expect(reading.extra_data).toEqual({
    client_name: null,
    job_name: '',
    project_name: null,
    substrate: null,
    sig: null,
    scan_avg: 3,
  });
});

it.each([
  [
    'calibration delta below 1',
    { delta_to_uncorrected_field_calibration: 0.99, is_shutter_closed: false },
    true,
  ],
  ['calibration delta of 1', { delta_to_uncorrected_field_calibration: 1, is_shutter_closed: true }, false],
  ['own word of the instrument', { is_shutter_closed: true }, true],
  ['neither', {}, false],
])('tells a closed shutter by: %s', (_, json, expected) => {
  // A calibration delta outranks the instrument's own flag: a delta of 1 gives false although the
  // flag says true.
  expect(new ColorReading(json).is_shutter_closed).toBe(expected);
});

it.each([
  ['16.2', ['16.2', '16.0', '16.2']],
  ['16.0', ['16.0', '16.0', '16.0']],
  [17, ['17.0', '16.0', '17.0']],
])('gives the curves of model %s their models', (model, expected) => {
  // Two curves share a batch. The first takes the model of the reading and the repeated one comes
  // out as 16.0, whatever that model is; a numeric 17 is read as 17.0.
  const curve = { start: 400, step: 10, curve: yellowCurve };
  const batched_curves = ['cz2-2', 'cz2-2', 'bx1-2'].map((batch) => ({ batch, curve }));
  expect(new ColorReading({ model, batched_curves }).batched_curves?.map((it) => it.model)).toEqual(expected);
});

describe('a Color Zephor 1 reading', () => {
  const lab = (L: number) => ({ L, a: 1, b: 2, ...conditions });
  // There is no curve here, so each answer must come from a stored Lab. The lightness values all
  // differ, which shows the one that was used.
  const json = {
    model: '4.0',
    batch: '95',
    raw_color: [1, 2, 3],
    adjusted_lab: lab(40),
    adjusted_lab_10_degree: lab(41),
    batched_labs: [
      { batch: '95', lab: lab(50) },
      { batch: '99', lab: lab(51) },
      { batch: 'cz2-2', lab: lab(52) },
    ],
  };
  const reading = ColorReading.fromJSON(json);

  it('keeps only its own batches, however often it is saved', () => {
    const once = stored(reading.toAppDataJSON());
    // The saved main Lab is that of batch 95 with L 50, not the adjusted Lab with L 40, and the
    // three raw colours appear under named keys.
    expect(once).toMatchObject({ lab: { L: 50 }, senseValues: { senseRed: 1, senseGreen: 2, senseBlue: 3 } });
    const again = ColorReading.fromAppDataJSON(once);
    expect(batches(again)).toEqual(['95', '99']);
    expect(stored(again.toAppDataJSON())).toEqual(once);
  });

  it('comes back whole from the form for the instrument module', () => {
    expect(stored(ColorReading.fromJSON(stored(reading)))).toEqual(stored(reading));
  });

  // The rows walk down the fallbacks of toLab. Batch 95 has no 10° Lab, so its D50 2° Lab with L
  // 50 answers, labelled adjusted; bx1-2 has no Lab at all, so the adjusted Labs with L 40 and 41
  // answer.
  it.each([
    ['exact value', 'D50', 'TWO_DEGREE', '99', { L: 51, batch: '99', model: '4.0' }],
    [
      '10° from the 2° value of the batch',
      'D50',
      'TEN_DEGREE',
      '95',
      { L: 50, batch: 'adjusted', model: '4.0' },
    ],
    ['adjusted Lab for a batch it lacks', 'D50', 'TWO_DEGREE', 'bx1-2', { L: 40, batch: 'adjusted' }],
    ['10° adjusted Lab for a batch it lacks', 'D50', 'TEN_DEGREE', 'bx1-2', { L: 41, batch: 'adjusted' }],
  ] as const)('answers with the %s', (_, illuminant, observer, batch, expected) => {
    const lab = reading.labColor(illuminant, observer, { batch });
    expect({ ...lab }).toMatchObject({ ...expected, L: expect.closeTo(expected.L, 6) });
  });
});

describe('the colour of a reading', () => {
  // A constant curve of 31 points from 400 to 700 reflects every wavelength alike, so its colour
  // is neutral and its lightness follows from the reflectance alone.
  const flat = (value: number) => ({ start: 400, step: 10, curve: Array(31).fill(value) });
  const reading = ColorReading.fromJSON({
    model: '16.2',
    batch: 'cz2-2',
    ...flat(0.9),
    batched_curves: [
      { batch: 'cz2-2', curve: flat(0.5) },
      { batch: 'cz2-2', curve: flat(0.2) },
    ],
  });

  it.each([
    ['the curve of batch and model', { batch: 'cz2-2', model: '16.0' }, 0.2],
    ['the first curve of the batch for an unknown model', { batch: 'cz2-2', model: '4.0' }, 0.5],
    ['the main curve when no batch is asked for', {}, 0.9],
    ['the main curve for an unknown batch', { batch: 'po-2' }, 0.9],
  ])('comes from %s', (_, options, reflectance) => {
    expect(reading.spectrum(options)?.curve[0]).toBe(reflectance);
    const expected = reading.labColor('D65', 'TEN_DEGREE', options).L;
    // This is the CIE lightness formula for a neutral colour: a reflectance of 0.5 gives 116 ×
    // 0.794 − 16, about 76.1.
    expect(116 * Math.cbrt(reflectance) - 16).toBeCloseTo(expected, 1);
  });

  it('is black without any data', () => {
    // The bare constructor sets no Labs and no curve, so toLab runs through to its last resort.
    const empty = new ColorReading();
    expect({ ...empty.labColor('D65', 'TEN_DEGREE', { batch: '95' }) }).toMatchObject({
      L: 0,
      a: 0,
      b: 0,
      batch: 'adjusted',
    });
    expect(empty.spectrum()).toBeNull();
  });
});

it('finds the values of an instrument that writes its observer as "10°"', () => {
  const lab = { L: 50, a: 1, b: 2, illuminant: 'D65', observer: '10°' };
  const reading = ColorReading.fromJSON({ model: '16.0', batched_labs: [{ batch: 'cz2-2', lab }] });
  // The batch proves an exact match: with no D50 Lab and no adjusted Lab, a miss would end in
  // black.
  expect(reading.labColor('D65', 'TEN_DEGREE', { batch: 'cz2-2' })).toMatchObject({ L: 50, batch: 'cz2-2' });
});

it('uses the own "95" calibration of the Norvette edition', () => {
  const json = {
    batched_labs: [
      { batch: '95', lab: { L: 50, a: 0, b: 0, ...conditions } },
      { batch: '95_cz2_nq', lab: { L: 60, a: 0, b: 0, ...conditions } },
    ],
  };
  // Builds a new reading on each call, because a reading keeps its Labs once they are worked out
  // and would not notice the changed flag.
  const lightness = () => ColorReading.fromJSON(json).batched_labs.map(({ L }) => L);
  expect(lightness()).toEqual([50, 60]);
  ColorReading.config.isNQ = true;
  expect(lightness()).toEqual([60, 60]);
});

it('becomes measured colours of a library: one for each curve, else one for each batch', () => {
  const spectral = ColorReading.fromJSON(colorZephor3Scan).toMeasuredColors('editor@example.com');
  expect(spectral.map(({ batch }) => batch)).toEqual(['bx1-2', 'cz2-2', 'po-2']);
  expect(spectral[0]).toMatchObject({
    model: '16.2',
    measurement_device: { measurement_device_uuid: 'CZ3-0001', trust_level: 100 },
    measurement_device_class: { model: '16.2', batch: 'cz2-2' },
    spectrum_labs: { length: 16 },
    scanner: 'editor@example.com',
  });

  const lab = (illuminant: string, L: number) => ({ L, a: 0, b: 0, illuminant, observer: '2°' });
  // Batch 95 is represented by its D50 Lab with L 20, although the one for A comes first; batch 99
  // has no D50 Lab and uses D65. All Labs of a batch still go into spectrum_labs.
  const batched_labs = [
    { batch: '95', lab: lab('A', 10) },
    { batch: '95', lab: lab('D50', 20) },
    { batch: '99', lab: lab('D65', 30) },
  ];
  const colors = ColorReading.fromJSON({ model: '4.0', batched_labs }).toMeasuredColors('me');
  expect(colors).toMatchObject([
    { batch: '95', lab: { L: 20 }, spectrum_labs: { length: 2 } },
    { batch: '99', lab: { L: 30 }, spectrum_labs: { length: 1 } },
  ]);
});
