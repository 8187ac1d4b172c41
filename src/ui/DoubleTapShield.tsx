import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Phones take two taps within this time for a double tap. */
const doubleTapMs = 300;

/**
 * Lies above its container for a moment whenever `shown` has changed: the second tap on the button that changed it would
 * press what has come to its place.
 */
export function DoubleTapShield({ shown }: { shown: unknown }) {
  const [shownForLong, setShownForLong] = useState(shown);
  const isUp = shown !== shownForLong;
  useEffect(() => {
    if (!isUp) return undefined;
    const timer = setTimeout(() => setShownForLong(shown), doubleTapMs);
    return () => clearTimeout(timer);
  }, [isUp, shown]);
  // Phones leave out a view that draws nothing, unless it says otherwise.
  return isUp && <View collapsable={false} style={[StyleSheet.absoluteFill, styles.shield]} />;
}

// Also above bars of buttons that float.
const styles = StyleSheet.create({ shield: { zIndex: 2 } });
