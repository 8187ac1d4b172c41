import { random } from './random';

const urlSafe = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

/** Random characters that fit into an address, a file name and a mail address; six bits each. */
export const shortId = (length = 21): string =>
  Array.from(random.bytes(length), (byte) => urlSafe[byte % urlSafe.length]).join('');
