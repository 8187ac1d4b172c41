/*
 * Draws one action as a pressable row with an icon, a title and an optional subtitle. The item's
 * own colours and styles go before those of the theme.
 */
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';
import type { ActionItem } from './ActionItem';

interface ActionRowProps {
  item: ActionItem;
  onActionPress?: () => void;
  textStyle?: StyleProp<TextStyle>;
}

export function ActionRow({ item, onActionPress, textStyle }: ActionRowProps) {
  const { navigation, primary } = themeProvider.colors;
  // The navigation border replaces only an undefined divider colour. An empty or null one gets
  // past this default and ends as contentSubtle in the style below.
  const { title, titleColor, subTitle, icon, dividerColor = navigation.border } = item;
  // Padding inside the row lets the bottom border run the full width; a margin outside shortens
  // the border along with the row.
  const hasFullWidthRule = themeManager.hasPlainHeadings;
  const press = () => {
    // The list's callback comes first, so a menu starts to close before the action does its work.
    // An item with preventDefaultOnPress skips that step and leaves the menu as it is.
    if (!item.preventDefaultOnPress) onActionPress?.();
    item.onPress();
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={press}
      style={[
        styles.row,
        hasFullWidthRule ? styles.insetContent : styles.insetRow,
        {
          borderBottomWidth: item.hideBorder ? 0 : 1,
          borderBottomColor: dividerColor || primary.contentSubtle,
        },
        item.actionStyle,
      ]}
    >
      {typeof icon === 'function' ? icon() : icon}
      <View style={styles.texts}>
        <Text primary large color={titleColor} style={textStyle}>
          {title}
        </Text>
        {subTitle && (
          <Text primary medium style={item.actionSubtitleTextStyle}>
            {subTitle}
          </Text>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: verticalScale(4) },
  insetContent: { paddingHorizontal: '5%' },
  insetRow: { marginHorizontal: '5%' },
  texts: { flex: 1, paddingHorizontal: scale(12), paddingVertical: verticalScale(12) },
});
