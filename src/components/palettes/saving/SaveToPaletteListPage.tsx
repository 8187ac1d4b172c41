import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useHasEnded } from '@/app/waits/useHasEnded';
import { SavedDataBoundary } from '@/components/productViews/SavedDataBoundary';
import { ensureFirstPalette } from '@/datastore/ensureFirstPalette';
import { usePalettes } from '@/datastore/hooks/usePalettes';
import type { Palette } from '@/datastore/records/Palette';
import { strings } from '@/i18n/strings';
import { useListSearch } from '@/navigation/useListSearch';
import { verticalScale } from '@/theme/scaling';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { EmptyView } from '../EmptyView';
import { allPalettes, palettesNamed } from './palettesNamed';
import { SavedPaletteItemWrapper } from './SavedPaletteItemWrapper';
import { SaveToPaletteFloatingButtons } from './SaveToPaletteFloatingButtons';
import { useColorToSave } from './useColorToSave';
import { useProductPaletteUUIDs } from './useProductPaletteUUIDs';
import { useTypedNotes } from './useSavedNotes';
import { useSavingFromList } from './useSavingFromList';

/** Shows in which folders a colour lies, and puts it into others or takes it out. */
export const SaveToPaletteListPage = () => (
  <SavedDataBoundary>
    <FirstFolder />
  </SavedDataBoundary>
);

/** A new account gets a folder before the list is read, which would be empty for a moment otherwise. */
function FirstFolder() {
  // Without any there is still the button for a new folder.
  const hasEnded = useHasEnded(ensureFirstPalette);
  return hasEnded ? <SaveToPaletteList /> : <PageLoadingView />;
}

function SaveToPaletteList() {
  const { paletteItem, isOutdated } = useColorToSave();
  const { query, searchField } = useListSearch();
  const { palettes, isLoadingPalettes, isRefreshingPalettes, refreshPalettes } = usePalettes({
    pageSize: allPalettes,
  });
  const { paletteUUIDs, isLoading, reloadPaletteUUIDs } = useProductPaletteUUIDs(paletteItem);
  const typedNotes = useTypedNotes(paletteItem);
  const save = useSavingFromList(paletteItem, typedNotes.text);

  // As they were at first: a row that moved when it is pressed would put another folder under the finger.
  const [firstHolders, setFirstHolders] = useState<readonly string[]>();
  if (!isLoading && !firstHolders) setFirstHolders(paletteUUIDs);
  // A new folder is the newest, so it stands above them all.
  const saveToNew = (palette: Palette) => {
    setFirstHolders((known = []) => [...known, palette.uuid]);
    return save(palette);
  };

  if (isLoading || isLoadingPalettes) return <PageLoadingView />;
  const holders = new Set(paletteUUIDs);
  const isFirst = ({ uuid }: Palette) => firstHolders?.includes(uuid);
  const shown = palettesNamed(palettes, query);
  const holdersFirst = [...shown.filter(isFirst), ...shown.filter((palette) => !isFirst(palette))];
  const { common, pelmont } = strings;
  return (
    <OuterWrapper withHeaderInset>
      {searchField}
      <SaveToPaletteFloatingButtons save={saveToNew} />
      <FlatList
        key={query}
        data={holdersFirst}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item: palette }) => (
          <SavedPaletteItemWrapper
            palette={palette}
            paletteItem={isOutdated ? undefined : paletteItem}
            exists={holders.has(palette.uuid)}
            typedNotes={typedNotes}
            save={save}
            onChanged={reloadPaletteUUIDs}
          />
        )}
        ListEmptyComponent={
          query ? (
            <EmptyView title={common.nothing_found} description={common.nothing_found_search} />
          ) : (
            <EmptyView title={pelmont.no_saved_folders} description={pelmont.no_saved_folders_when_saving} />
          )
        }
        windowSize={5}
        refreshing={isRefreshingPalettes}
        onRefresh={refreshPalettes}
        keyboardDismissMode="on-drag"
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </OuterWrapper>
  );
}

// The buttons lie over the end of the list.
const styles = StyleSheet.create({ list: { paddingBottom: verticalScale(100) } });
