/*
 * Fills the shared history page with inspections. The hook supplies the loaded records, their
 * count and the ways to load more or start over, and the shared page does the listing, selecting,
 * deleting and exporting. What is particular to inspections is passed in from here: the card, the
 * press that loads one into the comparison, and the cursor to wait for.
 */
import { useNavigation } from '@react-navigation/native';
import { useInspections } from '@/datastore/hooks/useInspections';
import { SyncKey } from '@/datastore/sync/SyncKey';
import { canExportData } from '@/export/shareActions/exportRules';
import { inspectionHistoryActions } from '@/export/shareActions/historyShareActions';
import { strings } from '@/i18n/strings';
import { loadInspectionIntoCompare } from '@/navigation/actions/loadIntoCompare';
import { ModernInspectionListItem } from './cards/ModernInspectionListItem';
import { HistoryPage, type HistoryTabProps } from './HistoryPage';
import { hasLegacyCards } from './hasLegacyCards';
import { InspectionHistoryItem } from './legacy/InspectionHistoryItem';
import { deleteInspections } from './records';

export function InspectionHistoryPage(props: HistoryTabProps) {
  const navigation = useNavigation();
  // Records come 30 at a time, so the count can be higher than the number of items in the list.
  const { inspections, inspectionCount, isLoadingInspections, loadMoreInspections, refreshInspections } =
    useInspections({ pageSize: 30 });
  return (
    <HistoryPage
      {...props}
      items={inspections}
      itemCount={inspectionCount}
      isLoading={isLoadingInspections}
      loadMore={loadMoreInspections}
      refresh={refreshInspections}
      cursors={[SyncKey.Inspections]}
      Card={hasLegacyCards() ? InspectionHistoryItem : ModernInspectionListItem}
      onItemPress={(inspection) => loadInspectionIntoCompare(navigation, inspection)}
      deleteMessage={strings.common.delete_selected_items_confirm}
      deleteItems={deleteInspections}
      exportsOf={
        canExportData()
          ? (chosen, callbacks) => inspectionHistoryActions({ inspections: chosen, ...callbacks })
          : undefined
      }
    />
  );
}
