import { renderHook } from '@testing-library/react-native';
import { CurrentUser } from '@/account/CurrentUser';
import { cas } from '@/account/cas';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { phoneState } from '@/platform/bench/phoneState';
import { useAppStateEffects } from './useAppStateEffects';

it.each([
  ['a signed-in user', { token: 'token' }, 1],
  ['nobody', undefined, 0],
])(
  'after a stay elsewhere refreshes the profile of %s and shortens the scan cooldown',
  (_, session, times) => {
    jest.useFakeTimers();
    const fetchProfile = jest.spyOn(cas, 'fetchProfile').mockReset().mockRejectedValue(new Error('offline'));
    const active_subscription = { id: 1, package_id: 2131, package_name: 'Paints' };
    Object.assign(CurrentUser, { session, active_subscription });
    renderHook(useAppStateEffects);
    storeActions.setDeviceScanningCooldown(10);

    phoneState.set({ appState: 'background' });
    jest.setSystemTime(Date.now() + 4000);
    expect(fetchProfile).not.toHaveBeenCalled();
    phoneState.set({ appState: 'active' });

    expect(fetchProfile).toHaveBeenCalledTimes(times);
    expect(store.getState().device.deviceScanCooldown).toBe(6);
  },
);
