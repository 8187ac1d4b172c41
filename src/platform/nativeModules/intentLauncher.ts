/*
 * Serves sharing and the choice of a photo through the app's own `share` and `pickers`.
 */
import { pickers } from '../pickers';
import { share } from '../share';
import type { IntentLauncher } from './types';

export const intentLauncher: IntentLauncher = {
  share: ({ file_path, mime_type, dialog_text }) =>
    share.file({ url: `file://${file_path}`, mimeType: mime_type, title: dialog_text }),
  async askUserForPhotoSource({ dialog_title }) {
    const picked = await pickers.pickImage({ title: dialog_title, folder: 'images' });
    // A cancelled pick carries no `uri`; the caller gets an empty text instead of a failure.
    return { uri: 'uri' in picked ? picked.uri : '' };
  },
};
