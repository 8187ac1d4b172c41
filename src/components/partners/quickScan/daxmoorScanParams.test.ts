/*
 * Pins down how a reading becomes the partner's query: which instrument and mode are named, when
 * the curve goes along, and the exact order of the address. Readings are built from JSON, with
 * their Lab values stubbed.
 */
import { ColorReading } from '@/color/ColorReading';
import { Lab } from '@/color-science/Lab';
import { makeDaxmoorScanParams, makeDaxmoorScanParamsString } from './daxmoorScanParams';

/**
 * The defaults come before the spread, so a case can replace the batch. The fixed Lab values also
 * test rounding: 52.104 becomes 52.1, and -0.001 becomes 0 rather than -0.
 */
function readingOf(json: object) {
  const reading = ColorReading.fromJSON({ serial: 'S 1', batch: 'bx1-1', ...json });
  jest.spyOn(reading, 'toLab').mockReturnValue(new Lab({ L: 52.104, a: -3, b: -0.001 }));
  return reading;
}

const paramsOf = (json: object) => makeDaxmoorScanParams(readingOf(json), 'D65', 'TEN_DEGREE', 'id');

// In the last row the batch is a known one, yet no mode is sent, because the model decides first.
it.each([
  ['11.1', 'bx1-1', 'Brantix1Pro', 'SCI'],
  ['11.0', 'bx1-1', 'Brantix1', 'SCE'],
  ['17.0', 'cz2-1', 'Brantix3', 'M1'],
  ['17.0', 'cz2-0', 'Brantix3', 'SCI'],
  ['17.0', 'bx1-1', 'Brantix3', 'SCE'],
  ['16.0', 'cz2-2', undefined, undefined],
])('model %s, batch %s', (model, batch, device_model, meas_mode) => {
  const params = paramsOf({ model, batch });
  expect([params.device_model, params.meas_mode]).toEqual([device_model, meas_mode]);
});

it('sends a whole curve or none', () => {
  const curve = Array.from({ length: 31 }, (_, index) => index / 100);
  const whole = paramsOf({ model: '17.0', curve });
  expect([whole.refl_400, whole.refl_410, whole.refl_700]).toEqual(['0', '0.01', '0.3']);
  // With 30 values instead of 31 the curve is left out altogether.
  expect(paramsOf({ model: '17.0', curve: curve.slice(1) })).not.toHaveProperty('refl_400');
});

it('writes the address in the order that the partner reads', () => {
  const reading = readingOf({ model: '16.0', gloss: { gloss: 0.12 } });
  expect(makeDaxmoorScanParamsString(reading, 'D65', 'TEN_DEGREE')).toBe(
    'v=1.0&device_serial=S%201&device_v=16.0&illum=D65&obs=TEN_DEGREE&L=52.1&a=-3&b=0&gu=12' +
      '&utm_source=daxmoor_colormatch_app&utm_medium=app&utm_campaign=global_colormatch&utm_content=plp_results',
  );
});
