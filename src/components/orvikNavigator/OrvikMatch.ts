/*
 * Finds the product that stands for a notation and loads it into the colour search; when there is
 * none, the promise resolves and nothing is loaded.
 */
import type { OrvikColor } from '@/color-science/orvik/orvikColors';
import { loadIntoColorSearch } from '@/navigation/actions/loadIntoSearch';
import { productForNotation } from '@/search/orvik/productForNotation';

interface OrvikMatchOptions {
  navigation: unknown;
  selectedColorNotation: Pick<OrvikColor, 'notation'>;
}

/** Looks for products of a notation's colour on the match page. */
export async function OrvikMatch({ navigation, selectedColorNotation }: OrvikMatchOptions): Promise<void> {
  const product = productForNotation(selectedColorNotation.notation);
  if (product) await loadIntoColorSearch(navigation, product.asWrapper());
}
