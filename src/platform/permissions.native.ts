/*
 * Asks Android for permissions and answers yes or no; on ios everything counts as granted without
 * asking. 'denied' and 'never_ask_again' both come out as false.
 */
import { type Permission, PermissionsAndroid } from 'react-native';
import { host } from './host';
import type { Permissions } from './permissions.types';

export const permissions: Permissions = {
  async request(name, rationale) {
    if (host.os === 'ios') return true;
    return (
      (await PermissionsAndroid.request(name as Permission, rationale)) === PermissionsAndroid.RESULTS.GRANTED
    );
  },
  isGranted: async (name) => host.os === 'ios' || PermissionsAndroid.check(name as Permission),
};
