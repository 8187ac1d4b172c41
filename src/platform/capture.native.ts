/*
 * Draws a mounted view into a temporary file with `captureRef` and answers with its file address,
 * or undefined for an empty ref.
 */
import { captureRef } from 'react-native-view-shot';
import type { Capture } from './capture.types';
import { fileUri } from './storage/fileUri';

export const capture: Capture = async (view, { format = 'jpg', quality = 0.9 } = {}) => {
  if (!view.current) return undefined;
  return fileUri(await captureRef(view, { format, quality, result: 'tmpfile' }));
};
