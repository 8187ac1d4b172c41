/*
 * Joins the searches of all tabs into the one result the match page shows. Colour, text and open
 * tab come from shared state; each tab gets the same question from them, paused unless the tab is
 * open and nothing else stands in the way. A scan runs through its own steps: clearing the page,
 * then either announcing the reading and making it the searched colour, or giving up. Its best
 * match is attached later through onAnswer, whichever search answers first.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { useRootState } from '@/app/hooks/useRootState';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import type { ColorReading } from '@/color/ColorReading';
import type { FilterSet } from '@/color/FilterSet';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import { ProductFilterSet } from '@/color/ProductFilterSet';
import { keepScan } from '@/datastore/keepScan';
import { useCorvaneSearch } from '@/search/corvane/useCorvaneSearch';
import { keepFilters } from '@/search/filters/keepFilters';
import type { Question } from '@/search/hooks/Question';
import { useOrvikSearch, useRalSearch } from '@/search/hooks/useLibrarySearch';
import { useProductSearch } from '@/search/hooks/useProductSearch';
import { useResetOnSubscriptionChange } from '@/search/hooks/useResetOnSubscriptionChange';
import { SearchError } from '@/search/SearchError';
import type { SearchOutcome } from '@/search/SearchOutcome';
import { usePaintBrowse } from '../browse/usePaintBrowse';
import { useBestMatchOfScan } from './useBestMatchOfScan';

const { default: matchTab, ral, orvik, corvane, scan: measureTab } = SearchResultTabKeys;

/**
 * Shown in place of any outcome while the instrument doesn't fit. Made once, so that it stays the
 * same object between renders.
 */
const unfit: SearchOutcome<never> = { state: 'failed', error: new SearchError('unfit_instrument') };

/** The searches behind the match page: one for each tab, and only that of the open tab runs. */
export function useMatchSearch(closeTextSearch: () => void) {
  const navigation = useNavigation();
  const { searchWrapper, setSearchWrapper, activeSearchTab, textTerm, setTextTerm } = useColorSearchContext();
  const forceOnline = useRootState(({ productSearch }) => productSearch.forceOnline);
  const isScanning = useRootState(({ productSearch }) => productSearch.isScanning);
  // Such a colour is still to be loaded. Until then a page without a term would search for nothing
  // in particular, so the search waits.
  const isColorOnItsWay = useRootState(({ app }) => Boolean(app.pendingColorSearch?.searchWrapper));
  const isUnfit = useRootState(({ device }) => device.deviceIncompatibleWithPackageBatch);
  const { scanCount, expectMatch, onAnswer } = useBestMatchOfScan();
  const canBrowsePaints = usePaintBrowse();
  /** Whether the page answers a question, or only shows what the library begins with. */
  const hasTerm = searchWrapper !== null || Boolean(textTerm);
  /** Without a colour or a text the match tab shows the library by colour families. */
  const showsPaintFamilies = canBrowsePaints && !hasTerm && !isScanning && activeSearchTab === matchTab;
  /** Only the tab of these libraries can search with their colours. */
  const isForeignColor =
    activeSearchTab !== corvane && activeSearchTab !== measureTab && isCorvaneProduct(searchWrapper);

  // One reason is enough to hold back every tab.
  const isPaused =
    isScanning || isUnfit || isForeignColor || showsPaintFamilies || (isColorOnItsWay && !hasTerm);
  // The search hooks below must all be called in each render, so a closed tab is paused rather
  // than left out. The measure tab has no search of its own: while it is open all four are paused,
  // and the page shows the state of the match tab.
  const questionIn = (tab: SearchResultTabKeys): Question => ({
    searchWrapper,
    textTerm,
    forceOnline,
    occasion: scanCount,
    onAnswer,
    isPaused: isPaused || tab !== activeSearchTab,
  });
  const tabs = {
    [matchTab]: useProductSearch(questionIn(matchTab)),
    [ral]: useRalSearch(questionIn(ral)),
    [orvik]: useOrvikSearch({ ...questionIn(orvik), forceOnline: false }),
    [corvane]: { ...useCorvaneSearch(questionIn(corvane)), search: undefined, matchWhileHidden: undefined },
  };
  // The rest of the page works with these alone and needn't know which library is behind them.
  const { outcome, filterSet, setFilterSet, loadMore, retry, search } =
    tabs[activeSearchTab === measureTab ? matchTab : activeSearchTab];

  // A colour from the Corvane library can't be searched in the other libraries, so it is dropped
  // there; this also happens on leaving its tab with the colour still set. Any other new colour
  // closes the text search.
  const noticeColor = useEffectEvent(() => {
    if (isForeignColor) setSearchWrapper(null);
    else closeTextSearch();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each colour counts, and so does its tab.
  useEffect(() => {
    if (searchWrapper) noticeColor();
  }, [searchWrapper, isForeignColor]);

  useResetOnSubscriptionChange(() => setSearchWrapper(null));

  // Scanning is set first, which pauses the searches while colour and text are emptied. Otherwise
  // the cleared page could ask for the library's beginning.
  function clearForScan() {
    storeActions.setIsScanning(true);
    setSearchWrapper(null);
    setTextTerm(null);
    closeTextSearch();
    storeActions.setForceOnlineSearch(false);
  }

  function completeScan(reading: ColorReading) {
    // Has to come before the colour is set: an answer about a scan that wasn't announced is
    // ignored, and its best match would be lost.
    expectMatch(reading);
    storeActions.setIsScanning(false);
    keepScan(reading);
    const wrapper = reading.asWrapper();
    setSearchWrapper(wrapper);
    // Read from the store, since the value of this render may be older than the scan that has just
    // ended.
    const isFit = !store.getState().device.deviceIncompatibleWithPackageBatch;
    // A page in front searches by itself once the colour is set. The measure tab has no search to
    // start.
    if (navigation.isFocused() || activeSearchTab === measureTab || !isFit) return;
    // Corvane has no such function; the optional call then skips the catch as well.
    tabs[activeSearchTab].matchWhileHidden?.(wrapper).catch(() => {
      // The page asks again once it is back.
    });
  }

  // Ends the pause without announcing a scan. The text cleared at the start doesn't come back.
  function recoverFromScanError() {
    storeActions.setIsScanning(false);
    setSearchWrapper(null);
  }

  function updateFilters(changed: FilterSet) {
    setFilterSet(changed);
    // Filters hold for the tab they were set on, but only those of the match tab are kept beyond
    // that. The clone keeps later changes to the set in use apart from what is being written.
    if (activeSearchTab !== matchTab || !(changed instanceof ProductFilterSet)) return;
    keepFilters(changed.clone()).catch(() => {
      // The choice holds until the app ends.
    });
  }

  return {
    outcome: isUnfit ? unfit : outcome,
    isScanning,
    hasTerm,
    showsPaintFamilies: showsPaintFamilies && !isColorOnItsWay,
    filterSet,
    updateFilters,
    loadMore,
    retry,
    /** None for Corvane, which matches by itself. */
    search,
    scanSteps: { onScanStarted: clearForScan, onScan: completeScan, onScanError: recoverFromScanError },
  };
}

/**
 * Follows from what the hook returns, so hooks that take the whole search, such as useDetailPages,
 * need no second list of its fields.
 */
export type MatchSearch = ReturnType<typeof useMatchSearch>;
