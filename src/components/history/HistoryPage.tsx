import { useNavigation } from '@react-navigation/native';
import { type ComponentType, type ReactElement, useRef } from 'react';
import { type SectionList, StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import { useHasEnded } from '@/app/waits/useHasEnded';
import { Notice } from '@/components/productViews/Notice';
import { NothingFound } from '@/components/productViews/SearchStatus';
import { awaitFirstDownload } from '@/datastore/awaitFirstDownload';
import { useOfflineTexts } from '@/datastore/hooks/useOfflineTexts';
import type { SyncKey } from '@/datastore/sync/SyncKey';
import { strings } from '@/i18n/strings';
import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { useRowPlaces } from '@/platform/browser/useRowPlaces';
import { verticalScale } from '@/theme/scaling';
import { ShareActions } from '@/ui/actionMenu/ShareActions';
import { ExportingView } from '@/ui/ExportingView';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { LoadMoreSectionList } from '@/ui/lists/LoadMoreSectionList';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { confirmDelete } from './confirmDelete';
import { useEditControls } from './editing/useEditControls';
import { HistorySectionHeader } from './HistorySectionHeader';
import { type DaySection, type HistoryRecord, sectionedByCreatedAt } from './sectionedByCreatedAt';
import { type ExportsOf, useHistoryExport } from './useHistoryExport';

/** What a page of the history gets from the screen around it. */
export interface HistoryTabProps {
  isActive: boolean;
  /** At the top of the list. */
  listHeader?: ReactElement;
}

export interface HistoryCardProps<Item> {
  item: Item;
  onPress: (item: Item) => void;
  /** Asks the list to scroll down. */
  onNudgeScroll: (distance: number) => void;
  isEditing: boolean;
  isSelected: boolean;
  onToggleSelected: (uuid: string) => void;
}

interface HistoryPageProps<Item> extends HistoryTabProps {
  items: Item[];
  /** How many records there are, loaded or not. Nothing until they have been counted. */
  itemCount?: number;
  isLoading: boolean;
  loadMore: () => unknown;
  /** Leaves only the first page loaded. */
  refresh: () => unknown;
  /** What the first download moves once it has brought the records. */
  cursors: readonly SyncKey[];
  Card: ComponentType<HistoryCardProps<Item>>;
  onItemPress: (item: Item) => void;
  deleteMessage: string;
  deleteItems: (items: Item[]) => Promise<void>;
  /** None where nothing may be exported. */
  exportsOf?: ExportsOf<Item>;
}

/** Records by the days of their making, the newest first. */
export function HistoryPage<Item extends HistoryRecord>(props: HistoryPageProps<Item>) {
  const { isActive, listHeader, items, isLoading, loadMore, Card, onItemPress, exportsOf } = props;
  const navigation = useNavigation();
  const { menu, handlers, progress, offer } = useHistoryExport(exportsOf);
  const { list, onScroll, nudgeScroll, scrollToTop } = useScrollNudge<Item>();
  const edit = useEditControls({
    items,
    itemCount: props.itemCount,
    isActive,
    // From the end of the list the next page would come at once.
    onStart() {
      scrollToTop();
      props.refresh();
    },
    isExporting: progress !== undefined,
    handleExport: exportsOf && offer,
    handleDelete(chosen) {
      const title = strings.common.delete_selected_items({ count: chosen.length });
      confirmDelete({ title, message: props.deleteMessage }, () => {
        props
          .deleteItems(chosen)
          .then(() => navigation.setParams({ isEditing: false }), Alerts.GeneralError.show);
      });
    },
  });
  const { isEditing, selectedUUIDs, onToggleSelected } = edit;
  const paddingTop = useHeaderOverPage();
  const rowPlaces = useRowPlaces();
  const rowState = { isEditing, selectedUUIDs };

  if (isLoading) return <PageLoadingView />;
  return (
    <OuterWrapper style={{ paddingTop }}>
      {edit.itemsSelector}
      {progress !== undefined && (
        <View style={styles.exporting}>
          <ExportingView exportProgress={progress} />
        </View>
      )}
      <LoadMoreSectionList
        {...rowPlaces}
        ref={list}
        sections={sectionedByCreatedAt(items)}
        extraData={rowState}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item }) => (
          <Card
            item={item}
            onPress={onItemPress}
            onNudgeScroll={nudgeScroll}
            isEditing={isEditing}
            isSelected={selectedUUIDs.includes(item.uuid)}
            onToggleSelected={onToggleSelected}
          />
        )}
        renderSectionHeader={({ section }) => <HistorySectionHeader title={section.title} />}
        stickySectionHeadersEnabled
        // The cards are large. With the toolkit's own 21 screens of them each frame takes twice as long.
        windowSize={11}
        loadMore={loadMore}
        ListHeaderComponent={listHeader}
        ListEmptyComponent={<EmptyHistory {...props} />}
        onScroll={onScroll}
        scrollEventThrottle={100}
        // A browser takes every scrolling for a drag, which would close notes as soon as they open.
        keyboardDismissMode={runsInBrowser ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={styles.list}
      />
      {edit.editControls}
      <ShareActions ref={menu} {...handlers} />
    </OuterWrapper>
  );
}

/** On a new phone the records may still be on their way, and the list may hear of them late. */
function EmptyHistory({ cursors, refresh }: Pick<HistoryPageProps<never>, 'cursors' | 'refresh'>) {
  const isKnown = useHasEnded(async () => (await awaitFirstDownload(cursors)) && refresh());
  const offlineTexts = useOfflineTexts();
  if (isKnown) return <NothingFound />;
  return offlineTexts ? <Notice {...offlineTexts} /> : <PageLoadingView />;
}

/** Keeps a card that opens its notes above the keyboard. */
function useScrollNudge<Item>() {
  const list = useRef<SectionList<Item, DaySection<Item>>>(null);
  const offset = useRef(0);
  return {
    list,
    onScroll(event: { nativeEvent: { contentOffset: { y: number } } }) {
      offset.current = event.nativeEvent.contentOffset.y;
    },
    scrollToTop: () => list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false }),
    nudgeScroll: (distance: number) =>
      list.current?.getScrollResponder()?.scrollTo({ y: offset.current + distance, animated: true }),
  };
}

const styles = StyleSheet.create({
  exporting: { paddingVertical: verticalScale(12) },
  list: { flexGrow: 1, paddingBottom: verticalScale(65) },
});
