import { newFileIn } from '../storage/newFileIn';
import { safeFileName } from '../storage/safeFileName';
import { files } from './index';

/** Copies a picked file into a new folder of its own, so that its name can't hit another file. */
export async function keepLocalCopy(uri: string, name: string): Promise<{ ok: boolean; uri: string }> {
  const path = `${newFileIn(`${files.documents}/picked`, 'file')}/${safeFileName(name)}`;
  try {
    await files.copy(uri, path);
    return { ok: true, uri: `file://${path}` };
  } catch {
    return { ok: false, uri };
  }
}
