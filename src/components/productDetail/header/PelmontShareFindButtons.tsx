/*
 * Sets two buttons of an icon and a title at the opposite ends of a row, one for sharing and one
 * for finding a store. What a press does is left to the callbacks of the caller, which also passes
 * the color that both buttons use.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { UncutText } from '@/ui/text/UncutText';

interface PelmontShareFindButtonsProps {
  /**
   * Applies to icons and titles. The row paints no background, so the color has to stand out from
   * what lies behind it.
   */
  color: string;
  onShare: () => void;
  onFindStore: () => void;
  /**
   * Comes after the row style, so its values win over the width and padding set there.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shares a colour, or finds a store that mixes it. */
export const PelmontShareFindButtons = (props: PelmontShareFindButtonsProps) => (
  <View style={[styles.row, props.containerStyle]}>
    <TextButton
      icon="share-outline"
      title={strings.pelmont.share}
      color={props.color}
      onPress={props.onShare}
    />
    <TextButton
      icon="location-outline"
      title={strings.pelmont.locate}
      color={props.color}
      onPress={props.onFindStore}
    />
  </View>
);

interface TextButtonProps {
  /**
   * Taken from the props of Ionicons, so the compiler rejects a name that its types do not list.
   */
  icon: ComponentProps<typeof Ionicons>['name'];
  title: string;
  color: string;
  onPress: () => void;
}

/**
 * The button and the title within it may both shrink, so that long titles can give way to each
 * other. hitSlop widens the touch area without moving anything.
 */
const TextButton = ({ icon, title, color, onPress }: TextButtonProps) => (
  <TouchableOpacity accessibilityRole="button" hitSlop={scale(8)} onPress={onPress} style={styles.button}>
    <Ionicons name={icon} size={scale(18)} color={color} />
    <View style={styles.title}>
      <UncutText color={color} fontSize={themeProvider.textSizes.medium} fontWeight="bold">
        {title}
      </UncutText>
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: '7.5%' },
  button: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(6),
    minHeight: verticalScale(32),
  },
  title: { flexShrink: 1 },
});
