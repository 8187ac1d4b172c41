/*
 * Shows one folder's items in two columns under its name and notes, or an empty view when there
 * are none. The folder arrives as a navigation parameter; without it nothing is rendered. Its uuid
 * drives two datastore hooks, one for the record and one for the items, and the loaded items feed
 * the grid, the row of actions and the menu alike. The items are refreshed whenever the screen
 * gains focus, and deleting through the menu hands over to goBackIfInFront.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePalette } from '@/datastore/hooks/usePalette';
import { usePaletteItems } from '@/datastore/hooks/usePaletteItems';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { verticalScale } from '@/theme/scaling';
import { useTransparentHeaderInset } from '@/ui/header/useTransparentHeaderInset';
import { LoadMoreFlatList } from '@/ui/lists/LoadMoreFlatList';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { PaletteMenu } from '../actions/PaletteMenu';
import { EmptyView } from '../EmptyView';
import { PaletteActionsRow } from './PaletteActionsRow';
import { PaletteItemListCell } from './PaletteItemListCell';
import { TitleAndNotes } from './TitleAndNotes';
import { useOpenPaletteItem } from './useOpenPaletteItem';

export function SinglePaletteScreen() {
  const palette = useNavigationParam<Palette>('palette');
  return palette ? <PaletteContent opened={palette} /> : null;
}

/** The colours of a folder. New ones can be scanned or photographed right into it. */
function PaletteContent({ opened }: { opened: Palette }) {
  const navigation = useNavigation();
  // useState keeps the items that came with the first render, so the list hook gets the same array
  // on later renders, even if the parameter changes.
  const [initialItems] = useState(useNavigationParam<PaletteItem[]>('paletteItems'));
  // Until the hook has a record, the one from the parameter is shown; afterwards a new name or new
  // notes in the hook's record reach the header and the menu.
  const palette = usePalette(opened.uuid) ?? opened;
  const list = usePaletteItems(palette.uuid, { pageSize: 18, initialItems });
  const openItem = useOpenPaletteItem(palette);
  const { headerInset } = useTransparentHeaderInset();

  // The effect event calls the refresh function of the latest render, so the listener below
  // needn't be added again when that function changes.
  const refresh = useEffectEvent(list.refreshPaletteItems);
  // addListener returns its unsubscribe function, which the effect passes on as its cleanup.
  useEffect(() => navigation.addListener('focus', () => void refresh()), [navigation]);

  // An empty array during loading doesn't count as empty, otherwise the message could show up
  // before the first result.
  const isEmpty = list.paletteItems.length === 0 && !list.isLoadingPaletteItems;
  const { no_palette_items_found_title, no_palette_items_found_message } = strings.palettes;
  return (
    <OuterWrapper>
      <PaletteActionsRow paletteID={palette.uuid} displayOrder={list.paletteItems.length} />
      {isEmpty ? (
        <View style={[styles.empty, { paddingTop: headerInset }]}>
          <EmptyView title={no_palette_items_found_title} description={no_palette_items_found_message} />
        </View>
      ) : (
        <LoadMoreFlatList
          data={list.paletteItems}
          numColumns={2}
          keyExtractor={({ uuid }) => uuid}
          renderItem={({ item }) => <PaletteItemListCell paletteItem={item} onItemPress={openItem} />}
          loadMore={list.loadMorePaletteItems}
          refreshing={list.isRefreshingPaletteItems}
          onRefresh={list.refreshPaletteItems}
          ListHeaderComponent={<TitleAndNotes title={palette.name} notes={palette.notes} />}
          contentContainerStyle={[styles.list, { paddingTop: headerInset }]}
        />
      )}
      <PaletteMenu
        palette={palette}
        paletteItems={list.paletteItems}
        onDelete={() => goBackIfInFront(navigation)}
        analyticsID="PaletteActions"
      />
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1 },
  // The buttons lie over the end of the list.
  list: { paddingBottom: verticalScale(120) },
});
