/*
 * Checks the list of differences and the warnings with made-up colours that differ in lightness
 * only, so that a `de_76` difference is simply the gap in L.
 */
import type { Illuminant } from './conditions';
import { Lab } from './Lab';
import { type ColorSource, metamerism, metamerismWarnings } from './metamerism';

/**
 * Illuminants left out get L 50. Any batch but '95' gets 0, so differences vanish if the batch
 * isn't passed on.
 */
const colorWithLightness = (lightness: Partial<Record<Illuminant, number>>): ColorSource => ({
  labColor: (illuminant, observer, { batch }) =>
    new Lab({ L: batch === '95' ? (lightness[illuminant] ?? 50) : 0, illuminant, observer }),
});

const sample = colorWithLightness({ A: 53, D65: 51.5, D50: 50.5, F2: 51.4 });
const standard = colorWithLightness({});

it('compares two colours under each illuminant, in order', () => {
  expect(metamerism('de_76', sample, standard, 'D50', 'TEN_DEGREE', '95')).toEqual([
    { illuminant: 'A', difference: 3 },
    { illuminant: 'D65', difference: 1.5 },
    { illuminant: 'D50', difference: 0.5 },
    { illuminant: 'F2', difference: expect.closeTo(1.4) },
    { illuminant: 'F7', difference: 0 },
  ]);
});

// D50 differs by 0.5, which puts the limit at 1.5: D65 just reaches it and gets no warning.
it('warns only where the difference grows by more than 1', () => {
  const warnings = metamerismWarnings('de_76', sample, standard, 'D50', 'TEN_DEGREE', '95');
  expect(warnings).toEqual([{ illuminant: 'A', difference: 3 }]);
});
