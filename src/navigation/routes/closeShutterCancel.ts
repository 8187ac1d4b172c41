import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';

/** Cancelling the calibration of an instrument that connects also leaves the connect flow below it. */
export function leaveShutterCalibration(navigation: NavigationProp<ParamListBase>, routeKey: string): void {
  const { routes } = navigation.getState();
  const at = routes.findIndex(({ key }) => key === routeKey);
  const isAboveConnect = at > 0 && routes[at - 1].name === 'Connect';
  navigation.dispatch(StackActions.pop(isAboveConnect ? 2 : 1));
}
