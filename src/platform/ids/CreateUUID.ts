import { uuidFromBytes } from './identifiers';
import { random } from './random';

/** A random uuid, version 4 of RFC 4122. */
export function CreateUUID(): string {
  const bytes = random.bytes(16);
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  return uuidFromBytes(bytes);
}
