/*
 * Hands addresses to the system through React Native's Linking, except that `app-settings:`
 * addresses lead to the app's settings page.
 */
import { Linking } from 'react-native';
import { host } from './host';
import type { Links } from './links.types';

const isSettingsPage = (url: string) => url.startsWith('app-settings:');

export const links: Links = {
  launchUrl: async () => (await Linking.getInitialURL()) ?? null,
  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  // Settings addresses are answered without asking the system, because `open` routes them to
  // `openSettings` itself.
  canOpen: async (url) => isSettingsPage(url) || Linking.canOpenURL(url),
  open: async (url) => void (await (isSettingsPage(url) ? Linking.openSettings() : Linking.openURL(url))),
  openSettings: () => Linking.openSettings(),
  // The id is a number in the App Store and a package name on Android.
  openStorePage: async (id) =>
    void (await Linking.openURL(
      host.os === 'ios' ? `itms-apps://apps.apple.com/app/id${id}` : `market://details?id=${id}`,
    )),
};
