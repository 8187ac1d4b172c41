/*
 * Checks the form and uniqueness of generated ids, and that the short form of a uuid converts both
 * ways and refuses malformed input.
 */
import { decodeUuid, encodeUuid, guid, uuid } from './identifiers';
import { shortId } from './shortId';

it('makes ids that tell records apart', () => {
  expect(uuid()).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-8[0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(guid()).toMatch(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/);
  expect(shortId()).toMatch(/^[\w-]{21}$/);
  // Three ids in each of 50 rounds make 150; one duplicate would shrink the set.
  expect(new Set(Array.from({ length: 50 }, () => [uuid(), guid(), shortId()]).flat()).size).toBe(150);
});

// 128 bits fill 21 characters of six bits and leave two. For all f these are 11, padded to 110000
// = 48, which is "w".
it.each([
  ['32 zeros', '00000000-0000-0000-0000-000000000000', 'A'.repeat(22)],
  ['32 f', 'ffffffff-ffff-ffff-ffff-ffffffffffff', `${'_'.repeat(21)}w`],
  [
    'bytes that need both URL-safe characters',
    'fbefbeff-0123-4567-89ab-cdef01234567',
    '----_wEjRWeJq83vASNFZw',
  ],
])('writes and reads a short uuid: %s', (_, long, short) => {
  expect(encodeUuid(long)).toBe(short);
  expect(encodeUuid(long.toUpperCase().replaceAll('-', ''))).toBe(short);
  expect(decodeUuid(short)).toBe(long);
});

it('refuses what is no uuid', () => {
  expect([encodeUuid(''), encodeUuid(null)]).toEqual(['', '']);
  expect(() => encodeUuid('0123')).toThrow('Invalid UUID string.');
  for (const text of ['A'.repeat(21), 'A'.repeat(23), `${'A'.repeat(21)}+`]) {
    expect(() => decodeUuid(text)).toThrow('Invalid short UUID (expected 22 URL-safe Base64 chars).');
  }
});
