import { hexToBytes } from '@noble/hashes/utils.js';
import { uuidFromBytes } from '@/color/CreateUUID';
import { random } from '@/platform/random';

const base64Alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const valueOfCharacter = new Map([...base64Alphabet].map((character, value) => [character, value]));

/** All digits random. */
export const guid = (): string => uuidFromBytes(random.bytes(16));

/** A uuid of version 4 whose variant digit is always "8". */
export function uuid(): string {
  const id = guid();
  return `${id.slice(0, 14)}4${id.slice(15, 19)}8${id.slice(20)}`;
}

/** Takes the standard alphabet only; a "=" before the end counts as zero bits. */
export function base64Decode(text: string): Uint8Array {
  const characters = text.replace(/\s/g, '');
  if (characters.length % 4 !== 0) throw new Error('Invalid Base64 length.');

  const padding = Number(characters.endsWith('=')) + Number(characters.at(-2) === '=');
  const bytes = new Uint8Array((characters.length / 4) * 3 - padding);
  for (let group = 0; group * 4 < characters.length; group += 1) {
    let bits = 0;
    for (const character of characters.slice(group * 4, group * 4 + 4)) {
      const value = character === '=' ? 0 : valueOfCharacter.get(character);
      if (value === undefined) throw new Error('Invalid Base64 character.');
      bits = (bits << 6) | value;
    }
    // Bytes behind the end of the array are dropped, as the padding asks.
    bytes[group * 3] = bits >> 16;
    bytes[group * 3 + 1] = bits >> 8;
    bytes[group * 3 + 2] = bits;
  }
  return bytes;
}

/** A uuid in 22 characters that fit into an address. */
export function encodeUuid(id?: string | null): string {
  if (!id) return '';
  const hex = id.toLowerCase().replaceAll('-', '');
  if (!/^[0-9a-f]{32}$/.test(hex)) throw new Error('Invalid UUID string.');
  return btoa(String.fromCharCode(...hexToBytes(hex)))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');
}

export function decodeUuid(shortUuid: string): string {
  if (!/^[\w-]{22}$/.test(shortUuid)) {
    throw new Error('Invalid short UUID (expected 22 URL-safe Base64 chars).');
  }
  const base64 = `${shortUuid.replaceAll('-', '+').replaceAll('_', '/')}==`;
  return uuidFromBytes(base64Decode(base64));
}
