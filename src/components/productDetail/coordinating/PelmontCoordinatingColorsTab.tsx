/*
 * Shows the coordinating colors, similar colors and color strip that the Pelmont catalogue gives
 * for a color, followed by the room preview. The three catalogue requests form one question to
 * useOutcome, so they arrive, fail and are retried together. Until then placeholder lists of the
 * same shape fill the sections, so the same markup serves both the waiting and the finished state.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { pelmontColorLookup } from '@/edition-features/pelmontCatalogue/pelmontColorLookup';
import { strings } from '@/i18n/strings';
import { useOutcome } from '@/search/hooks/useOutcome';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { resultsOf } from '@/search/SearchOutcome';
import { wrapperCacheId } from '@/search/wrapperCacheId';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { ColorPreviewStrip } from '../rooms/ColorPreviewStrip';
import type { FoundProduct } from '../similar/findProducts';
import { SimilarColors } from '../similar/SimilarColors';
import { CoordinatingColors } from './CoordinatingColors';

type Colors = readonly (FoundProduct | null)[];

/**
 * Null is the mark that CoordinatingColors draws as a spinner.
 */
const waitingFor = (count: number): Colors => Array(count).fill(null);

const productsOf = (results: readonly ProductSearchResult[]): Colors =>
  results.map(({ productWithSelectedColor }) => productWithSelectedColor);

/**
 * Has the shape of what askCatalogue returns. With it 3 coordinating, 6 similar and 7 strip places
 * are shown while waiting.
 */
const unanswered = {
  coordinating: waitingFor(3),
  similar: waitingFor(6),
  strip: { name: '', colors: waitingFor(7) },
};

async function askCatalogue(wrapper: ColorWrapper) {
  // The requests run side by side, and the first to fail rejects the whole answer.
  const [coordinating, similar, strip] = await Promise.all([
    pelmontColorLookup.fetchCoordinatingColors({ wrapper }),
    pelmontColorLookup.fetchSimilarColors({ wrapper }),
    pelmontColorLookup.fetchColorStripColors({ wrapper }),
  ]);
  // The strip may be missing; its section is then left out once the answer is there.
  return {
    coordinating: productsOf(coordinating),
    similar: productsOf(similar),
    strip: strip && { name: strip.colorStrip, colors: productsOf(strip.colors) },
  };
}

/** The firm's own advice on what goes with a color, and rooms painted in it. */
export const PelmontCoordinatingColorsTab = ({ wrapper }: { wrapper?: ColorWrapper | null }) => (
  <>
    {wrapper && <CatalogueColors wrapper={wrapper} />}
    <SectionHeader title={strings.pelmont.color_preview} />
    <ColorPreviewStrip wrapper={wrapper} />
  </>
);

function CatalogueColors({ wrapper }: { wrapper: ColorWrapper }) {
  // The index is included because another color of the same product needs an answer of its own.
  const question = [wrapperCacheId(wrapper), wrapper.selectedIndex].join();
  const { outcome, retry } = useOutcome(question, () => askCatalogue(wrapper));
  // Replaces the catalogue sections only; the room preview is drawn by the parent and stays.
  if (outcome.state === 'failed') return <FailureNotice error={outcome.error} onRetry={retry} />;
  const { coordinating, similar, strip } = resultsOf(outcome) ?? unanswered;
  const { similar_colors, color_strip } = strings.pelmont;
  return (
    <>
      <SectionHeader title={strings.products.coordinating_colors_tab} />
      <CoordinatingColors colors={coordinating} />
      <SectionHeader title={similar_colors} />
      <SimilarColors colors={similar} />
      {strip && (
        <>
          <SectionHeader title={`${color_strip} ${strip.name}`} />
          <SimilarColors colors={strip.colors} />
        </>
      )}
    </>
  );
}
