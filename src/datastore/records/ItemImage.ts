import { isRecord, toText } from '@/lib/json';
import { files } from '@/platform/files';
import { host } from '@/platform/host';

/** A picture in a folder: a file of the phone until it is uploaded, then an address. */
export interface ItemImage {
  url?: string;
  localFileName?: string;
}

export const readItemImage = (json: unknown): ItemImage | null =>
  isRecord(json) ? { url: toText(json.url), localFileName: toText(json.localFileName) } : null;

/** With each update of the app iOS moves its documents, so that only the name of the file holds. Android leaves them. */
export function localImagePath({ localFileName }: ItemImage): string | null {
  if (!localFileName) return null;
  if (host.os === 'android') return localFileName;
  return `private://${files.documents}/images/${localFileName.split('/').at(-1)}`;
}
