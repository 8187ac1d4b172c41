import { clipboard } from '../clipboard';
import { dialogs } from '../dialogs';
import type { SharedLink } from './types';

/** In place of the phone's share sheet: the link to read and to copy. Settles when the dialog closes. */
export const showSharedLink = ({ url, message, title }: SharedLink): Promise<void> =>
  new Promise((resolve) => {
    const text = message?.includes(url) ? message : [message, url].filter(Boolean).join('\n\n');
    dialogs.alert(
      title ?? 'Share',
      text,
      [
        { text: 'Close', style: 'cancel', onPress: () => resolve() },
        { text: 'Copy link', onPress: () => void clipboard.write(url).then(resolve) },
      ],
      { onDismiss: () => resolve() },
    );
  });
