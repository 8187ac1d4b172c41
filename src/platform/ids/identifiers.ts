import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { base64Decode } from '@/lib/base64Decode';
import { random } from './random';

/** Sixteen bytes as a uuid's text. */
export const uuidFromBytes = (bytes: Uint8Array): string =>
  bytesToHex(bytes).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

/** All digits random. */
export const guid = (): string => uuidFromBytes(random.bytes(16));

/** A uuid of version 4 whose variant digit is always "8". */
export function uuid(): string {
  const id = guid();
  return `${id.slice(0, 14)}4${id.slice(15, 19)}8${id.slice(20)}`;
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
