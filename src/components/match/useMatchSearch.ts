import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useColorSearchContext } from '@/app/hooks/useColorSearchContext';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { useRootState } from '@/app/hooks/useRootState';
import { SearchResultTabKeys } from '@/app/state/SearchResultTabKeys';
import { storeActions } from '@/app/state/storeActions';
import type { ColorReading } from '@/color/ColorReading';
import type { FilterSet } from '@/color/FilterSet';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { keepScan } from '@/datastore/keepScan';
import { CorvaneFilterSet } from '@/search/corvane/CorvaneFilterSet';
import { useCorvaneSearch } from '@/search/corvane/useCorvaneSearch';
import { useLoadMoreCorvaneSearchResults } from '@/search/corvane/useLoadMoreCorvaneSearchResults';
import { useFilters } from '@/search/hooks/useFilters';
import { useOrvikSearch, useRalSearch } from '@/search/hooks/useLibrarySearch';
import { useLoadMoreSearchResults } from '@/search/hooks/useLoadMoreSearchResults';
import { useProductSearch } from '@/search/hooks/useProductSearch';
import { useResetOnSubscriptionChange } from '@/search/hooks/useResetOnSubscriptionChange';
import { useTabSearchEffect } from '@/search/hooks/useTabSearchEffect';
import { ProductSearch } from '@/search/ProductSearch';
import { SearchRounds } from '@/search/SearchRounds';
import { type SearchTab, updateSearchResults } from '@/search/updateSearchResults';
import { themeManager } from '@/theme/themeManager';
import { usePaintBrowse } from '../browse/usePaintBrowse';
import { keepFilters } from './keepFilters';
import { searchCorvane } from './searchCorvane';
import { useResultLists } from './useResultLists';

const { default: matchTab, ral: ralTab, orvik: orvikTab, corvane: corvaneTab } = SearchResultTabKeys;

