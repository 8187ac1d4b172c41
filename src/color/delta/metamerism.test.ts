/*
 * Checks the differences under several illuminants and the warnings drawn from them, on stub
 * colours whose Labs vary in lightness only. With a = b = 0 left out of the stubs and `de_76` as
 * formula, each expected figure is simply the gap between two lightnesses.
 */
import type { Illuminant, Observer } from '@/color-science/conditions';
import { Spectrum } from '@/color-science/Spectrum';
import { BatchedLabColor } from '../BatchedLabColor';
import { BatchedSpectrum } from '../BatchedSpectrum';
import type { ColorProvider } from '../ColorProvider';
import { metamerism, metamerismWarnings } from './metamerism';

/**
 * Its values don't matter, since the stubs make up their Labs; that it exists and names batch "95"
 * does.
 */
const curve = BatchedSpectrum.fromSpectrum(new Spectrum(400, 10, [0.5]), '95');

const colorWithLightness = (
  lightness: Partial<Record<Illuminant, number>>,
  hasCurve: (batch?: string | null) => boolean = () => true,
) => {
  const color: Pick<ColorProvider, 'labColor' | 'spectrum' | 'supported_batches'> = {
    supported_batches: ['95'],
    // Outside batch "95" every lightness is 0, so a comparison in the wrong batch would show no
    // differences.
    labColor: (illuminant: Illuminant = 'D50', observer?: Observer, { batch } = {}) =>
      new BatchedLabColor({
        lab: { L: batch === '95' ? (lightness[illuminant] ?? 50) : 0, illuminant, observer },
      }),
    spectrum: ({ batch } = {}) => (hasCurve(batch) ? curve : null),
  };
  return { selectedColor: () => color as ColorProvider };
};

const pair = {
  formula: 'de_76',
  sample: colorWithLightness({ A: 53, D65: 51.5, D50: 50.5, F2: 51.4 }),
  standard: colorWithLightness({}),
  observer: 'TEN_DEGREE',
  // Both colours know another batch only.
  batch: 'cz2-2',
} as const;

it('compares two colours under each illuminant, in order', () => {
  // F7 is set for neither side, so both fall back to 50. In floating point 51.4 − 50 isn't exactly
  // 1.4, hence `closeTo`.
  expect(metamerism(pair)).toEqual([
    { illuminant: 'A', difference: 3 },
    { illuminant: 'D65', difference: 1.5 },
    { illuminant: 'D50', difference: 0.5 },
    { illuminant: 'F2', difference: expect.closeTo(1.4) },
    { illuminant: 'F7', difference: 0 },
  ]);
});

it('warns only where the difference grows by more than 1, and of nothing that no curve tells', () => {
  // D50 differs by 0.5, so a warning needs more than 1.5: D65 with exactly 1.5 gets none, A with 3
  // does.
  expect(metamerismWarnings('D50', pair)).toEqual([{ illuminant: 'A', difference: 3 }]);
  // A curve in a batch that isn't compared is of no use.
  const standard = colorWithLightness({}, (batch) => batch === pair.batch);
  expect(metamerismWarnings('D50', { ...pair, standard })).toEqual([]);
});
