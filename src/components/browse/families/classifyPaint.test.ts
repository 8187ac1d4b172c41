/*
 * Pins the borders between paint groups: the lightness of 88, the chroma of 7, ties between
 * anchors, and input that yields no group.
 */
import { paintFamilyForLab, paintSubfamilyForLab } from './classifyPaint';

// The last row is equally far (1214, squared) from chocolate_browns and chestnut_browns, and the
// one listed first wins.
it.each([
  [95, 1, 2, 'whites', 'bright_whites'],
  [87.9, 0, 0, 'grays', 'light_grays'],
  [88, 0, 6.99, 'whites', 'warm_whites'],
  // From this chroma on the nearest anchor decides.
  [50, 0, 7, 'grays', 'pewter_grays'],
  [60, 30, 40, 'oranges', 'burnt_oranges'],
  // As near to the browns, which come later.
  [20, -3, 10, 'grays', 'charcoals'],
  [20, -1, 45, 'browns', 'chocolate_browns'],
] as const)('sorts Lab %s, %s, %s into %s, %s', (L, a, b, family, subfamily) => {
  expect(paintFamilyForLab({ L, a, b })).toBe(family);
  expect(paintSubfamilyForLab(family, { L, a, b })).toBe(subfamily);
});

it('leaves out what has no place', () => {
  expect(paintFamilyForLab({ L: 50, a: Number.NaN, b: 0 })).toBeUndefined();
  expect(paintSubfamilyForLab('whites', { L: 50, a: 0, b: 0 })).toBeUndefined();
});
