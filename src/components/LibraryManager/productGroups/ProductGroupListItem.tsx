/*
 * Draws the card of one library, with its name, vendor, product count and category, and hands the
 * library to onPress when it is tapped. While the library is syncing, the card shows a spinner and
 * swallows taps. The rest depends on the data: a missing vendor or category becomes a dash, and a
 * missing date or a waiting count of 0 leaves its line out.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { formatLongLocalized } from '@/i18n/dates';
import { helpers } from '@/i18n/helpers';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';

interface ProductGroupListItemProps {
  group: ProductGroup;
  /** It is being downloaded, and can't be opened until it is there. */
  isSyncing?: boolean;
  /** So many of its products are still to be uploaded. */
  waitingCount?: number;
  onPress: (group: ProductGroup) => void;
}

export function ProductGroupListItem({
  group,
  isSyncing = false,
  waitingCount = 0,
  onPress,
}: ProductGroupListItemProps) {
  // Undefined while no user is known, which hides the id just as for ordinary users.
  const isAdministrator = useCurrentUser().user?.is_system_admin;
  // Colours are read while rendering and set inline, because the stylesheet at the end is built
  // once, when the module loads.
  const { card, primary } = themeProvider.colors;
  const small = { textSize: themeProvider.textSizes.mini, color: card.content };
  // The waiting count is compared with 0 before its text, because a bare 0 in front of && would
  // itself be rendered, and React Native accepts no text outside a Text.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-busy={isSyncing}
      // A disabled button would lose the focus of a keyboard with each sync.
      onPress={() => {
        if (!isSyncing) onPress(group);
      }}
      style={[getShadowedCardStyle(), styles.card, { backgroundColor: card.background }]}
    >
      <View style={styles.texts}>
        <Text medium bold color={card.content}>
          {group.name}
        </Text>
        <Text {...small}>{group.vendor || '-'}</Text>
        <Text medium color={card.content} style={styles.count}>
          {helpers.products(group.product_count)}
        </Text>
        <Text {...small}>{group.category || '-'}</Text>
        <View style={styles.details}>
          {isAdministrator && <Text {...small}>{group.dbid}</Text>}
          {group.updated_at && <Text {...small}>{formatLongLocalized(group.updated_at)}</Text>}
          {waitingCount > 0 && <Text {...small}>{helpers.productsToUpload(waitingCount)}</Text>}
        </View>
      </View>
      {isSyncing && <ActivityIndicator color={primary.content} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '90%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    padding: scale(12),
  },
  texts: { flex: 1 },
  count: { marginTop: scale(18) },
  details: { marginTop: scale(8) },
});
