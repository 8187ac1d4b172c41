/*
 * Runs two independent searches for a color, one for coordinating and one for similar products,
 * and shows their results under one another. A failure of either is reported in a single notice
 * above them.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { strings } from '@/i18n/strings';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { SimilarColors } from '../similar/SimilarColors';
import { useSimilarColorSearch } from '../similar/useSimilarColors';
import { CoordinatingColors } from './CoordinatingColors';
import { useCoordinatingColors } from './useCoordinatingColors';

/** Products that go with a color, and those that come close to it. */
export const DefaultCoordinatingColorsTab = ({ wrapper }: { wrapper?: ColorWrapper | null }) =>
  wrapper ? <ColorsAround wrapper={wrapper} /> : null;

function ColorsAround({ wrapper }: { wrapper: ColorWrapper }) {
  const coordinating = useCoordinatingColors(wrapper);
  const similar = useSimilarColorSearch(wrapper);
  // If both fail, the notice shows the error of the coordinating search.
  const failure = coordinating.failure ?? similar.failure;
  // Starts again only what has failed, so a finished search keeps its answer.
  const retry = () => {
    if (coordinating.failure) coordinating.retry();
    if (similar.failure) similar.retry();
  };
  // Coordinating products found before a failure stay listed, while the similar section is left
  // out as a whole.
  return (
    <>
      {failure && <FailureNotice error={failure.error} onRetry={retry} />}
      {coordinating.colors.length > 0 && <SectionHeader title={strings.products.coordinating_colors_tab} />}
      <CoordinatingColors colors={coordinating.colors} />
      {!similar.failure && (
        <>
          <SectionHeader title={strings.pelmont.similar_colors} />
          <SimilarColors showBrands colors={similar.answer} />
        </>
      )}
    </>
  );
}
