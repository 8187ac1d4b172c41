import { renderHook } from '@testing-library/react-native';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { peripheral } from '@/instrument/testing/startInstrumentLayer';
import { phoneState } from '@/platform/bench/phoneState';
import { discoverySession } from './discoverySession';
import { useDiscoveryInFront } from './useDiscovery';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: (effect: () => void) => effect() }));

const saved = peripheral('16.2', 'color_zephor_3');

it.each([
  ['a new user searches', null, false, 'active', 1],
  ['the app looks for the saved instrument by itself', saved, false, 'active', 0],
  ['the app has given up the saved instrument', saved, true, 'active', 1],
  ['the app is in the background', null, false, 'background', 0],
] as const)('%s', (_, savedDevice, shouldPreventAutoReconnect, appState, searches) => {
  const start = jest.spyOn(discoverySession, 'start').mockReset();
  Object.assign(ConnectionManager, { savedDevice, shouldPreventAutoReconnect });
  phoneState.set({ appState });
  renderHook(useDiscoveryInFront);
  expect(start).toHaveBeenCalledTimes(searches);
});
