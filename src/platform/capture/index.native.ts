/*
 * Lets `captureRef` write a picture of a mounted view to a temporary file; an empty ref ends in
 * undefined before any drawing.
 */
import { captureRef } from 'react-native-view-shot';
import { fileUri } from '../storage/fileUri';
import type { Capture } from './types';

export const capture: Capture = async (view, { format = 'jpg', quality = 0.9 } = {}) => {
  if (!view.current) return undefined;
  return fileUri(await captureRef(view, { format, quality, result: 'tmpfile' }));
};
