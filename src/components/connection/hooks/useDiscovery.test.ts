/*
 * Checks that useDiscoveryInFront starts a search while the app is active and none while it is in
 * the background.
 */
import { renderHook } from '@testing-library/react-native';
import { phoneState } from '@/platform/bench/phoneState';
import { discoverySession } from './discoverySession';
import { useDiscoveryInFront } from './useDiscovery';

// Runs the focus effect during render, so the hook needs no navigation container.
jest.mock('@react-navigation/native', () => ({ useFocusEffect: (effect: () => void) => effect() }));

it('searches for the list of instruments, but not in the background', async () => {
  const start = jest.spyOn(discoverySession, 'start').mockReturnValue();
  phoneState.set({ appState: 'background' });
  await renderHook(useDiscoveryInFront);
  expect(start).not.toHaveBeenCalled();
  phoneState.set({ appState: 'active' });
  await renderHook(useDiscoveryInFront);
  expect(start).toHaveBeenCalledTimes(1);
});
