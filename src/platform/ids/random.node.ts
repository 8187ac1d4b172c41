/*
 * Takes random bytes from Node's crypto module and copies the Buffer into a plain `Uint8Array`.
 */
import { randomBytes } from 'node:crypto';

export const random = { bytes: (count: number): Uint8Array => new Uint8Array(randomBytes(count)) };
