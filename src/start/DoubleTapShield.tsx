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

/** The page in front, whichever tab it shows: tabs stay where they are, and may be pressed in quick succession. */
function pageInFront(state: State | undefined): string | undefined {
  if (!state || state.type === 'tab') return undefined;
  const route = state.routes[state.index ?? state.routes.length - 1];
  return pageInFront(route?.state) ?? route?.key;
}

/** Takes the second tap on a button that has opened or closed a page: it would press what has come to its place. */
export function DoubleTapShield({ container }: { container: NavigationContainerRef<ParamListBase> }) {
  const [isUp, setUp] = useState(false);

  useEffect(() => {
    let shown = pageInFront(container.getRootState());
    return container.addListener('state', () => {
      const key = pageInFront(container.getRootState());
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
