/*
 * Pins down how a reading's model and batch lead to a family, and which modes and batches follow
 * from a family and the connected instrument.
 */
import { classifyReadingInstrument, isReadingInstrumentFamilyCompatible } from './classifyReadingInstrument';
import { resolveStepBatch, supportedModesForInstrumentFamily } from './jobInstrument';

// "4.0" equals the number for an unknown model, so the batch decides, once its "$$2" is stripped.
// With a known model the batch has no say.
it.each([
  ['17.0', 'bx1-2', 'supported', 'brantix3'],
  ['11.1', 'bx1-2', 'supported', 'brantix1Pro'],
  ['4.0', 'cz2-1$$2', 'legacy', 'brantix3'],
  [' ', '', 'legacy', null],
  ['unknown', '95', 'legacy', null],
  ['16.0', 'cz2-2', 'unsupported', undefined],
])('tells the family of model "%s" with the batch "%s"', (model, batch, status, family) => {
  expect(classifyReadingInstrument({ model, batch })).toEqual(
    family === undefined ? { status } : { status, family },
  );
});

it('gives a reading without a family the benefit of the doubt, but no other instrument', () => {
  const fits = (model: string) => isReadingInstrumentFamilyCompatible({ model, batch: '' }, 'brantix1');
  expect(['', '11.0', '17.0', '16.0'].map(fits)).toEqual([true, true, false, false]);
});

// SCE is added to whatever modes the batches yield. Batches are ignored for a family other than
// brantix3.
it('offers the modes that the connected instrument measures', () => {
  const modes = (...batches: string[]) => supportedModesForInstrumentFamily('brantix3', batches);
  expect(modes('cz2-2', 'bx1-2')).toEqual(['SCI', 'SCE', '45/0 M2']);
  expect(modes('95')).toHaveLength(6);
  expect(supportedModesForInstrumentFamily('brantix1', ['cz2-2'])).toEqual(['SCE']);
  expect([resolveStepBatch('SCI', ['cz2-2']), resolveStepBatch('45/0 M2', ['cz2-2'])]).toEqual([
    undefined,
    'cz2-2',
  ]);
});
