/*
 * Draws one toast and runs its life: it fades and springs in, asks to be dismissed after a while,
 * and fades out once its owner sets isLeaving. The bar doesn't remove itself; it calls onLeft
 * after the way out, and the owner then takes it away or shows the next one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import type { ToastMessage } from './nextToast';
import { useTabBarHeight } from './useTabBarHeight';

const shownMs = 2800;
const topBarHeight = 50;
const bottomBarHeight = 49;

interface ToastBarProps extends ToastMessage {
  isLeaving?: boolean;
  onDismiss: () => void;
  onLeft: () => void;
}

/** A message on a bar at the edge of the screen; it asks to be dismissed after a while. */
export function ToastBar({ message, position, isLeaving = false, onDismiss, onLeft }: ToastBarProps) {
  const insets = useSafeAreaInsets();
  const tabBarHeight = useTabBarHeight();
  const isTop = position === 'top';
  // The message starts beyond its resting place towards its own edge: above it for a top toast,
  // below it for a bottom one.
  const awayOffset = verticalScale(isTop ? -22 : 22);
  // State initialisers keep the same animated values across renders; new ones would make a running
  // animation lose its place.
  const [barOpacity] = useState(() => new Animated.Value(0));
  const [messageOpacity] = useState(() => new Animated.Value(0));
  const [offset] = useState(() => new Animated.Value(awayOffset));

  // Effect events read the newest props without being dependencies, so new callbacks or a new tab
  // bar height don't restart the animation or the timer.
  const come = useEffectEvent(() =>
    Animated.parallel([
      fade(barOpacity, 1, 130),
      fade(messageOpacity, 1, 200),
      Animated.spring(offset, { toValue: 0, friction: 8, tension: 90, useNativeDriver: hasNativeDriver }),
    ]).start(),
  );
  // The parallel animation ends with its longest part, so onLeft comes after about 220 ms.
  const leave = useEffectEvent(() =>
    Animated.parallel([
      fade(barOpacity, 0, 220),
      fade(messageOpacity, 0, 160),
      fade(offset, awayOffset, 200),
    ]).start(onLeft),
  );
  const dismiss = useEffectEvent(onDismiss);

  // When isLeaving turns true, the cleanup of the former run clears the timer first, so a toast
  // that was pressed away isn't dismissed a second time.
  useEffect(() => {
    if (isLeaving) {
      leave();
      return;
    }
    come();
    const timer = setTimeout(() => dismiss(), shownMs);
    return () => clearTimeout(timer);
  }, [isLeaving]);

  // The padding keeps the message clear of the notch or home indicator. Until a tab bar height is
  // published it is 0, and a bottom inset of 20 then gives 49 + 20 = 69.
  const edge = isTop
    ? { top: 0, height: insets.top + topBarHeight, paddingTop: insets.top, borderBottomWidth: hairline }
    : {
        bottom: 0,
        height: tabBarHeight || bottomBarHeight + insets.bottom,
        paddingBottom: insets.bottom,
        borderTopWidth: hairline,
      };
  return (
    <Animated.View style={[styles.bar, edge, { opacity: barOpacity }]}>
      <Animated.View
        style={[styles.message, { opacity: messageOpacity, transform: [{ translateY: offset }] }]}
      >
        <Pressable onPress={onDismiss} hitSlop={scale(6)} accessibilityRole="alert" style={styles.pill}>
          <Text center bold medium color={selectedContent.content}>
            {message}
          </Text>
        </Pressable>
      </Animated.View>
    </Animated.View>
  );
}

const fade = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver });

/**
 * Must stand above the styles, which read the colour as soon as the module loads.
 */
const { selectedContent } = themeProvider.colors;
const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(18, 18, 20, 0.9)',
    borderColor: '#FFFFFF1F',
    pointerEvents: 'box-none',
  },
  message: { maxWidth: '90%' },
  pill: {
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 100,
    backgroundColor: selectedContent.background,
  },
});
