import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { RouteName, RouteParams } from '@/navigation/RouteParams';

const pauseMs = 500;

/** Opens a page above the current one; a second press that comes at once opens no other. */
export function useSafeNavPush() {
  const navigation = useNavigation();
  const pushedAt = useRef(Number.NEGATIVE_INFINITY);
  return <Name extends RouteName>(name: Name, params: RouteParams[Name]): void => {
    if (performance.now() - pushedAt.current < pauseMs) return;
    pushedAt.current = performance.now();
    navigation.dispatch(StackActions.push(name, params));
  };
}
