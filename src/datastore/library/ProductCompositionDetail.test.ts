/*
 * Follows a colour from blank place to measured and back, using simulated instruments of two
 * models, and checks how measurements are replaced, stored and found.
 */
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { Lab } from '@/color-science/Lab';
import { recompute } from '@/search/quilletColor/recompute';
import { ProductCompositionDetail } from './ProductCompositionDetail';

beforeAll(() => provideTestEnvironment());

/**
 * A flat reflectance gives a grey, so each reading has its own recognisable colour.
 */
const readingOf = (model: string, reflectance: number) =>
  ColorReading.fromJSON(recompute({ serial: `sim-${model}`, raw_colors: Array(32).fill(reflectance) }));

it('holds one measurement of each kind of instrument and the colour of the first', () => {
  const blank = ProductCompositionDetail.NewFromLab(new Lab(), 'me');
  const detail = blank.copy();
  const models = () => detail.measured_colors.map(({ model }) => model);
  detail.addMCFromColorReading(readingOf('11.0', 0.2), 'me');
  detail.addMCFromColorReading(readingOf('11.1', 0.5), 'me');
  const first = detail.findMeasurementForDeviceModel('11.0');
  detail.addMCFromColorReading(readingOf('11.0', 0.8), 'me');
  // The shown grey still comes from the first reading, 0.2. The second reading of 11.0 replaces
  // the earlier one and goes to the end, hence 11.1 first.
  expect([detail.hex, models()]).toEqual(['#7c7c7c', ['11.1', '11.0']]);
  expect(detail.findMeasurementForDeviceModel('11.0')).not.toEqual(first);
  // The copy shares its array with `blank` at first; adding assigns a new array instead of
  // pushing, so `blank` stays empty.
  expect([blank.isBlankDetail, blank.measured_colors]).toEqual([true, []]);

  const stored = new ProductCompositionDetail(JSON.parse(JSON.stringify(detail)));
  expect(stored.findMeasurementForDeviceModel('11.1')?.scanner).toBe('me');
  stored.clearMeasurementForDeviceModel('11.1');
  expect([stored.isBlankDetail, stored.measured_colors.length]).toEqual([false, 1]);
  // Removing the last measurement turns the colour into a blank place again.
  stored.clearMeasurementForDeviceModel('11.0');
  expect(stored.isBlankDetail).toBe(true);
});

it('finds a measurement by the class of its instrument', () => {
  // The class goes before the instrument's own model, so a search for 11.0 finds nothing.
  const measured = { model: '11.0', batch: 'bx1-1', measurement_device_class: { model: '17.0' } };
  const detail = new ProductCompositionDetail({ measured_colors: [measured] });
  const found = ['17.0', '11.0'].map((model) => detail.findMeasurementForDeviceModel(model)?.batch);
  expect(found).toEqual(['bx1-1', undefined]);
});
