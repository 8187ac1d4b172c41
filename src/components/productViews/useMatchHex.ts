import { useProductColor } from '@/app/hooks/useProductColor';
import { Lab } from '@/color-science/Lab';
import type { ResultRowProps } from './ResultRowProps';

/**
 * A match is drawn as far from the colour above the list as its figures say. The search may have compared both under
 * other conditions, or in another batch, than that colour is drawn in: then two that are the same would look different.
 */
export function useMatchHex({
  searchResult: { productWithSelectedColor, match_details: compared },
  searchWrapper,
}: Pick<ResultRowProps, 'searchResult' | 'searchWrapper'>): string {
  const { hex } = useProductColor(productWithSelectedColor);
  const { lab: above } = useProductColor(searchWrapper);
  if (!above || !compared) return hex;
  const { input_lab: from, matching_lab: to } = compared;
  const { L, a, b, ...conditions } = above.toJSON();
  return new Lab({ L: L + to.L - from.L, a: a + to.a - from.a, b: b + to.b - from.b, ...conditions }).hex();
}
