/*
 * Lists the stored libraries and leads from the chosen one to the calibration notice.
 * useProductGroups supplies the outcome of the reading, which decides between a loading view, a
 * failure with a retry, and the sorted list. A tap goes through choose, which stores the id of the
 * library before it navigates. The sorting is kept in this component and applied at each
 * rendering, so changing it reads nothing again.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { deploymentNames } from '@/i18n/placeholders';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { Features } from '@/res/Images';
import { verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { useHeaderOverPage } from '@/ui/header/useHeaderOverPage';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { LibrarySectionHeader } from '../LibrarySectionHeader';
import { libraryManagerSettings } from '../libraryManagerSettings';
import { SortBar } from '../SortBar';
import { useWaitingCounts } from '../useWaitingCounts';
import { ProductGroupList } from './ProductGroupList';
import { type GroupSort, type GroupSortKey, sortGroups } from './sortGroups';
import { useProductGroups } from './useProductGroups';

const sortItems: { value: GroupSortKey; name: string }[] = [
  { value: 'updated_at', name: 'Last Modification' },
  { value: 'name', name: 'Library Name' },
];

/** Where the user chooses the library to measure. */
export function ProductGroupsPage() {
  const navigation = useNavigation();
  const headerHeight = useHeaderOverPage();
  const { groups, syncState, retry } = useProductGroups();
  const waitingCounts = useWaitingCounts();
  // Descending puts the latest change first; a library without a date is compared as an empty text
  // and so comes last.
  const [sort, setSort] = useState<GroupSort>({ key: 'updated_at', direction: 'descending' });

  async function choose({ dbid, product_count }: ProductGroup) {
    // A library without products has nothing to measure, so the user stays here and the choice
    // stored earlier is kept.
    if (product_count === 0) {
      dialogs.alert(
        'Setup Required',
        `This product library does not have any product definitions. Please visit ${deploymentNames.portal_address} on your desktop computer.`,
      );
      return;
    }
    // Awaited before navigating, so that whoever reads the stored choice on the next page gets
    // this library and not the one before.
    await libraryManagerSettings.setProductGroup(dbid);
    // The user may have left while the choice was being stored, and must not be pulled on from
    // another page.
    if (navigation.isFocused()) navigation.navigate('CalibrationNotice');
  }

  const banner = (
    <Image source={Features.quilletCloud.productLibrary} resizeMode="contain" style={styles.banner} />
  );
  // This branch does without the scroll view, so that the loading view can fill the height left
  // under the banner.
  if (groups.state === 'searching') {
    return (
      <OuterWrapper style={{ paddingTop: headerHeight }}>
        {banner}
        <View style={styles.loading}>
          <PageLoadingView />
        </View>
      </OuterWrapper>
    );
  }
  return (
    <OuterWrapper>
      <AppScrollView>
        {banner}
        {groups.state === 'failed' ? (
          <FailureNotice error={groups.error} onRetry={() => void retry()} />
        ) : (
          <>
            <LibrarySectionHeader>{strings.library_manager.select_prod_library}</LibrarySectionHeader>
            <SortBar
              items={sortItems}
              sortableValue={sort.key}
              sortDirection={sort.direction}
              handleSort={(key, direction) => setSort({ key, direction })}
            />
            <ProductGroupList
              groups={sortGroups(groups.results, sort)}
              syncingGroups={syncState.currentlySyncingLibraries}
              waitingCounts={waitingCounts}
              onPress={(group) => void choose(group)}
            />
          </>
        )}
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  banner: { width: '100%', height: 128, marginTop: 12, marginBottom: verticalScale(4) },
  loading: { flex: 1 },
});
