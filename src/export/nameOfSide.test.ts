/*
 * Checks which title a color gets in a comparison. One grey scan is put into four kinds of
 * wrapper, once without and once with a stored color name, so that nothing but the name can change
 * the outcome. A second test takes colors that carry a name from elsewhere.
 */
import { sourceName } from '@/color/items/sourceName';
import { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { Scan } from '@/color/Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { initTranslations } from '@/i18n/translate';
import { nameOfSide } from './nameOfSide';
import { greyProduct, greyScan } from './testing/records';

// The expected side title is a translated text, so the translations must be there before a case
// runs.
beforeAll(() => {
  initTranslations();
  provideTestEnvironment();
});

it.each([
  ['a reading', (scan: Scan) => scan.toWrapper()],
  ['a saved scan', (scan: Scan) => new ProductWithSelectedColor(scan)],
  ['a color of a folder', (scan: Scan) => PaletteItem.fromScan({ scan })],
  [
    'what a comparison kept of it',
    (scan: Scan) => new ProductWithSelectedColor(PaletteItem.fromScan({ scan })),
  ],
])('calls %s by its own name, else by its side', (_, wrap) => {
  const unnamed = wrap(greyScan(0.2, 's1'));
  const named = wrap(greyScan(0.2, 's1', { extra_data: { color_name: 'Kitchen' } }));
  // `sourceName` is checked alongside, since its undefined is what lets the side's title step in.
  expect([sourceName(unnamed), nameOfSide('sample', unnamed)]).toEqual([undefined, 'Scanned Sample']);
  expect([sourceName(named), nameOfSide('sample', named)]).toEqual(['Kitchen', 'Kitchen']);
});

it('calls a color as its folder or its library does', () => {
  // The spread comes first, so that "Door" wins over any name in the JSON.
  const item = new PaletteItem({
    ...PaletteItem.fromScan({ scan: greyScan(0.2, 's1') }).toServerJSON(),
    name: 'Door',
  });
  const paint = greyProduct([0.2], { Name: 'Grey' }).asWrapper();
  expect([item, paint].map((wrapper) => nameOfSide('standard', wrapper))).toEqual(['Door', 'Grey']);
});
