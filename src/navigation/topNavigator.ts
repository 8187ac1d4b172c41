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

/** Runs an action as soon as the navigator can take it; waiting actions keep the order of their calls. */
export function whenReady(navigator: Navigator | undefined, act: (navigator: Navigator) => void): void {
  if (!navigator) return;
  if (!navigator.isReady || navigator.isReady()) {
    act(navigator);
    return;
  }
  const stopListening = navigator.addListener?.('state', () => {
    if (!navigator.isReady?.()) return;
    stopListening?.();
    act(navigator);
  });
}

/** What can stand in the stack that the side menu lies around. */
export const rootRouteNames = (): string[] =>
  topNavigator.current?.getRootState?.()?.routes.flatMap(({ state }) => state?.routeNames ?? []) ?? [];
