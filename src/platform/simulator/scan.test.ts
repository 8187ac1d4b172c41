/*
 * Checks what a scan of a given surface records, how surfaces may be described, and how readings
 * are judged in calibration and verification. `instrumentOn` puts a new instrument on a surface,
 * `scanOf` scans it once, and `reading` brings the record into the form in which the app hands it
 * back. No clock is involved, as the scan functions answer at once.
 */
import { ColorReading } from '@/color/ColorReading';
import { ciede2000 } from '@/color-science/ciede2000';
import type { Conditions } from '@/color-science/conditions';
import type { ScanRecord } from '../nativeModules/Colorimeter.types';
import { findCalibrationFailure, verify } from './calibration';
import { newInstrument } from './Instrument';
import { scanColor, scanForCalibration } from './scan';
import { readSurfaceList, type SurfaceInput } from './surface';

const instrumentOn = (model: string, surface: SurfaceInput | SurfaceInput[]) => ({
  ...newInstrument(model, `sim-${model}`),
  surfaces: readSurfaceList(surface),
});

/**
 * Drops the changed instrument that a scan also returns, so each call starts from a new one.
 */
const scanOf = (model: string, surface: SurfaceInput, mode?: string): ScanRecord =>
  scanColor(instrumentOn(model, surface), mode).record;

const batchesOf = (list: readonly { batch: string }[] = []) => list.map(({ batch }) => batch).join(' ');

describe('a scan record', () => {
  // One Lab of the batch for each entry of `allConditions`.
  const sixteen = Array(16).fill('cz2-2').join(' ');
  const optionalKeys = ['adjusted_lab', 'curve', 'gloss', 'is_shutter_closed'];

  // The columns are the model, the length of `raw_color`, the batches of the curves, those of the
  // Labs, and the optional keys present. 32 is a curve of 31 points with its last one repeated; 3
  // are the counts of the first Color Zephor.
  test.each([
    ['4.0', 3, '', '95 99', 'adjusted_lab is_shutter_closed'],
    ['4.1', 3, '', '95 99', 'adjusted_lab is_shutter_closed'],
    ['16.0', 32, '', `${sixteen} 95 99`, 'adjusted_lab gloss is_shutter_closed'],
    ['16.2', 32, 'bx1-2 cz2-2 po-2', `${sixteen} 95 99`, 'adjusted_lab curve gloss is_shutter_closed'],
    ['17.0', 32, 'bx1-1 bx1-2 cz2-0 cz2-1 cz2-2 cz2-3 po-2', '', 'curve gloss is_shutter_closed'],
    ['12.0', 32, 'bx1-3', '95 99', 'curve'],
    ['11.0', 32, 'bx1-1', '', 'curve'],
    ['11.1', 32, 'bx1-2', '', 'curve'],
    ['13.0', 32, 'cz2-2', '', 'curve'],
  ])('of model %s', (model, rawCount, curves, labs, keys) => {
    const record = scanOf(model, 'brown');
    expect(record.raw_color).toHaveLength(rawCount);
    expect(batchesOf(record.batched_curves)).toBe(curves);
    expect(batchesOf(record.batched_labs)).toBe(labs);
    expect(optionalKeys.filter((key) => key in record).join(' ')).toBe(keys);
  });

  test('of a print instrument holds the batch of its mode', () => {
    expect(batchesOf(scanOf('13.0', 'brown', 'm1').batched_curves)).toBe('cz2-1');
  });
});

