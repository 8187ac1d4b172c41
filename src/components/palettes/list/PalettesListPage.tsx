/*
 * Decides what the page of folders shows: a request to sign in, a loading view, the list, or a
 * message that fits why the list is empty. The search field supplies the query, usePalettes turns
 * it into the list, and the header learns through a navigation parameter whether to offer the
 * search. "No folders" is claimed only once the first ones have been waited for and the list
 * refreshed; until then offline texts or the loading view take its place.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { appTracker } from '@/app/tracking/appTracker';
import { SavedFolderEventType } from '@/app/tracking/eventTypes';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { useHasEnded } from '@/app/waits/useHasEnded';
import { SavedDataBoundary } from '@/components/productViews/SavedDataBoundary';
import { awaitFirstPalettes } from '@/datastore/awaitFirstPalettes';
import { useOfflineTexts } from '@/datastore/hooks/useOfflineTexts';
import { usePalettes } from '@/datastore/hooks/usePalettes';
import { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { useListSearch } from '@/navigation/useListSearch';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { EmptyView } from '../EmptyView';
import { allPalettes } from '../saving/palettesNamed';
import { AccountRequired } from './AccountRequired';
import { PalettesList } from './PalettesList';

/** The user's folders. */
export const PalettesListPage = () => (
  <SavedDataBoundary>
    <PalettesListContent />
  </SavedDataBoundary>
);

function PalettesListContent() {
  const navigation = useNavigation();
  const { isAnonymous } = useCurrentUser();
  const { query, searchField, isSearching, closeSearch } = useListSearch();
  // The asterisk is added only to a query that isn't empty: "blu" becomes "blu*", while an empty
  // one is passed as it is.
  const list = usePalettes({ pageSize: allPalettes, textTerm: query && `${query}*` });

  // The list may not have heard of the first folders yet.
  const areFoldersKnown = useHasEnded(async () => (await awaitFirstPalettes()) && list.refreshPalettes());
  // These matter only while the list is empty and it isn't yet known whether folders exist.
  const offlineTexts = useOfflineTexts();

  // Without folders there is nothing to search, but a search that is already open keeps its icon,
  // since a query without hits can bring the count to zero too.
  const hideSearchIcon = isAnonymous || (!list.paletteCount && !isSearching);
  useEffect(() => navigation.setParams({ hideSearchIcon }), [navigation, hideSearchIcon]);
  // Counts the opening of a search once; the effect below reports each new query that isn't empty.
  useEffect(() => {
    if (isSearching) SessionNavTracker.trackInteraction('PaletteList-Search');
  }, [isSearching]);
  useEffect(() => {
    if (query) appTracker.trackSavedFolderEvent(SavedFolderEventType.SavedFoldersSearched);
  }, [query]);

  function createFolder() {
    SessionNavTracker.trackInteraction('CreateSavedFolder');
    closeSearch();
    // The new palette exists only as a parameter here; this function doesn't store it.
    navigation.navigate('RenameOrCreateFolder', { palette: new Palette(), isCreating: true });
  }

  // Returning earlier would skip hooks and change their order when a guest signs in.
  if (isAnonymous) return <AccountRequired />;
  // A query without hits doesn't make the page empty. During a search the button for a new folder
  // therefore appears only if there are no folders and no query was typed.
  const isEmpty = list.palettes.length === 0 && !query;
  if (list.isLoadingPalettes) return <PageLoadingView />;
  const { common, pelmont, products } = strings;
  // The query is the list's key, so another query mounts a new list that starts at the top with no
  // menu chosen.
  return (
    <OuterWrapper withHeaderInset>
      {searchField}
      {(!isSearching || isEmpty) && (
        <FloatingActionBar buttons={[{ label: products.new_folder, onPress: createFolder }]} />
      )}
      {list.palettes.length > 0 ? (
        <PalettesList
          key={query}
          palettes={list.palettes}
          isRefreshing={list.isRefreshingPalettes}
          refresh={list.refreshPalettes}
        />
      ) : query ? (
        <EmptyView title={common.nothing_found} description={common.nothing_found_search} />
      ) : areFoldersKnown ? (
        <EmptyView title={pelmont.no_saved_folders} description={pelmont.no_saved_folders_long} />
      ) : offlineTexts ? (
        <EmptyView title={offlineTexts.title} description={offlineTexts.text} />
      ) : (
        <PageLoadingView />
      )}
    </OuterWrapper>
  );
}
