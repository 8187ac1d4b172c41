import { clipboard } from '../clipboard';
import { dialogs } from '../dialogs';
import { platformEnvironment } from '../environment';
import type { SharedLink } from './types';

/** In place of the phone's share sheet: the link to read and to copy. Settles when the dialog closes. */
export const showSharedLink = ({ url, message, title }: SharedLink): Promise<void> =>
  new Promise((resolve) => {
    const { buttons } = platformEnvironment().strings;
    const text = message?.includes(url) ? message : [message, url].filter(Boolean).join('\n\n');
    dialogs.alert(
      title,
      text,
      [
        { text: buttons.close, style: 'cancel', onPress: () => resolve() },
        { text: buttons.copy_link, onPress: () => void clipboard.write(url).then(resolve) },
      ],
      { onDismiss: () => resolve() },
    );
  });
