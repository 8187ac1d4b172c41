/*
 * Passes Android's own answer on unchanged, so callers can tell 'denied' from 'never_ask_again'.
 * On ios everything counts as granted without asking.
 */
import { type Permission, PermissionsAndroid } from 'react-native';
import { host } from '../host';
import type { Permissions } from './types';

export const permissions: Permissions = {
  request: async (name, rationale) =>
    host.os === 'ios' ? 'granted' : PermissionsAndroid.request(name as Permission, rationale),
  isGranted: async (name) => host.os === 'ios' || PermissionsAndroid.check(name as Permission),
};
