/*
 * Draws the common settings row: the title at the left, the present value and a chevron at the
 * right, and a description below. Both the tap and the chevron depend on `onPress`, so a row that
 * is only for reading needs nothing but its texts.
 */
import { StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Disclosure } from '@/ui/lists/Disclosure';
import { Text } from '@/ui/text/Text';
import { ItemContainer, ItemDesc, ItemTitle, ItemTitleRow } from './itemPrimitives';

interface SettingsItemProps {
  title: string;
  /** The present value. */
  text?: string;
  desc?: string;
  /**
   * When it is missing, `ItemContainer` disables the row as well.
   */
  onPress?: () => void;
  /**
   * Lets callers pass a condition in place of wrapping the row; with false nothing is rendered.
   */
  show?: boolean;
}

/** A setting with its value; a chevron says that a tap leads on. */
export const SettingsItem = ({ title, text, desc, onPress, show = true }: SettingsItemProps) =>
  show ? (
    <ItemContainer border onPress={onPress}>
      <ItemTitleRow>
        <ItemTitle>{title}</ItemTitle>
        <View style={styles.value}>
          {text ? (
            <Text large primary style={styles.text}>
              {text}
            </Text>
          ) : null}
          {onPress && <Disclosure iconSize={scale(24)} iconColor={themeProvider.colors.primary.content} />}
        </View>
      </ItemTitleRow>
      {desc ? <ItemDesc>{desc}</ItemDesc> : null}
    </ItemContainer>
  ) : null;

/**
 * The value takes at most 65% of the line, which leaves room for the title. A long text shrinks
 * within that, so the chevron isn't pushed out.
 */
const styles = StyleSheet.create({
  value: { maxWidth: '65%', flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
});
