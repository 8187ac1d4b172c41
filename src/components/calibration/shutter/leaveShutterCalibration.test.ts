/*
 * Checks which routes remain after leaveShutterCalibration, by running its action through a real
 * StackRouter instead of inspecting the action. Names double as keys, which is why 'Calibration'
 * can be passed as the route key.
 */
import {
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
} from '@react-navigation/native';
import { leaveShutterCalibration } from './leaveShutterCalibration';

// In the third row the calibration is at index 2 with 'Connect' below it, so two routes are popped
// from there and 'Help' survives. In the last row the key isn't found, and nothing is dispatched.
it.each([
  ['while an instrument connects', ['Main', 'Connect', 'Calibration'], ['Main']],
  ['from the page of the instrument', ['Main', 'DeviceReady', 'Calibration'], ['Main', 'DeviceReady']],
  ['with a page on top', ['Main', 'Connect', 'Calibration', 'Help'], ['Main', 'Help']],
  ['when it has gone already', ['Main', 'Connect'], ['Main', 'Connect']],
])('leaves the calibration %s', (_, before, after) => {
  const options = { routeNames: before, routeParamList: {}, routeGetIdList: {} };
  const router = StackRouter({});
  const routes = before.map((name) => ({ name, key: name }));
  let state = router.getRehydratedState({ key: 'root', routes }, options);
  const navigation = {
    getState: () => state,
    dispatch: (action: NavigationAction) => {
      state = router.getStateForAction(
        state,
        action as never,
        options,
      ) as StackNavigationState<ParamListBase>;
    },
  };
  leaveShutterCalibration(navigation as unknown as NavigationProp<ParamListBase>, 'Calibration');
  expect(state.routes.map(({ name }) => name)).toEqual(after);
});
