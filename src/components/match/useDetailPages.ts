/*
 * Opens detail pages from the match page in three ways: for a search result, for a paint and for
 * the colour being matched. All but palette items go through the same navigation call, which names
 * the product either by id or by a colour wrapper. The first two also count a product view;
 * showing the searched colour doesn't.
 */
import { useNavigation } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { Product } from '@/color/Product';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { keepOpenedList } from '@/search/openedProducts';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { resultsOf } from '@/search/SearchOutcome';
import { themeProvider } from '@/theme/themeManager';
import type { MatchSearch } from './useMatchSearch';

/** Leads from the match page to the pages of what it found, and to that of the color itself. */
export function useDetailPages({ outcome }: MatchSearch) {
  const navigation = useNavigation();
  const { searchWrapper } = useColorSearchContext();

  const openColor = (color: { productId: string } | { standardWrapper: ColorWrapper }) =>
    navigation.navigate('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { ...color, title: strings.products.details_section_header },
    });

  // Put off until the current handler is done, so the counting doesn't hold up the navigation
  // asked for just before.
  const countView = (product: Product) =>
    setTimeout(() => {
      appTracker.productViewed(product);
      storeActions.incrementSessionProductViewCount();
    }, 0);

  return {
    openResult({ productWithSelectedColor: { product } }: ProductSearchResult) {
      // Keeps the list the product was opened from, together with its colour, before leaving.
      // Without results the list is empty.
      keepOpenedList(resultsOf(outcome) ?? [], searchWrapper);
      openColor({ productId: product.uuid });
      countView(product);
    },

    openPaint({ productWithSelectedColor: paint }: ProductSearchResult) {
      openColor({ standardWrapper: paint });
      countView(paint.product);
    },

    // Does nothing without a colour, or where the theme closes this page; developers get in all
    // the same.
    showDetails() {
      const isClosed =
        themeProvider.options.scanDetails?.preventOpeningScanDetailsPage && !CurrentUser.is_developer;
      if (!searchWrapper || isClosed) return;
      // Palette items have a modal of their own, which takes the whole item rather than a wrapper
      // for the product page.
      if (searchWrapper instanceof PaletteItem) {
        navigation.navigate('PaletteItemDetailModal', {
          screen: 'MainDetailPage',
          params: { paletteItem: searchWrapper },
        });
      } else {
        openColor({ standardWrapper: searchWrapper });
      }
    },
  };
}
