import { bytesToBase64 } from '@/lib/base64';
import { presentAddress } from '@/platform/presentAddress';
import { settings } from '@/platform/settings';

interface Resize {
  width: number;
  height: number;
  fit: 'cover' | 'inside';
}

/** Asks for a picture of the image store in the size that is shown; any other address stays as it is. */
export function encodedImageURL(url: string, edits: { resize: Resize }): string {
  const address = presentAddress(url);
  const store = `${settings.filesUrl}/`;
  if (!address.startsWith(store)) return url;
  const key = address.slice(store.length);
  const request = JSON.stringify({ bucket: settings.bucket, key, edits: { ...edits, rotate: null } });
  return `${settings.imageResizeUrl}/${bytesToBase64(new TextEncoder().encode(request))}`;
}
