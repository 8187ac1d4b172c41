/*
 * Hands files to expo-sharing as file URIs and links to React Native's own share sheet.
 */
import { shareAsync } from 'expo-sharing';
import { Share as ShareSheet } from 'react-native';
import { host } from '../host';
import { fileUri } from '../storage/fileUri';
import type { Share } from './types';

export const share: Share = {
  file: ({ url, mimeType, title }) => shareAsync(fileUri(url), { mimeType, dialogTitle: title }),
  async link({ url, message, title }) {
    // React Native shares no `url` field on Android, so the message has to carry the address;
    // without a message the url stands in.
    await ShareSheet.share(host.os === 'ios' ? { url, title } : { message: message ?? url, title });
  },
};
