import {
  CommonActions,
  DrawerActions,
  type NavigationAction,
  type NavigationContainerRef,
  type ParamListBase,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';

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

/**
 * Replaces all pages, the lowest one first, and closes the side menu. The stack of the pages does it itself: were it
 * replaced, iPhones would leave some pages above the app, and a page that sets its parameters at that moment would stay.
 */
export const replacePages = (...routes: PartialRoute<Route<string, object | undefined>>[]): void =>
  whenReady(topNavigator.current, (navigator) => {
    const stack = navigator.getRootState?.()?.routes[0].state;
    const pages = { ...stack, index: routes.length - 1, routes };
    navigator.dispatch({ ...CommonActions.reset(pages), target: stack?.key });
    navigator.dispatch(DrawerActions.closeDrawer());
  });

/** The routes of the root stack, the lowest first; none before the app shows them. */
export function openPages(): string[] {
  const navigator = topNavigator.current;
  if (!navigator?.isReady?.()) return [];
  return navigator.getRootState?.()?.routes[0]?.state?.routes.map(({ name }) => name) ?? [];
}

/** Runs an action once, as soon as the open pages allow it. */
export function whenPagesAllow(isAllowed: (pages: string[]) => boolean, act: () => void): void {
  if (isAllowed(openPages())) {
    act();
    return;
  }
  const stopListening = topNavigator.current?.addListener?.('state', () => {
    if (!isAllowed(openPages())) return;
    stopListening?.();
    act();
  });
}

/** What can stand in the stack that the side menu lies around. */
export const rootRouteNames = (): string[] =>
  topNavigator.current?.getRootState?.()?.routes.flatMap(({ state }) => state?.routeNames ?? []) ?? [];
