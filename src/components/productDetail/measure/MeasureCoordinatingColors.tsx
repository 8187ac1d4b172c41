/*
 * Runs the search for the closest products first and starts the one for coordinating colors only
 * once it has ended. The delay comes from mounting: DeferredCoordinatingColors holds the second
 * hook and isn't drawn before then. If the first search fails, its notice with a retry takes the
 * place of both lists.
 */
import { useNavigation } from '@react-navigation/native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { strings } from '@/i18n/strings';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { useCoordinatingColors } from '../coordinating/useCoordinatingColors';
import type { FoundProduct } from '../similar/findProducts';
import { SimilarColors } from '../similar/SimilarColors';
import { useSimilarColorSearch } from '../similar/useSimilarColors';

/** The closest products, and after them those that go with the color: nobody waits for eight searches at once. */
export function MeasureCoordinatingColors({ wrapper }: { wrapper: ColorWrapper }) {
  const closest = useSimilarColorSearch(wrapper);
  const navigation = useNavigation();
  const { closest_matches_header, coordinating_colors_tab, details_section_header } = strings.products;
  // Shared by both lists; the pressed product becomes the standard of the detail page.
  const open = (product: FoundProduct) =>
    navigation.navigate('ProductDetail', {
      screen: 'ProductDetailMain',
      params: { standardWrapper: product, title: details_section_header },
    });
  // While the first search runs, the second header already stands above a loading list, so the
  // order of the sections doesn't change when the colors arrive.
  return (
    <>
      <SectionHeader title={closest_matches_header} />
      {closest.failure ? (
        <FailureNotice error={closest.failure.error} onRetry={closest.retry} />
      ) : (
        <>
          <SimilarColors showBrands colors={closest.answer} onPress={open} />
          <SectionHeader title={coordinating_colors_tab} />
          {closest.hasEnded ? (
            <DeferredCoordinatingColors wrapper={wrapper} onPress={open} />
          ) : (
            <SimilarColors loading colors={[]} />
          )}
        </>
      )}
    </>
  );
}

interface DeferredCoordinatingColorsProps {
  wrapper: ColorWrapper;
  onPress(product: FoundProduct): void;
}

/**
 * Must stay a separate component: a hook can't be called conditionally, so calling it in the
 * parent would start this search at once.
 */
function DeferredCoordinatingColors({ wrapper, onPress }: DeferredCoordinatingColorsProps) {
  const { colors, failure, retry } = useCoordinatingColors(wrapper);
  // Colors and failure don't exclude each other: what was found stays visible above the notice.
  return (
    <>
      {colors.length > 0 && <SimilarColors colors={colors} onPress={onPress} />}
      {failure && <FailureNotice error={failure.error} onRetry={retry} />}
    </>
  );
}
