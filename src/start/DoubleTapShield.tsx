import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Phones take two taps within this time for a double tap. */
const doubleTapMs = 300;

/** Takes the second tap on a button that has opened or closed a page: it would press what has come to its place. */
export function DoubleTapShield({ container }: { container: NavigationContainerRef<ParamListBase> }) {
  const [isUp, setUp] = useState(false);

  useEffect(() => {
    let shown = container.getCurrentRoute()?.key;
    return container.addListener('state', () => {
      const key = container.getCurrentRoute()?.key;
      if (key !== shown) setUp(true);
      shown = key;
    });
  }, [container]);

  useEffect(() => {
    if (!isUp) return undefined;
    const timer = setTimeout(() => setUp(false), doubleTapMs);
    return () => clearTimeout(timer);
  }, [isUp]);

  return isUp && <View style={StyleSheet.absoluteFill} />;
}
