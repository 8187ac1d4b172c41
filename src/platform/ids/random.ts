import { getRandomBytes } from 'expo-crypto';

/** Bytes from the cryptographic source. */
export const random = { bytes: (count: number): Uint8Array => getRandomBytes(count) };
