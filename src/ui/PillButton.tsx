/*
 * Draws one tab of a pill row, with an optional icon and a title in the same color. That color
 * follows isActive at once, while the filled background follows through a timer.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from './text/Text';

export interface PillRoute {
  key: string;
  title: string;
  renderIcon?: (color: string) => ReactNode;
}

interface PillButtonProps extends Pick<PressableProps, 'onLayout'> {
  route: PillRoute;
  isActive: boolean;
  onPress: () => void;
}

/** Half of the time that a change of the selection takes. */
const halfwayMs = 100;

export function PillButton({ route: { title, renderIcon }, isActive, onPress, onLayout }: PillButtonProps) {
  const { selectedContent, primary } = themeProvider.colors;
  // An unselected pill uses the page's content color with alpha 99, which is 153 of 255 or 60
  // percent.
  const color = isActive ? selectedContent.content : `${primary.content}99`;
  // Starts from isActive, so a pill that is selected when first drawn is filled without delay.
  const [isFilled, setIsFilled] = useState(isActive);
  useEffect(() => {
    const change = setTimeout(() => setIsFilled(isActive), halfwayMs);
    // A selection that moves on within 100 ms cancels the pending change, so a pill passed over
    // quickly never fills.
    return () => clearTimeout(change);
  }, [isActive]);
  return (
    <Pressable
      accessibilityRole="tab"
      // Icons are characters, which would be read out.
      accessibilityLabel={title}
      aria-selected={isActive}
      hitSlop={{ top: verticalScale(6), bottom: verticalScale(6) }}
      onPress={onPress}
      onLayout={onLayout}
      style={[styles.pill, isFilled && { backgroundColor: selectedContent.background }]}
    >
      {renderIcon?.(color)}
      <Text medium numberOfLines={1} style={{ color }}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(10),
    paddingVertical: verticalScale(6),
    borderRadius: scale(16),
  },
});
