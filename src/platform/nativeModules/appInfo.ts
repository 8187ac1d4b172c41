/*
 * Answers questions about the app's build, and about data of its earlier generation, from `host`.
 * The getters read `host` anew at each access; missing legacy data becomes an empty text or list.
 */
import { host } from '../host';
import type { AppInfo } from './types';

export const appInfo: AppInfo = {
  get info() {
    return {
      theme: host.edition,
      appVersion: host.appVersion,
      casPlatformID: host.platformId,
      isChinaTarget: host.china,
      installer_package_name: host.installer,
      prefer_companion_device_api: host.companionApi,
    };
  },
  get package_name() {
    return host.packageName;
  },
  fetchLegacyToken: async () => ({ email: host.legacyEmail ?? '', kwtoken: host.legacyToken ?? '' }),
  fetchInspectionHistory: async () => host.legacy?.inspections ?? [],
};
