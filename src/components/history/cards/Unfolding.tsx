/*
 * Animates a frame between no height and the given one. Opening mounts the children before the
 * motion starts; closing removes them after it has ended.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { verticalScale } from '@/theme/scaling';

interface UnfoldingProps {
  isOpen: boolean;
  height: number;
  children: ReactNode;
}

/** Makes room for its content, and takes it back. */
export function Unfolding({ isOpen, height, children }: UnfoldingProps) {
  const [shownHeight] = useState(() => new Animated.Value(0));
  const [isPresent, setPresent] = useState(isOpen);
  // Set while rendering, so the content is there before the effect starts the motion.
  if (isOpen && !isPresent) setPresent(true);

  useEffect(() => {
    // The native driver can't animate a height.
    const motion = { toValue: isOpen ? height : 0, duration: 120, useNativeDriver: false };
    Animated.timing(shownHeight, motion).start(({ finished }) => {
      // Reopening midway stops the closing motion with finished false, so the content stays
      // mounted.
      if (finished && !isOpen) setPresent(false);
    });
  }, [isOpen, height, shownHeight]);

  return isPresent ? (
    <Animated.View style={[styles.frame, { height: shownHeight }]}>{children}</Animated.View>
  ) : null;
}

const styles = StyleSheet.create({ frame: { marginTop: verticalScale(4), overflow: 'hidden' } });
