import type { NavigationAction, NavigationContainerRef, ParamListBase } from '@react-navigation/native';

type Container = NavigationContainerRef<ParamListBase>;

/** What can be told to navigate: the container, or the navigation object of a screen. */
export interface Navigator {
  dispatch(action: NavigationAction): void;
  isReady?(): boolean;
  canGoBack?(): boolean;
  getRootState?: Container['getRootState'];
  addListener?: Container['addListener'];
}

/** The container of all screens; none before the app shows it. */
export const topNavigator: { current?: Navigator } = {};

const waiting: (() => void)[] = [];

/** Runs an action as soon as the navigator can take it, after those that wait already. */
export function whenReady(navigator: Navigator | undefined, act: (navigator: Navigator) => void): void {
  if (!navigator) return;
  // Only the container can still be starting; a screen's own navigation object is always ready.
  if (!navigator.isReady || (navigator.isReady() && waiting.length === 0)) {
    act(navigator);
    return;
  }
  waiting.push(() => act(navigator));
  if (waiting.length > 1) return;
  const stopListening = navigator.addListener?.('state', () => {
    if (!navigator.isReady?.()) return;
    stopListening?.();
    for (const next of waiting.splice(0)) next();
  });
}

/** Whether the start screen stands, or none yet; the first page will take the place of everything. */
export function isStarting(): boolean {
  const navigator = topNavigator.current;
  if (!navigator?.isReady?.()) return true;
  const rootStack = navigator.getRootState?.()?.routes[0]?.state;
  return rootStack?.routes.some(({ name }) => name === 'AuthCheckScreen') ?? true;
}

/** What can stand in the stack that the side menu lies around. */
export const rootRouteNames = (): string[] =>
  topNavigator.current?.getRootState?.()?.routes.flatMap(({ state }) => state?.routeNames ?? []) ?? [];
