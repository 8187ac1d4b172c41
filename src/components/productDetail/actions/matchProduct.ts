/*
 * Sends a colour into one of two searches, or lets the user pick. A Corvane product goes to the
 * Corvane search; other colours go straight to the general search unless the edition has the
 * Corvane tab, in which case a dialog offers both.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { strings } from '@/i18n/strings';
import { loadIntoColorSearch, loadIntoCorvaneColorSearch } from '@/navigation/actions/loadIntoSearch';
import { dialogs } from '@/platform/dialogs';
import { themeManager, themeProvider } from '@/theme/themeManager';

/** Looks for similar colours; editions with a tab for Corvane ask where. */
export function matchProduct(navigation: unknown, wrapper: ColorWrapper): void {
  const hasCorvaneTab = themeManager.isPelmont || themeProvider.options.enableLibraryTabs;
  const searchCorvane = () => loadIntoCorvaneColorSearch(navigation, wrapper);
  const search = () => void loadIntoColorSearch(navigation, wrapper);

  // Without the tab the press has no effect: a Corvane product doesn't fall back to the general
  // search.
  if (isCorvaneProduct(wrapper.product)) {
    if (hasCorvaneTab) searchCorvane();
    return;
  }
  if (!hasCorvaneTab) {
    search();
    return;
  }
  dialogs.alert(themeManager.loadIntoMatchString, 'Choose an action.', [
    { text: themeManager.loadIntoMatchString, onPress: search },
    { text: strings.products.matching_corvane_products, onPress: searchCorvane },
  ]);
}
