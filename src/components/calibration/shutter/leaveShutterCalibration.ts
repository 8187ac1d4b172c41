import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';

/** Cancelling the calibration of an instrument that connects also leaves the connect flow below it. */
export function leaveShutterCalibration(navigation: NavigationProp<ParamListBase>, routeKey: string): void {
  const { key, routes } = navigation.getState();
  const at = routes.findIndex((route) => route.key === routeKey);
  if (at < 1) return;
  const count = routes[at - 1].name === 'Connect' ? 2 : 1;
  // Only what belongs to the calibration: another page may have come on top.
  navigation.dispatch({ ...StackActions.pop(count), source: routeKey, target: key });
}