/** The searches behind the match page: one for each tab, over one shared set of results. */
export function useMatchSearch(closeTextSearch: () => void) {
  const { searchWrapper, setSearchWrapper, activeSearchTab, textTerm, setTextTerm } = useColorSearchContext();
  const forceOnline = useRootState(({ productSearch }) => productSearch.forceOnline);
  const isScanning = useRootState(({ productSearch }) => productSearch.isScanning);
  const pendingColorSearch = useRootState(({ app }) => app.pendingColorSearch);
  const isUnfit = useRootState(({ device }) => device.deviceIncompatibleWithPackageBatch);
  const instrument = useConnectedDeviceInfo();
  const canBrowsePaints = usePaintBrowse();
  /** Without a colour or a text the match tab shows the library by colour families. */
  const showsPaintFamilies =
    canBrowsePaints && !searchWrapper && !textTerm && !isScanning && activeSearchTab === matchTab;

  const [loading, setLoading] = useState(true);
  const [searchVersion, setSearchVersion] = useState(0);
  const [rounds] = useState(() => new SearchRounds());
  const [lastColorReading] = useState<SearchTab['lastColorReading']>(() => ({ current: null }));
  const lists = useResultLists();

  const { productSearch, illuminant, observer, deltaEType, targetBatch } = useProductSearch();
  const { filterSet, setFilterSet } = useFilters();
  const { ralSearch, ralFilters, setRalFilters } = useRalSearch();
  const { orvikSearch, orvikFilters, setOrvikFilters } = useOrvikSearch();
  const { corvaneSearch, corvaneFilters, setCorvaneFilters } = useCorvaneSearch();

  const tabOf = (tabKey: SearchResultTabKeys, search?: ProductSearch | null): SearchTab => ({
    productSearch: search,
    setSearchResults: lists.setterFor(tabKey),
    setLoading,
    lastColorReading,
    rounds,
  });
  const defaultTab: SearchTab = {
    ...tabOf(matchTab, productSearch),
    ralSearch,
    excludeInspirations: themeManager.isNorvette,
  };

  const searchWith =
    (tab: SearchTab, isForced = forceOnline) =>
    (search: ProductSearch, filters?: FilterSet | null) => {
      search.reset();
      search.color_term = searchWrapper?.selectedColor()?.toColorSearchTerm();
      search.text_term = textTerm;
      if (showsPaintFamilies) {
        setLoading(false);
        return;
      }
      // Without its filters the tab goes on loading; it searches when they have come.
      if (!filters) return;
      void updateSearchResults(tab, filters, { searchWrapper, targetBatch, forceOnline: isForced });
    };

  const shared = {
    activeSearchTab,
    searchWrapper,
    textTerm,
    targetBatch,
    pendingColorSearch,
    deviceIncompatibleWithPackageBatch: isUnfit,
    isScanning,
    searchVersion,
    setLoading,
    setSearchWrapper,
  };
  const clearing = (tabKey: SearchResultTabKeys) => () => {
    rounds.begin();
    lists.setterFor(tabKey)([]);
    setLoading(false);
  };
  useTabSearchEffect({
    ...shared,
    tabKey: matchTab,
    search: productSearch,
    filters: filterSet,
    clearResults: clearing(matchTab),
    onSearch: searchWith(defaultTab),
  });
  useTabSearchEffect({
    ...shared,
    tabKey: ralTab,
    search: ralSearch,
    filters: ralFilters,
    clearResults: clearing(ralTab),
    onSearch: searchWith(tabOf(ralTab, ralSearch)),
  });
  useTabSearchEffect({
    ...shared,
    tabKey: orvikTab,
    search: orvikSearch,
    filters: orvikFilters,
    isReady: orvikSearch !== undefined && orvikFilters !== undefined,
    clearResults: clearing(orvikTab),
    onSearch: searchWith(tabOf(orvikTab, orvikSearch), false),
  });
  useTabSearchEffect({
    ...shared,
    tabKey: corvaneTab,
    search: corvaneSearch,
    filters: corvaneFilters,
    clearResults: clearing(corvaneTab),
    onSearch: (search, filters) =>
      void searchCorvane({
        ...tabOf(corvaneTab),
        search,
        filters,
        searchWrapper,
        textTerm,
        conditions: [illuminant, observer, deltaEType],
      }),
  });

  const requests = {
    [matchTab]: productSearch,
    [ralTab]: ralSearch,
    [orvikTab]: orvikSearch,
    [corvaneTab]: corvaneSearch,
    [SearchResultTabKeys.scan]: undefined,
  };
  const activeRequest = requests[activeSearchTab];

  const startAnew = useEffectEvent(() => {
    setLoading(true);
    lists.empty();
  });

  const noticeColor = useEffectEvent(() => {
    startAnew();
    closeTextSearch();
    productSearch.skip = 0;
  });
  useEffect(() => {
    if (searchWrapper) noticeColor();
  }, [searchWrapper]);

  const pendingSince = pendingColorSearch?.timestamp ?? 0;
  useEffect(() => {
    if (pendingSince > 0) startAnew();
  }, [pendingSince]);

  useResetOnSubscriptionChange(() => {
    rounds.begin();
    lists.forget();
    setSearchWrapper(null);
    productSearch.reset();
  });

  const model = instrument?.serial && JSON.stringify(instrument.model);
  const lastModel = useRef(model);
  useEffect(() => {
    const hasChanged = lastModel.current !== undefined && lastModel.current !== model;
    lastModel.current = model;
    if (!hasChanged) return;
    startAnew();
    setSearchVersion((version) => version + 1);
  }, [model]);

  function clearForScan() {
    rounds.begin();
    if (activeSearchTab !== SearchResultTabKeys.scan) lists.setterFor(activeSearchTab)([]);
    if (activeRequest) activeRequest.text_term = undefined;
    storeActions.setIsScanning(true);
    setSearchWrapper(null);
    setTextTerm(null);
    closeTextSearch();
    storeActions.setForceOnlineSearch(false);
  }

  function completeScan(reading: ColorReading) {
    lastColorReading.current = reading;
    storeActions.setIsScanning(false);
    setLoading(true);
    keepScan(reading);
    setSearchWrapper(reading.asWrapper());
  }

  function recoverFromScanError() {
    storeActions.setIsScanning(false);
    setSearchWrapper(null);
    productSearch.reset();
    if (filterSet && !canBrowsePaints) void updateSearchResults(defaultTab, filterSet);
  }

  /** The filter bar changes a set in place; only a copy lets its tab search again. */
  function updateTabFilters(changed: FilterSet) {
    if (changed instanceof CorvaneFilterSet) {
      setCorvaneFilters(changed.clone());
      return;
    }
    const copy = changed.clone() as ProductFilterSet;
    if (activeSearchTab === ralTab) setRalFilters(copy as typeof ralFilters);
    if (activeSearchTab === orvikTab) setOrvikFilters(copy as typeof orvikFilters);
    if (activeSearchTab !== matchTab) return;
    setFilterSet(copy);
    keepFilters(copy).catch(() => {
      // The choice holds until the app ends.
    });
  }

  const paged = (tabKey: SearchResultTabKeys) => ({
    searchResults: lists.idsOf(tabKey),
    setSearchResults: lists.setterFor(tabKey),
    rounds,
  });
  const loadMore = {
    [matchTab]: useLoadMoreSearchResults({ ...paged(matchTab), productSearch }),
    [ralTab]: useLoadMoreSearchResults({ ...paged(ralTab), productSearch: ralSearch }),
    [orvikTab]: useLoadMoreSearchResults({ ...paged(orvikTab), productSearch: orvikSearch }),
    [corvaneTab]: useLoadMoreCorvaneSearchResults({ ...paged(corvaneTab), productSearch: corvaneSearch })
      .loadMoreSearchResults,
    [SearchResultTabKeys.scan]: async () => {},
  };

  const filterSets: Record<SearchResultTabKeys, FilterSet | null | undefined> = {
    [matchTab]: filterSet,
    [ralTab]: ralFilters,
    [orvikTab]: orvikFilters,
    [corvaneTab]: corvaneFilters,
    [SearchResultTabKeys.scan]: undefined,
  };

  return {
    loading,
    isScanning,
    resultIds: lists.idsOf(activeSearchTab),
    showsPaintFamilies: showsPaintFamilies && !pendingColorSearch,
    /** Whether the page shows answers to a question, or only what the library begins with. */
    hasTerm: searchWrapper !== null || Boolean(textTerm),
    visibleFilterSet: filterSets[activeSearchTab],
    updateTabFilters,
    loadMoreActiveTab: loadMore[activeSearchTab],
    /** None for Corvane, which matches by itself. */
    activeSearch: activeRequest instanceof ProductSearch ? activeRequest : undefined,
    resetActiveRequest: () => activeRequest?.reset(),
    scanSteps: { onScanStarted: clearForScan, onScan: completeScan, onScanError: recoverFromScanError },
  };
}

export type MatchSearch = ReturnType<typeof useMatchSearch>;
