/*
 * Checks that generated names are unique and vary between neighbours, and that `colorWord` agrees
 * with common usage on known hex values.
 */
import { Lab } from '@/color-science/Lab';
import { colorWord } from './colorWord';
import { sampleColors } from './sampleColors';

it('gives all colours of the largest library names of their own, unlike those of their neighbours', () => {
  const names = sampleColors(40_001).map(({ name }) => name);
  expect(new Set(names).size).toBe(40_001);
  // Compares the first two words only, as neighbours may share the colour word. The first name has
  // none before it, so its comparisons are with undefined.
  const alike = names.filter((name, index) => {
    const [first, place] = name.split(' ');
    const [firstBefore, placeBefore] = names[index - 1]?.split(' ') ?? [];
    return first === firstBefore || place === placeBefore;
  });
  expect(alike).toEqual([]);
});

it.each([
  ['White', '#ffffff', '#faf7f0'],
  ['Grey', '#c0c0c0', '#8a8680'],
  ['Black', '#000000', '#1c1f22'],
  ['Red', '#ff0000', '#8b0000', '#b22222'],
  ['Orange', '#ff8c00', '#ff7f50'],
  ['Yellow', '#ffff00', '#ffd700'],
  ['Green', '#008000', '#556b2f', '#b4c7a0'],
  ['Blue', '#0000ff', '#000080', '#add8e6'],
  ['Purple', '#800080', '#4b0082'],
  ['Pink', '#ffc0cb', '#ff69b4'],
  ['Brown', '#8b4513', '#5c4033'],
  ['Beige', '#d2b48c', '#d9c9b0'],
])('calls colours %s that people call so', (word, ...hexes) => {
  // Comparing whole lists makes a failure show which hex got which word.
  expect(hexes.map((hex) => colorWord(Lab.fromHex(hex)))).toEqual(hexes.map(() => word));
});
