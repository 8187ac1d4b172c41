/*
 * Draws action items as a full-width column of rows, in a plain view or in a scroll view of
 * limited height. The rows share one press callback and one text style.
 */
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { themeManager } from '@/theme/themeManager';
import type { ActionItem } from './ActionItem';
import { ActionRow } from './ActionRow';

interface ActionListProps {
  actions: readonly (ActionItem | null | undefined | false)[];
  /** Runs before the row's own action; menus hide themselves here. */
  onActionPress?: () => void;
  actionTextStyle?: StyleProp<TextStyle>;
  useScrollView?: boolean;
}

export function ActionList({
  actions,
  onActionPress,
  actionTextStyle,
  useScrollView = false,
}: ActionListProps) {
  const { height } = useAppDims();
  // Empty entries, as from a condition in place of an item, must go first: the last index below
  // has to be that of a row really shown.
  const items = actions.filter((item) => !!item);
  // The last row loses its border through a copy, so the caller's item stays unchanged; with
  // isPelmont set, items pass as they are.
  const rows = items.map((item, index) => (
    <ActionRow
      key={item.key}
      item={!themeManager.isPelmont && index === items.length - 1 ? { ...item, hideBorder: true } : item}
      onActionPress={onActionPress}
      textStyle={actionTextStyle}
    />
  ));
  // With a height of 800 the list grows to 480 before it scrolls.
  return useScrollView ? (
    <ScrollView style={[styles.fullWidth, { maxHeight: height * 0.6 }]}>{rows}</ScrollView>
  ) : (
    <View style={styles.fullWidth}>{rows}</View>
  );
}

const styles = StyleSheet.create({ fullWidth: { width: '100%' } });
