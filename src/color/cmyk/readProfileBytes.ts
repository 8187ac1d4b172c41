/*
 * Reads files that come as Base64 text, either a bundled asset or one at a path, into bytes.
 */
import { base64Decode } from '@/lib/base64Decode';
import { files } from '@/platform/files';

export const readBundledProfileBytes = async (id: string): Promise<Uint8Array> =>
  base64Decode(await files.readAsset(id));

export const readProfileBytesAtPath = async (path: string): Promise<Uint8Array> =>
  base64Decode(await files.readBase64(path));
