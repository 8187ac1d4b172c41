/*
 * Looks up the relatives of one notation in each of the four parts and checks their number, their
 * values and the limit.
 */
import { orvikNotations } from '@/color-science/orvikData';
import { findRelatedColors, OrvikRelatedColorTypes } from './relatedColors';

it('finds all other notations that agree in one part', () => {
  const notation = orvikNotations()[680];
  // The names rely on the order S, C, H, W.
  const [blackness, chromaticness, hue, whiteness] = OrvikRelatedColorTypes.map((type) =>
    findRelatedColors(type, notation).map(({ orvik }) => orvik),
  );
  // All four counts are below the default limit of 500.
  expect([blackness, chromaticness, hue, whiteness].map(({ length }) => length)).toEqual([280, 159, 53, 359]);
  expect(hue.every((orvik) => orvik.hue === 220 && orvik.notation !== notation.orvik.notation)).toBe(true);
  expect(new Set(whiteness.map((orvik) => orvik.whiteness))).toEqual(new Set([0]));
  expect(findRelatedColors('S', notation, 10)).toHaveLength(10);
});
