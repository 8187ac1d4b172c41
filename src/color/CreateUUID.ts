import { bytesToHex } from '@noble/hashes/utils.js';
import { random } from '@/platform/random';

/** Sixteen bytes as a uuid's text. */
export const uuidFromBytes = (bytes: Uint8Array): string =>
  bytesToHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

/** A random uuid, version 4 of RFC 4122. */
export function CreateUUID(): string {
  const bytes = random.bytes(16);
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  return uuidFromBytes(bytes);
}
