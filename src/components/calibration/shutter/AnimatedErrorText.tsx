import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { Text } from '@/ui/text/Text';

interface AnimatedErrorTextProps {
  message: string;
  /** Shakes when it becomes true. Hiding the text is up to the styles. */
  isVisible: boolean;
  /** Each change shakes again. */
  triggerCount?: number;
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const swingMs = 150;
const swingPoints = 8;

export function AnimatedErrorText({
  message,
  isVisible,
  triggerCount = 0,
  style,
  containerStyle,
}: AnimatedErrorTextProps) {
  const [swing] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new count is a new reason to shake
  useEffect(() => {
    if (!isVisible) return;
    swing.setValue(0);
    const shake = Animated.sequence(
      [1, -1, 0].map((toValue) =>
        Animated.timing(swing, { toValue, duration: swingMs, useNativeDriver: hasNativeDriver }),
      ),
    );
    shake.start();
    return () => shake.stop();
  }, [swing, isVisible, triggerCount]);
  return (
    <Animated.View
      style={[containerStyle, { transform: [{ translateX: Animated.multiply(swing, swingPoints) }] }]}
    >
      <Text style={style}>{message}</Text>
    </Animated.View>
  );
}
