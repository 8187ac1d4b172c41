/*
 * Turns a color's hue by each angle of a harmony, searches for products near each turned color and
 * merges the answers.
 */
import type { ColorProvider } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorProvider } from '@/color/GenericColorProvider';
import { type FoundProduct, findProducts, searchInActivePackage } from '../similar/findProducts';
import type { CoordType } from './coordTypes';

/** The products closest to each color of a harmony, each product once. */
export async function fetchCoordTypeColors(
  color: ColorProvider,
  { degrees }: CoordType,
  filters?: FilterDescriptor[],
): Promise<FoundProduct[]> {
  const lab = color.labColor('D50', 'TWO_DEGREE');
  // The answers keep the order of the angles, whichever search ends first. One failed search fails
  // the whole call.
  const answers = await Promise.all(
    degrees.map(async (angle) => {
      const color_term = GenericColorProvider(lab.rotateHue(angle)).toColorSearchTerm();
      return findProducts(Object.assign(await searchInActivePackage(filters), { color_term, limit: 5 }));
    }),
  );
  const found = new Map<string, FoundProduct>();
  // A Map keeps the order of insertion, so a repeated product stays where it first appeared.
  for (const wrapper of answers.flat()) {
    if (!found.has(wrapper.product.uuid)) found.set(wrapper.product.uuid, wrapper);
  }
  return [...found.values()];
}
