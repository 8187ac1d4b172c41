import { bytesToHex } from '@noble/hashes/utils.js';
import { random } from '../ids/random';

/** A path that nothing else has. */
export const newFileIn = (folder: string, extension: string): string =>
  `${folder}/${bytesToHex(random.bytes(8))}.${extension}`;
