/*
 * Connects a screen's question to the Corvane service and returns pages of results with the
 * filters to narrow them. newSearch() gathers the text or colour, the selected books and the
 * measuring conditions into a request. That request serves twice: as the key by which usePages()
 * recognizes a question, and, with the page's offset added, as what is sent. The filters load on
 * their own, through useLibraryFilters().
 */
import { useRootState } from '@/app/hooks/useRootState';
import { ModelDetector } from '@/color-science/ModelDetector';
import { themeProvider } from '@/theme/themeManager';
import { assertLongText } from '../assertLongText';
import { defaultPageSize, type Question } from '../hooks/Question';
import { useLibraryFilters } from '../hooks/useLibraryFilters';
import { usePages } from '../hooks/usePages';
import { useSearchConditions } from '../hooks/useSearchConditions';
import { keptAnswer } from '../keptAnswers';
import { searchKey } from '../searchKey';
import { CorvaneBridgeAPI } from './CorvaneBridgeAPI';
import { CorvaneFilterSet } from './CorvaneFilterSet';
import { CorvaneProductSearch } from './CorvaneProductSearch';

/**
 * Fixed when the module loads, as it depends on the theme alone; undefined where the theme has no
 * library tabs.
 */
const libraryId = themeProvider.options.enableLibraryTabs ? 'corvane' : undefined;

/**
 * Resolves only after the books have been asked for, so a failed request rejects and no
 * half-loaded set is handed over.
 */
async function loadFilters(): Promise<CorvaneFilterSet> {
  const filterSet = new CorvaneFilterSet();
  await filterSet.load();
  return filterSet;
}

/** Searches the Corvane libraries, which have a service and a form of request of their own. */
export function useCorvaneSearch(question: Question) {
  const { searchWrapper, textTerm, isPaused, occasion, limit = defaultPageSize } = question;
  const { illuminant, observer, deltaEType } = useSearchConditions();
  const connectedModel = useRootState(({ device }) => device.connectedDeviceInfo?.model.version);
  const filters = useLibraryFilters(libraryId, loadFilters);
  const { filterSet, setFilterSet, loadMissing } = filters;

  // Builds a new object at each call, so that adding an offset to one doesn't change another.
  const newSearch = () => {
    const search = Object.assign(new CorvaneProductSearch(), {
      limit,
      filter_descriptors: filterSet?.selectedFilters ?? [],
      text_term: textTerm?.replaceAll('*', ''),
      color_term: searchWrapper?.selectedColor()?.toColorSearchTerm(),
    });
    // The first generation of instruments measures under one light.
    const isFirstGeneration = ModelDetector.isColorZephor1(connectedModel);
    // These two replace the user's settings for such instruments; the formula for the difference
    // is the user's in either case.
    search.targetIlluminant = isFirstGeneration ? 'D50' : illuminant;
    search.targetObserver = isFirstGeneration ? 'TWO_DEGREE' : observer;
    search.color_search_opts.delta_e = deltaEType;
    return search;
  };
  // Only browsing has pages: a search answers with all that it finds.
  const hasPages = !textTerm && !searchWrapper;
  const pages = usePages({
    question: isPaused ? undefined : `${occasion}|${searchKey(newSearch())}`,
    limit: hasPages ? limit : Number.POSITIVE_INFINITY,
    async readPage(skip) {
      // Tied to the first page, so that starting or repeating a search also tries again for
      // filters that are missing, and scrolling does not.
      if (skip === 0) loadMissing();
      const search = Object.assign(newSearch(), { skip });
      // Must come before the request: the service's own method would answer a short text with an
      // empty list, and the page would report that nothing was found.
      assertLongText(search);
      // The offset is part of the search from which the key is made, and the prefix marks answers
      // of this service.
      return keptAnswer(`corvane|${searchKey(search)}`, () => CorvaneBridgeAPI.search(search));
    },
  });
  return { ...pages, filterSet, setFilterSet };
}
