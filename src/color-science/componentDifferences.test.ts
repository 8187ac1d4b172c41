/*
 * Checks the signs and sizes of the Lab difference parts.
 */
import { componentDifferences } from './componentDifferences';

const lab = (L: number, a: number, b: number) => ({ L, a, b });

it('splits a difference into signed parts', () => {
  const parts = componentDifferences(lab(60, 30, 20), lab(55, 45, 30));
  expect(parts).toEqual({ dL: 5, da: -15, db: -10, dC: expect.closeTo(-18.03), dH: expect.closeTo(0) });
  // Both chromas are 10, so the whole distance √200 = 14.14 is hue; swapping sample and standard
  // flips its sign.
  expect(componentDifferences(lab(50, 0, 10), lab(50, 10, 0)).dH).toBeCloseTo(14.14);
  expect(componentDifferences(lab(50, 10, 0), lab(50, 0, 10)).dH).toBeCloseTo(-14.14);
});
