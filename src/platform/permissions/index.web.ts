/*
 * Answers from the bench's phone state, where a permission is granted unless set to `false`.
 * Requests are logged, mere checks aren't.
 */
import { recordCall } from '../bench/callLog';
import { phoneState } from '../bench/phoneState';
import type { Permissions } from './types';

const isGranted = (name: string) => phoneState.get().permissions[name] !== false;

export const permissions: Permissions = {
  async request(name) {
    recordCall('permissions', 'request', name);
    return isGranted(name) ? 'granted' : 'never_ask_again';
  },
  isGranted: async (name) => isGranted(name),
};
