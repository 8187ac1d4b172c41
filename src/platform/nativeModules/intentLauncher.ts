import type { IntentLauncher } from '../nativeModules.types';
import { pickers } from '../pickers';
import { share } from '../share';

export const intentLauncher: IntentLauncher = {
  share: ({ file_path }) => share.file({ url: `file://${file_path}` }),
  async askUserForPhotoSource({ dialog_title }) {
    const picked = await pickers.pickImage({ title: dialog_title, folder: 'images' });
    return { uri: 'uri' in picked ? picked.uri : '' };
  },
};