describe('surfaces', () => {
  const d50: Conditions = { illuminant: 'D50', observer: 'TWO_DEGREE' };
  const d65: Conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' };
  const labOf = (surface: SurfaceInput, { illuminant, observer }: Conditions) =>
    ColorReading.fromJSON(scanOf('16.2', surface)).toLab(illuminant, observer);

  // Each row gives the Lab under D50 and 2°, then under D65 and 10°. A flat reflectance of 0.2 has
  // L = 116 × 0.2^(1/3) − 16 = 51.84 and stays neutral under both.
  test.each<[SurfaceInput, number[], number[]]>([
    ['yellow', [72.92, 8.03, 66.41], [70.48, 9.96, 64.09]],
    ['grey-blue', [59.01, -1.62, -4.04], [59.23, -1.34, -3.81]],
    ['blue-green', [41.96, -19.82, -10.6], [43.16, -20.32, -7.6]],
    ['brown', [56.11, 2.37, 21.86], [55.27, 1.32, 22.14]],
    ['white tile', [96, 0, 0], [96, 0, 0]],
    ['green tile', [53.82, -48.86, 26.03], [53.92, -43.96, 29.48]],
    ['blue tile', [38.16, 14.96, -48.94], [41.03, 12.69, -44.76]],
    [0.2, [51.84, 0, 0], [51.84, 0, 0]],
  ])('%s', (surface, underD50, underD65) => {
    const near = (conditions: Conditions, [L, a, b]: number[]) => {
      const lab = labOf(surface, conditions);
      expect(Math.hypot(lab.L - L, lab.a - a, lab.b - b)).toBeLessThan(0.15);
    };
    near(d50, underD50);
    near(d65, underD65);
  });

  test('a hex colour stands under D65 and 2°, as on a screen', () => {
    expect(labOf('#336699', { illuminant: 'D65', observer: 'TWO_DEGREE' }).hex()).toBe('#336699');
  });

  test('one batch can see another colour', () => {
    const lab = { L: 40, a: 10, b: -5 };
    const { batched_curves: curves } = scanOf('17.0', { surface: 'yellow', batches: { 'bx1-2': lab } });
    const reading = ColorReading.fromJSON({ batched_curves: curves });
    expect(ciede2000(reading.toLab('D50', 'TWO_DEGREE', { batch: 'bx1-2' }), lab)).toBeLessThan(0.01);
    // The other batches keep the yellow of the surface.
    expect(reading.toLab('D50', 'TWO_DEGREE', { batch: 'cz2-2' }).L).toBeCloseTo(72.92, 1);
  });

  test('a list gives each colour scan its own, and the last one stays', () => {
    // Each scan returns an instrument whose list has moved on; scanning the old one again would
    // repeat the first surface. Reflectance 0.1 gives L 37.84, rounded to 38, and 0.2 gives 52.
    let instrument = instrumentOn('16.0', [0.1, 0.2]);
    const lightness = Array.from({ length: 3 }, () => {
      const scan = scanColor(instrument);
      instrument = scan.instrument;
      return Math.round(scan.record.adjusted_lab?.L ?? 0);
    });
    expect(lightness).toEqual([38, 52, 52]);
  });

  test.each([
    ['an unknown name', 'mauve'],
    ['an empty list', []],
    ['a curve that is too short', { surface: [0.1, 0.2] }],
  ])('%s is refused', (_, surface) => {
    expect(() => readSurfaceList(surface)).toThrow();
  });
});

describe('calibration scans', () => {
  // The last two columns are the distance to the stored calibration, rounded to a tenth, and
  // whether the shutter was closed; undefined means that the record tells nothing.
  test.each([
    ['the shutter is closed for it', '16.2', {}, 0.3, true],
    ['the shutter was left open', '16.2', { shutter: 'open' }, 30.8, false],
    ['the bench sets the distance', '16.2', { calibrationDelta: 2 }, 2, true],
    ['the bench leaves the distance out', '16.2', { calibrationDelta: 'none' }, undefined, true],
    ['a cap tells no distance', '4.0', { shutter: 'open' }, undefined, false],
    ['tiles need no shutter', '11.0', {}, undefined, undefined],
  ] as const)('%s', (_, model, changes, delta, isClosed) => {
    const record = scanForCalibration({ ...instrumentOn(model, 'yellow'), ...changes });
    const measured = record.delta_to_uncorrected_field_calibration;
    expect(measured && Math.round(10 * measured) / 10).toBe(delta);
    expect(record.is_shutter_closed).toBe(isClosed);
  });

  const reading = (surface: SurfaceInput, model = '11.0') =>
    ColorReading.fromJSON(scanOf(model, surface)).toJSON();

  // White is judged first, then green, then blue. A white tile in place of the green one has a
  // near 0, not below -10, and a green tile in place of the blue one has b near 26. An empty list
  // is refused before any colour is looked at.
  test.each([
    ['the white reference', ['white tile'], undefined],
    ['three tiles', ['white tile', 'green tile', 'blue tile'], undefined],
    ['nothing', [], '9009'],
    ['a colour', ['yellow'], '9009'],
    ['no green tile', ['white tile', 'white tile', 'blue tile'], '9021'],
    ['no blue tile', ['white tile', 'green tile', 'green tile'], '9022'],
  ])('calibrating on %s', (_, surfaces, code) => {
    expect(findCalibrationFailure(surfaces.map((surface) => reading(surface)))?.code).toBe(code);
  });

  test('a reading without curve is judged by its adjusted Lab', () => {
    expect(findCalibrationFailure([reading('white tile', '4.0')])).toBeUndefined();
    // Brown has L near 56, below the 85 that white needs.
    expect(findCalibrationFailure([reading('brown', '4.0')])?.code).toBe('9009');
  });

  test('verification compares with the white and the blue tile', () => {
    const instrument = instrumentOn('17.0', 'yellow');
    // The readings are passed in, so the yellow surface plays no part. The second one is compared
    // with the blue tile, which a green one cannot match.
    const results = verify(instrument, [reading('white tile'), reading('green tile')]);
    expect(results.map(({ did_pass }) => did_pass)).toEqual([true, false]);
    // The value set on the instrument replaces the measured difference, and 1.2 is not below the
    // limit of 1.
    const ordered = verify({ ...instrument, verification: [1.2] }, [reading('white tile')]);
    expect(ordered[0]).toMatchObject({ de: 1.2, did_pass: false });
  });
});
