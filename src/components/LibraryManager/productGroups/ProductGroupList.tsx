/*
 * Draws one card for each library, or a message when there is none. It keeps no state: which
 * libraries are syncing and how many products wait are looked up by dbid at each rendering and
 * passed down. A library without an entry in waitingCounts hands on undefined, which the card
 * takes as 0.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { Header } from '@/ui/text/Header';
import { ProductGroupListItem } from './ProductGroupListItem';

interface ProductGroupListProps {
  /**
   * Shown in the order given, so the caller sorts them.
   */
  groups: readonly ProductGroup[];
  /** Ids of those that are being downloaded. */
  syncingGroups: readonly string[];
  /** How many products of each library are still to be uploaded. */
  waitingCounts: ReadonlyMap<string, number>;
  onPress: (group: ProductGroup) => void;
}

export const ProductGroupList = ({ groups, syncingGroups, waitingCounts, onPress }: ProductGroupListProps) =>
  groups.length === 0 ? (
    <Header style={styles.message}>{strings.library_manager.no_libraries_msg}</Header>
  ) : (
    <View style={styles.list}>
      {groups.map((group) => (
        <ProductGroupListItem
          key={group.dbid}
          group={group}
          isSyncing={syncingGroups.includes(group.dbid)}
          waitingCount={waitingCounts.get(group.dbid)}
          onPress={onPress}
        />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  list: { gap: scale(12), paddingTop: verticalScale(4) },
  message: { padding: scale(24) },
});
