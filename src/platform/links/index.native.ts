/*
 * Passes addresses between the app and the system through React Native's Linking, and lets out
 * only settings addresses and those `isOutsideAddress` accepts.
 */
import { Linking } from 'react-native';
import { host } from '../host';
import { isOutsideAddress } from './isOutsideAddress';
import type { Links } from './types';

const isSettingsPage = (url: string) => url.startsWith('app-settings:');

export const links: Links = {
  launchUrl: async () => (await Linking.getInitialURL()) ?? null,
  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  canOpen: async (url) => isSettingsPage(url) || (isOutsideAddress(url) && Linking.canOpenURL(url)),
  async open(url) {
    // Settings come first, since `isOutsideAddress` doesn't accept their scheme and they would end
    // in the error.
    if (isSettingsPage(url)) await Linking.openSettings();
    else if (isOutsideAddress(url)) await Linking.openURL(url);
    else throw new Error('This address cannot be opened');
  },
  openSettings: () => Linking.openSettings(),
  openStorePage: async (id) =>
    void (await Linking.openURL(
      host.os === 'ios' ? `itms-apps://apps.apple.com/app/id${id}` : `market://details?id=${id}`,
    )),
};
