/*
 * Chooses what stands below the last product, from the group's count, the state of its first
 * download and two flags about the list. The first check that matches wins, so the button that
 * ends the work appears only for a whole list with no download pending or failed and no search
 * without hits.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { FailureNotice } from '@/components/productViews/FailureNotice';
import { NothingFound } from '@/components/productViews/SearchStatus';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { Text } from '@/ui/text/Text';
import type { FirstDownload } from '../firstDownloadOf';

interface ProductListFooterProps {
  group: ProductGroup;
  firstDownload?: FirstDownload;
  /** The list ends here and lacks none. */
  isWhole: boolean;
  /** A search has found none. */
  hasNoHits: boolean;
}

/** Below the last product the user can end the work on a library. */
export function ProductListFooter({ group, firstDownload, isWhole, hasNoHits }: ProductListFooterProps) {
  const navigation = useNavigation();
  const { no_products_msg, loading_products, finish_digitizing_button_title } = strings.library_manager;
  // Goes first, so an empty library shows its message whatever a download or a search reports.
  if (group.product_count === 0) {
    return (
      <Text medium center primary style={styles.message}>
        {no_products_msg}
      </Text>
    );
  }
  if (firstDownload?.state === 'searching') {
    return (
      <View style={styles.loading}>
        <PageLoadingView text={loading_products} />
      </View>
    );
  }
  // The searching state has returned above, so what remains carries an error to show.
  if (firstDownload) {
    return <FailureNotice error={firstDownload.error} onRetry={() => void QPSyncMan.Instance.startSync()} />;
  }
  if (hasNoHits) return <NothingFound />;
  // Products are still to come below this point, so the end of the work isn't offered yet.
  if (!isWhole) return null;
  return (
    <SolidButton
      onPress={() => {
        // The sync isn't awaited: the user leaves the page at once.
        void QPSyncMan.Instance.startSync();
        navigation.goBack();
      }}
      style={styles.button}
    >
      {finish_digitizing_button_title}
    </SolidButton>
  );
}

const styles = StyleSheet.create({
  message: { padding: scale(24) },
  loading: { paddingVertical: verticalScale(32) },
  button: { alignSelf: 'center', marginTop: verticalScale(8) },
});
