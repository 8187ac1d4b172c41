/*
 * Turns what the user picks, a photo or several documents, into attachments and hands them to the
 * caller's add function, so neither picker returns the files itself.
 */
import { showImagePicker } from '@/navigation/actions/showImagePicker';
import { keepLocalCopy } from '@/platform/files/keepLocalCopy';
import { pickers } from '@/platform/pickers';
import type { Attachment } from './Attachment';

type Add = (picked: Attachment[]) => void;

export const handleImagePicker = (add: Add): Promise<void> =>
  showImagePicker(({ uri }) => add([{ uri, type: 'image/jpeg', name: `image-${Date.now()}.jpg` }]));

/** The picked files may be gone by the time they are sent, so each is copied. */
export async function handleDocumentPicker(add: Add): Promise<void> {
  try {
    const picked = await pickers.pickDocuments({ multiple: true });
    if (!picked) return;
    // Add runs once, after the last copy is done, and gets the documents in the order they were
    // picked.
    add(
      await Promise.all(
        picked.map(async ({ uri, type = 'application/octet-stream', name }) => ({
          uri: (await keepLocalCopy(uri, name ?? 'fallbackName')).uri,
          type,
          name: name ?? 'document',
        })),
      ),
    );
  } catch {}
}
