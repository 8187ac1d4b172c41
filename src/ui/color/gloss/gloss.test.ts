/*
 * Sends glosses at and between the limits of the bands through text, strip and dial, so that the
 * three must agree on a band. The rest covers a missing gloss and an item that has its own.
 */
import { initTranslations } from '@/i18n/translate';
import { computeActiveGlossSegment } from './computeActiveGlossSegment';
import { calcIndicatorDeg } from './dial';
import { textForGloss } from './textForGloss';

beforeAll(initTranslations);

const colorWith = (gloss?: number) => ({
  selectedColor: () => ({ gloss: gloss === undefined ? null : { gloss } }),
});

// At 0.08 the second band begins, so the position is 1 / 5 = 0.2 and the angle 35.2 + 1 = 36.2, a
// segment and its gap. Glosses of 1 and 1.5 come out alike, and 7 and 173 are the needle's stops.
it.each([
  [-1, 'Flat / Matte', 0.025, 7],
  [0.05, 'Flat / Matte', 0.125, 22],
  [0.0799, 'Flat / Matte', 0.19975, 35.156],
  [0.08, 'Lustrel', 0.2, 36.2],
  [0.2, 'Satin', 0.4, 72.4],
  [0.5, 'Semi-Gloss', 0.72, 129.72],
  [0.6, 'High-Gloss', 0.8, 144.8],
  [1, 'High-Gloss', 0.9951, 173],
  [1.5, 'High-Gloss', 0.9951, 173],
])('gloss %s', (gloss, name, position, angle) => {
  const item = colorWith(gloss);
  expect(textForGloss(item)).toBe(name);
  expect(computeActiveGlossSegment(item)).toMatchObject({
    activeName: name,
    xPos: expect.closeTo(position, 4),
  });
  expect(calcIndicatorDeg(gloss)).toBeCloseTo(angle, 2);
});

// No item at all reads differently from an item without a gloss.
it('says when there is no gloss', () => {
  expect([textForGloss(null), textForGloss(colorWith()), textForGloss(colorWith(), '')]).toEqual([
    '-',
    'Unavailable',
    '',
  ]);
  expect(computeActiveGlossSegment(null)).toEqual({ activeIndex: -1, activeName: '-', xPos: 0.5 });
  expect(computeActiveGlossSegment(colorWith())).toEqual({ activeIndex: -1, activeName: '', xPos: 0.5 });
});

it("takes an item's own gloss first", () => {
  expect(computeActiveGlossSegment({ ...colorWith(0.5), gloss: { gloss: 0.1 } }).activeName).toBe('Lustrel');
});
