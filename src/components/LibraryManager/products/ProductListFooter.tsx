import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { NothingFound } from '@/components/productViews/SearchStatus';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';

interface ProductListFooterProps {
  group: ProductGroup;
  /** The list ends here and lacks none. */
  isWhole: boolean;
  hasNoHits: boolean;
}

/** Below the last product the user can end the work on a library. */
export function ProductListFooter({ group, isWhole, hasNoHits }: ProductListFooterProps) {
  const navigation = useNavigation();
  const { no_products_msg, finish_digitizing_button_title } = strings.library_manager;
  if (group.product_count === 0) {
    return (
      <Text medium center primary style={styles.message}>
        {no_products_msg}
      </Text>
    );
  }
  if (hasNoHits) return <NothingFound />;
  if (!isWhole) return null;
  return (
    <SolidButton
      onPress={() => {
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
  button: { alignSelf: 'center', marginTop: verticalScale(8) },
});
