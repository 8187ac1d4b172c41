import { bytesToHex } from '@noble/hashes/utils.js';
import { random } from '../ids/random';

/** A path that nothing else has. */
export const newFileIn = (folder: string, extension: string): string =>
  `${folder}/${bytesToHex(random.bytes(8))}.${extension}`;

/** Finds the names that `newFileIn` gives, without their extensions. */
export const newFileNames = /\b[0-9a-f]{16}(?=\.)/g;
