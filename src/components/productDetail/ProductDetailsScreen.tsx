/*
 * Finds out which product to show and leaves the drawing to ColorDetails. A product resolved from
 * its id wins over the values in the navigation parameters, and each value falls back on its own
 * parameter. While there is neither, a loading view stands in, until the lookup fails and the page
 * is left.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { ColorDetails } from './ColorDetails';
import { useResolvedProduct } from './useResolvedProduct';

/** One product, scan or saved color: named by its id in the current search, or handed over whole. */
export function ProductDetailsScreen() {
  const navigation = useNavigation();
  const { resolved, hasFailed } = useResolvedProduct(useNavigationParam<string>('productId'));
  const givenStandard = useNavigationParam<ColorWrapper>('standardWrapper');
  const givenSample = useNavigationParam<ColorWrapper>('sampleWrapper');
  const givenDelta = useNavigationParam<number>('delta_e');
  const givenResult = useNavigationParam<ProductSearchResult>('searchResult');

  // The fallbacks here use ?? so that a resolved difference of 0, a perfect match, isn't replaced
  // by the given one.
  const standardWrapper = resolved?.searchResult.productWithSelectedColor ?? givenStandard;
  // A failed lookup doesn't matter as long as a wrapper was handed over.
  const isLost = !standardWrapper && hasFailed;
  // Navigation is a side effect and must not happen during rendering, so the loading view is drawn
  // once more before the page goes.
  useEffect(() => {
    if (isLost) goBackIfInFront(navigation);
  }, [isLost, navigation]);

  // Below this line the product's uuid serves as the key, so another product starts with fresh
  // state, such as its tab and scroll offset.
  if (!standardWrapper) return <PageLoadingView />;
  return (
    <ColorDetails
      key={standardWrapper.product?.uuid}
      standardWrapper={standardWrapper}
      sampleWrapper={resolved?.sampleWrapper ?? givenSample}
      deltaE={resolved?.searchResult.delta_e ?? givenDelta}
      searchResult={resolved?.searchResult ?? givenResult}
    />
  );
}
