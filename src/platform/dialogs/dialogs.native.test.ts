/*
 * Checks that the native `alert` holds back what comes in the background and shows each alert
 * once, in the order of the calls.
 */
import { Alert } from 'react-native';
import { phoneState } from '../bench/phoneState';
import { dialogs } from './index.native';

it('keeps an alert that comes in the background until the app is back, also if only inactive', () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  phoneState.set({ appState: 'background' });
  dialogs.alert('Battery low');
  expect(alert).not.toHaveBeenCalled();

  // Leaving the background for inactive already ends the wait.
  phoneState.set({ appState: 'inactive' });
  dialogs.alert('No network');
  phoneState.set({ appState: 'active' });
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['Battery low', 'No network']);
});
