import { CommonActions } from '@react-navigation/native';
import { type Navigator, openPages, replacePages, topNavigator } from '../topNavigator';

interface NavigationState {
  index?: number;
  routes: { name: string; state?: NavigationState }[];
}

const focusedRoute = (state?: NavigationState) => state?.routes[state.index ?? state.routes.length - 1];

/** Whether anything stands above the main tabs; the start screen and the sign-in count too. */
export function isInModalScreen(navigator: Navigator): boolean {
  try {
    const rootStack = focusedRoute(navigator.getRootState?.())?.state;
    return rootStack !== undefined && focusedRoute(rootStack)?.name !== 'Main';
  } catch {
    return false;
  }
}

/** The tabs start afresh. */
export function dismissAllModals(): void {
  const navigator = topNavigator.current;
  if (navigator && isInModalScreen(navigator)) replacePages({ name: 'Main' });
}

/** Brings a main tab forward, with the parameters for what it shows. Whoever isn't signed in yet gets to the sign-in. */
export function showMainTab(tab: string, tabParams?: object): void {
  const navigator = topNavigator.current;
  if (!navigator) return;
  if (openPages()[0] === 'LoginStack') {
    navigator.dispatch(CommonActions.navigate('LoginStack'));
    return;
  }
  const params = { screen: tab, params: tabParams };
  if (isInModalScreen(navigator)) replacePages({ name: 'Main', params });
  else navigator.dispatch(CommonActions.navigate('Home', { screen: 'Main', params }));
}

/** The Daxmoor edition has one page in place of tabs. */
export const navigateToDaxmoor = (params?: object): void => showMainTab('Daxmoor', params);
