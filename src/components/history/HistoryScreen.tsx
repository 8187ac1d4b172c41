/*
 * Shows the scan history and the inspection history as two tabs of one screen. The selected index
 * decides which page is visible, while the set of visited indexes decides which are mounted at
 * all. A change of tab is also written to the navigation params.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SavedDataBoundary } from '@/components/productViews/SavedDataBoundary';
import { strings } from '@/i18n/strings';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { InspectionHistoryPage } from './InspectionHistoryPage';
import { PillTabBar } from './PillTabBar';
import { ScanHistoryPage } from './ScanHistoryPage';

/**
 * Pages, modes and the routes below are matched by index, so all three must keep the same order.
 */
const pages = [ScanHistoryPage, InspectionHistoryPage];
const modes = ['scanHistory', 'inspectionHistory'] as const;

/** The scans and the comparisons. */
export const HistoryScreen = () => (
  <SavedDataBoundary>
    <HistoryPages />
  </SavedDataBoundary>
);

/** A page opens on its first visit and then keeps its place. */
function HistoryPages() {
  const navigation = useNavigation();
  const isEditing = useNavigationParam('isEditing') === true;
  const openedMode = useNavigationParam('historyScreenMode');
  // The param counts only at the first render. Any value but 'inspectionHistory', or none, opens
  // the scans.
  const [selected, setSelected] = useState(openedMode === 'inspectionHistory' ? 1 : 0);
  const [visited, setVisited] = useState(() => new Set([selected]));
  const routes = [
    { key: 'scan-history', title: strings.common.scans },
    { key: 'inspect-history', title: strings.common.inspections },
  ];

  function select(index: number) {
    setSelected(index);
    // A new set, since React skips the render when it is given the same object again.
    setVisited(new Set([...visited, index]));
    navigation.setParams({ historyScreenMode: modes[index] });
  }

  const tabBar = <PillTabBar routes={routes} selectedIndex={selected} onTabPress={select} />;
  return (
    <OuterWrapper>
      {pages.map((Page, index) => {
        // While editing, the page gets no tab bar, so the user can't change tabs in the middle of
        // a selection.
        const isActive = index === selected;
        return (
          visited.has(index) && (
            <View key={modes[index]} style={[styles.page, !isActive && styles.hidden]}>
              <Page isActive={isActive} listHeader={isEditing ? undefined : tabBar} />
            </View>
          )
        );
      })}
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: 'none' } });
