/*
 * Draws one row of a sectioned menu: an optional icon, the title and a disclosure mark, all in the
 * content colour.
 */
import { type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { GetVIcon } from '@/ui/icons/GetVIcon';
import { Disclosure } from '@/ui/lists/Disclosure';
import { Text } from '@/ui/text/Text';

/**
 * Also the data form in which menus describe their rows to SectionMenu, which spreads each one
 * into this component.
 */
export interface SectionRow {
  title: string;
  iconSrc?: ImageSourcePropType;
  testID?: string;
  onPress: () => void;
}

export function SectionItem({ title, iconSrc, testID, onPress }: SectionRow) {
  // The border appends "33" as the alpha digits, about 20% opacity, so this colour must be in
  // six-digit hex form: "#102030" becomes "#10203033".
  const { content } = themeProvider.colors.primary;
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.item, { borderBottomColor: `${content}33` }]}
    >
      {iconSrc && <GetVIcon src={iconSrc} size={32} color={content} />}
      <Text medium primary style={styles.title}>
        {title}
      </Text>
      <Disclosure iconSize={scale(24)} iconColor={content} />
    </Pressable>
  );
}

/**
 * The height is a minimum, so a title that wraps makes the row grow. The title's flex pushes the
 * disclosure mark to the far edge.
 */
const styles = StyleSheet.create({
  item: {
    width: '100%',
    minHeight: verticalScale(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: scale(16),
    paddingVertical: verticalScale(8),
    borderBottomWidth: 1,
  },
  title: { flex: 1 },
});
