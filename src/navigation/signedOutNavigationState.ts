import { Screen } from './Screen';

/** The whole root state of a signed-out user, with the support form above the sign-in when asked for. */
export function signedOutNavigationState(withContactSupport = false) {
  const routes = [{ name: 'LoginStack' }];
  if (withContactSupport) routes.push({ name: Screen.RootContactSupport });
  return { index: 0, routes: [{ name: 'Home', state: { index: routes.length - 1, routes } }] };
}
