import type {
  NavigationContainerRef,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Phones take two taps within this time for a double tap. */
const doubleTapMs = 300;

type State = NavigationState | PartialState<NavigationState>;

const holds = (state: State | undefined, key: string): boolean =>
  state?.routes.some((route) => route.key === key || holds(route.state, key)) ?? false;

/** Takes the second tap on the button that has closed a page: it would press what has come to its place. */
export function DoubleTapShield({ container }: { container: NavigationContainerRef<ParamListBase> }) {
  const [isUp, setUp] = useState(false);

  useEffect(() => {
    let shown = container.getCurrentRoute()?.key;
    return container.addListener('state', () => {
      if (shown && !holds(container.getRootState(), shown)) setUp(true);
      shown = container.getCurrentRoute()?.key;
    });
  }, [container]);

  useEffect(() => {
    if (!isUp) return undefined;
    const timer = setTimeout(() => setUp(false), doubleTapMs);
    return () => clearTimeout(timer);
  }, [isUp]);

  return isUp && <View style={StyleSheet.absoluteFill} />;
}
