import { useNavigation, useRoute } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';

const paramOf = (params: object | undefined, name: string): unknown =>
  (params as Record<string, unknown> | undefined)?.[name];

/** A parameter of the screen's own route, else of the route that holds its stack. */
export const useNavigationParam = <Value = unknown>(name: string): Value | undefined => {
  const own = paramOf(useRoute().params, name);
  const parent = useNavigation().getParent();
  const outer = useSyncExternalStore(
    (onChange) => parent?.addListener('state', onChange) ?? (() => {}),
    () => {
      const state = parent?.getState();
      return paramOf(state?.routes[state.index]?.params, name);
    },
  );
  return (own ?? outer) as Value | undefined;
};
