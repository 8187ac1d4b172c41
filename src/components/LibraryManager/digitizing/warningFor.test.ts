/*
 * Checks, for four pairs of a stored grey of L 50 and a new reading, which confirmation warningFor
 * asks for, if any.
 */
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { LibraryProduct } from '@/datastore/library/LibraryProduct';
import { initTranslations } from '@/i18n/translate';
import { warningFor } from './warningFor';

beforeAll(async () => {
  provideTestEnvironment();
  await initTranslations();
});

/** Between greys of L 50 and above, CIEDE2000 grows with the lightness. */
const readingOf = (L: number) =>
  ColorReading.fromJSON({ model: '11.0', adjusted_lab: { L, a: 0, b: 0, illuminant: 'D50' } });

// The new reading counts as model 11.0 throughout, so a stored 16.0 is not up for overwriting, and
// lightness alone decides between 62.9 and 63.2.
it.each([
  ['a reading of another model', '16.0', 55, undefined],
  ['a reading that replaces one', '11.0', 55, 'Yes (Overwrite)'],
  ['a difference below 12', '16.0', 62.9, undefined],
  ['a difference above 12', '16.0', 63.2, 'Yes (Use Measurement)'],
])('%s', (_, measuredWith, L, confirmation) => {
  const measured = { model: measuredWith, batch: 'x', lab: { L: 50, a: 0, b: 0, illuminant: 'D50' } };
  const product = new LibraryProduct({ composition_details: [{ measured_colors: [measured] }] });
  // Taken back from the product, since warningFor calls methods that the plain object above lacks.
  const target = { product, detail: product.composition_details[0] };
  expect(warningFor(target, readingOf(L), '11.0')?.confirmation).toBe(confirmation);
});
