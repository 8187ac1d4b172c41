// The package's index also registers for notices, which fails in Expo Go.
import {
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-notifications/build/NotificationPermissions';
import type { NoticePermission } from './noticePermission.types';

// Android's `granted` stays true when notices are switched off in the settings; `status` doesn't.
export const noticePermission: NoticePermission = {
  async state() {
    const { status, canAskAgain } = await getPermissionsAsync();
    if (status === 'granted') return 'granted';
    return canAskAgain ? 'open' : 'refused';
  },
  ask: async () => (await requestPermissionsAsync()).status === 'granted',
};
