/**
 * Converts bytes to Base64 text and back by way of binary strings; encoding goes in pieces of
 * 0x8000 bytes, because spreading a large array into one call can exceed the engine's limit on
 * arguments.
 */
const chunkLength = 0x8000;

export function bytesToBase64(bytes: Uint8Array): string {
  let binary = '';
  for (let at = 0; at < bytes.length; at += chunkLength) {
    binary += String.fromCharCode(...bytes.subarray(at, at + chunkLength));
  }
  return btoa(binary);
}

export const base64ToBytes = (text: string): Uint8Array =>
  Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
