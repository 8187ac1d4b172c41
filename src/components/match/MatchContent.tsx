/*
 * Chooses one of three bodies for the match page from the active tab and the state of the search.
 * The scan tab is tested first, so it wins even while paint families would be shown; families come
 * next, and the match results are what remains. The search object comes from the parent and is
 * handed to the detail pages, the filter bar and the results, so they work on the same filters and
 * outcome.
 */
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { PaintBrowseGroups } from '@/components/browse/PaintBrowseGroups';
import { MeasureTabContent } from '@/components/productDetail/measure/MeasureTabContent';
import { ColorMatchSearchResults } from './ColorMatchSearchResults';
import { MatchFilterBar } from './MatchFilterBar';
import { useDetailPages } from './useDetailPages';
import type { MatchSearch } from './useMatchSearch';

interface MatchContentProps {
  search: MatchSearch;
  isTextSearchOpen: boolean;
  /** Under the floating bar. */
  topPadding?: number;
}

/** What the open tab shows: values of the color, paints by families, or matches. */
export function MatchContent({ search, isTextSearchOpen, topPadding }: MatchContentProps) {
  const { searchWrapper, activeSearchTab } = useColorSearchContext();
  // Called before the early returns below, since React needs the same hooks in the same order on
  // each render.
  const { openResult, openPaint, showDetails } = useDetailPages(search);
  if (activeSearchTab === SearchResultTabKeys.scan) {
    return (
      <MeasureTabContent
        searchWrapper={searchWrapper}
        isScanning={search.isScanning}
        floatingBarTopPadding={topPadding}
      />
    );
  }
  if (search.showsPaintFamilies) {
    return (
      <PaintBrowseGroups
        filterSet={search.filterSet}
        onProductPress={openPaint}
        topPadding={topPadding}
        automaticInsets={false}
        renderHeader={(title) => (
          <MatchFilterBar search={search} activeSearchTab={activeSearchTab} title={title} />
        )}
      />
    );
  }
  // The results lose the padding of the floating bar while the text search is open; the two bodies
  // above keep it regardless.
  return (
    <ColorMatchSearchResults
      tab={activeSearchTab}
      searchWrapper={searchWrapper}
      search={search}
      isTextSearchOpen={isTextSearchOpen}
      topPadding={isTextSearchOpen ? undefined : topPadding}
      filterBar={<MatchFilterBar search={search} activeSearchTab={activeSearchTab} />}
      onResultPress={openResult}
      onShowDetails={showDetails}
    />
  );
}
