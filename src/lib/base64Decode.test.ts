/*
 * Checks that the decoder skips white space, shortens its result by the padding ("/w==" gives 3 -
 * 2 = 1 byte) and throws on a wrong length or character.
 */
import { base64Decode } from './base64Decode';

it.each([
  ['no text', '', []],
  ['white space between', 'AQ\nID\t/w 8=', [1, 2, 3, 255, 15]],
  ['two characters of padding', '/w==', [255]],
])('reads Base64: %s', (_, text, bytes) => expect([...base64Decode(text)]).toEqual(bytes));

// Three characters fail the length check; the second text has a valid length but uses characters
// of the URL-safe alphabet.
it.each([
  ['AQI', 'Invalid Base64 length.'],
  ['AQ_-', 'Invalid Base64 character.'],
])('refuses "%s"', (text, message) => expect(() => base64Decode(text)).toThrow(message));
