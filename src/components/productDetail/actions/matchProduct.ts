import type { ColorWrapper } from '@/color/ColorWrapper';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { strings } from '@/i18n/strings';
import { loadIntoColorSearch, loadIntoCorvaneColorSearch } from '@/navigation/actions/loadIntoSearch';
import { dialogs } from '@/platform/dialogs';
import { themeManager, themeProvider } from '@/theme/themeManager';

export const matchTitle = (): string =>
  themeManager.isColorZephor ? strings.products.load_into_match : strings.products.matching_products;

/** Looks for similar colours; editions with a tab for Corvane ask where. */
export function matchProduct(navigation: unknown, wrapper: ColorWrapper): void {
  const hasCorvaneTab = themeManager.isPelmont || themeProvider.options.enableLibraryTabs;
  const searchCorvane = () => loadIntoCorvaneColorSearch(navigation, wrapper);
  const search = () => void loadIntoColorSearch(navigation, wrapper);

  if (isCorvaneProduct(wrapper.product)) {
    if (hasCorvaneTab) searchCorvane();
    return;
  }
  if (!hasCorvaneTab) {
    search();
    return;
  }
  dialogs.alert(matchTitle(), 'Choose an action.', [
    { text: matchTitle(), onPress: search },
    { text: strings.products.matching_corvane_products, onPress: searchCorvane },
  ]);
}
