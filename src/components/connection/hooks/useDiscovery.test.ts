import { renderHook } from '@testing-library/react-native';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { phoneState } from '@/platform/bench/phoneState';
import { discoverySession } from './discoverySession';
import { useDiscoveryInFront } from './useDiscovery';

jest.mock('@react-navigation/native', () => ({ useFocusEffect: (effect: () => void) => effect() }));

it.each([
  ['searches when nobody else does', false, 'active', 1],
  ['leaves the saved instrument to the app that looks for it', true, 'active', 0],
  ['lets the phone rest in the background', false, 'background', 0],
] as const)('%s', (_, willReconnect, appState, searches) => {
  const start = jest.spyOn(discoverySession, 'start').mockReset();
  jest.spyOn(ConnectionManager, 'willReconnect', 'get').mockReturnValue(willReconnect);
  phoneState.set({ appState });
  renderHook(useDiscoveryInFront);
  expect(start).toHaveBeenCalledTimes(searches);
});
