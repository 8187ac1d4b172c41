/*
 * Checks how a Lab with batch and model is read from its different JSON forms, written back,
 * looked up in a list, turned in hue and made from a curve. One Lab under D50 and 2° serves nearly
 * all cases, so that they differ only in batch and model.
 */
import { BatchedLabColor } from './BatchedLabColor';
import { BatchedSpectrum } from './BatchedSpectrum';

const lab = { L: 50, a: 1, b: 2, illuminant: 'D50', observer: 'TWO_DEGREE' };

it.each([
  ['batch of the device form without its suffix', { lab, batch: '95$$v2' }, '95', undefined],
  [
    'device batch before batch',
    { device_lab: lab, batch: '95', device_batch: '99', model: '4.0' },
    '99',
    '4.0',
  ],
  ['empty batch', { lab, batch: '' }, 'adjusted', undefined],
  ['plain Lab', lab, 'adjusted', undefined],
  ['Lab with a batch beside its values', { ...lab, batch: '95', model: '4.0' }, '95', '4.0'],
])('reads the %s', (_, json, batch, model) => {
  expect(BatchedLabColor.fromJSON(json)).toMatchObject({ ...lab, batch, model });
});

it.each([
  ['16.0', { model: '16.0' }],
  ['UNKNOWN', {}],
])('writes the model %s in every form only when it says something', (model, written) => {
  // "UNKNOWN" is tested in capitals because the comparison ignores case. The model is then left
  // out of the output altogether, not written as undefined.
  const color = new BatchedLabColor({ lab, batch: '95', model });
  expect(color.toBatchedJSON()).toEqual({ ...written, batch: '95', lab });
  expect(color.toBatchedAppDataJSON()).toEqual({ ...written, device_batch: '95', device_lab: lab });
  expect(color.toJSON()).toEqual({ ...written, ...lab, batch: '95' });
});

// Both Labs share conditions and batch. A model that the batch lacks falls back to the first of
// that batch, 4.0, but a batch that isn't there gives nothing. Without a batch the model isn't
// looked at, so asking for 16.0 alone also gives 4.0.
it.each([
  ['batch and model', { batch: '95', model: '16.0' }, '16.0'],
  ['batch, when it lacks the model', { batch: '95', model: '17.0' }, '4.0'],
  ['conditions, when no batch is asked for', { model: '16.0' }, '4.0'],
  ['nothing, for another batch', { batch: '99' }, undefined],
])('is found by %s', (_, options, model) => {
  const labs = ['4.0', '16.0'].map((it) => new BatchedLabColor({ lab, batch: '95', model: it }));
  expect(BatchedLabColor.find(labs, 'D50', 'TWO_DEGREE', options)?.model).toBe(model);
  // Conditions are filtered first, so no option can bring up the D50 values for D65.
  expect(BatchedLabColor.find(labs, 'D65', 'TWO_DEGREE', options)).toBeUndefined();
});

it('keeps batch and model when its hue turns', () => {
  // Half a turn changes the sign of both a and b and leaves the lightness alone.
  const turned = new BatchedLabColor({ lab, batch: '95', model: '4.0' }).rotateHue(180);
  expect(turned).toMatchObject({ batch: '95', model: '4.0', L: 50 });
  expect([turned.a, turned.b]).toEqual([expect.closeTo(-1), expect.closeTo(-2)]);
});

it('tags the Lab of a curve', () => {
  const curve = Array(31).fill(0.5);
  const spectrum = new BatchedSpectrum({ start: 400, step: 10, curve, batch: 'cz2-2$$v1', model: '16.2' });
  expect(spectrum.labColor('D65', 'TEN_DEGREE')).toMatchObject({
    batch: 'cz2-2',
    model: '16.2',
    illuminant: 'D65',
  });
  // The template literal calls `toString`, which shows the batch already without its suffix.
  expect(`${spectrum}`).toBe('BatchedSpectrum(batch=cz2-2, model=16.2, start=400, step=10, points=31)');
});
