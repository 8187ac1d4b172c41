/*
 * Makes products whose colours lie at chosen ∆E 2000 distances from a centre, so that a test knows
 * beforehand how near each one is. Only the lightness is moved; a and b stay those of the centre.
 * The shift that yields a distance is found by trying, with ciede2000 as the measure.
 */
import { ciede2000 } from '@/color-science/ciede2000';
import type { JsonRecord } from '@/lib/json';
import type { LibraryProduct } from '../../tools/libraries/LibraryProduct';
import { sampleProduct } from '../../tools/libraries/products/sampleProduct';
import { asCount, asList, asNumber, asObject } from '../server/input';

interface LabValues {
  L: number;
  a: number;
  b: number;
}

export function asLab(json: unknown): LabValues {
  const { L, a, b } = asObject(json);
  return { L: asNumber(L), a: asNumber(a), b: asNumber(b) };
}

/** A lighter or darker colour that differs from another by exactly this ∆E 2000. */
function colorAt(center: LabValues, difference: number): LabValues {
  // Moves towards the middle of the lightness scale, where there is more room: 30 gets lighter, 70
  // gets darker.
  const direction = center.L < 50 ? 1 : -1;
  const shifted = (distance: number) => ({ ...center, L: center.L + direction * distance });
  // Halves the span until it is at most 1e-9, which takes 37 steps from 100. Whatever moves "near"
  // has a difference below the one asked for, so the result lies a trace under it rather than
  // over. A difference of 0 leaves the centre itself.
  let [near, far] = [0, 100];
  while (far - near > 1e-9) {
    const middle = (near + far) / 2;
    if (ciede2000(shifted(middle), center) < difference) near = middle;
    else far = middle;
  }
  return shifted(near);
}

/** So many products in all: some at the given differences from a colour, the others farther away. */
export function productsNear({ near, differences, total }: JsonRecord): LibraryProduct[] {
  const center = asLab(near);
  const given = asList(differences).map(asNumber);
  const farthest = Math.max(...given);
  return Array.from({ length: asCount(total) }, (_, index) => {
    // After the given differences, each product is 0.3 farther than the last: with 1 and 2 given
    // and a total of 4, the others are at 2.3 and 2.6. A total below the number of differences
    // uses only the first ones.
    const difference = given[index] ?? farthest + (index - given.length + 1) * 0.3;
    return sampleProduct(
      {
        name: `Near ${index + 1}`,
        code: `N-${String(index + 1).padStart(3, '0')}`,
        vendor: 'Test',
        brand: 'Test',
        collection: 'Test',
        category: 'Test',
      },
      [{ lab: colorAt(center, difference) }],
    );
  });
}
