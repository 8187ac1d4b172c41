import { settings } from '@/platform/settings';
import { bytesToBase64 } from '@/platform/storage/base64';

/** Where pictures can be had in any size. */
const imageStores = [settings.filesUrl, settings.localFilesUrl];

interface Resize {
  width: number;
  height: number;
  fit: 'cover' | 'inside';
}

/** Asks for a picture of the image store in the size that is shown; any other address stays as it is. */
export function encodedImageURL(url: string, edits: { resize: Resize }): string {
  const store = imageStores.find((address) => url.startsWith(address));
  if (!store) return url;
  const key = url.replace(`${store}/`, '');
  const request = JSON.stringify({ bucket: settings.bucket, key, edits: { ...edits, rotate: null } });
  return `${settings.imageResizeUrl}/${bytesToBase64(new TextEncoder().encode(request))}`;
}
