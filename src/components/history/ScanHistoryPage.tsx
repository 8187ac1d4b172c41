/*
 * Fills the shared history page with scans, much as its sibling does with inspections. The hook
 * brings the loaded scans, their count and the paging functions, and the shared page does the rest
 * with the card, the press action and the delete function it is given from here.
 */
import { useNavigation } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { useScans } from '@/datastore/hooks/useScans';
import { scanCursors } from '@/datastore/sync/download/downsyncScans';
import { canExportData } from '@/export/shareActions/exportRules';
import { scanHistoryActions } from '@/export/shareActions/historyShareActions';
import { strings } from '@/i18n/strings';
import { ModernScanHistoryItem } from './cards/ModernScanHistoryItem';
import { HistoryPage, type HistoryTabProps } from './HistoryPage';
import { hasLegacyCards } from './hasLegacyCards';
import { ScanHistoryItem } from './legacy/ScanHistoryItem';
import { openScan } from './openScan';
import { deleteScans } from './records';

export function ScanHistoryPage(props: HistoryTabProps) {
  const navigation = useNavigation();
  // Pages hold 30 scans. Refreshing goes back to the first of them, which the shared page asks for
  // when editing starts.
  const { scans, scanCount, isLoadingScans, loadMoreScans, refreshScans } = useScans({ pageSize: 30 });
  // Those who order at Trismere export folders instead.
  const canExport = canExportData() && !CurrentUser.hasTrismereFeatureAccess();
  // Without exportsOf the shared page gets no export handler for its edit controls.
  return (
    <HistoryPage
      {...props}
      items={scans}
      itemCount={scanCount}
      isLoading={isLoadingScans}
      loadMore={loadMoreScans}
      refresh={refreshScans}
      cursors={scanCursors()}
      Card={hasLegacyCards() ? ScanHistoryItem : ModernScanHistoryItem}
      onItemPress={(scan) => openScan(navigation, scan)}
      deleteMessage={strings.scan_history.delete_selected_scans_confirm}
      deleteItems={deleteScans}
      exportsOf={
        canExport ? (chosen, callbacks) => scanHistoryActions({ scans: chosen, ...callbacks }) : undefined
      }
    />
  );
}
