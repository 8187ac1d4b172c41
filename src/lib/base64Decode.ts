const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const invalid = 0xff;

/** By the code of the character; a "=" before the end counts as zero bits. */
const values = new Uint8Array(0x80).fill(invalid);
for (const [value, character] of [...alphabet].entries()) values[character.charCodeAt(0)] = value;
values['='.charCodeAt(0)] = 0;

/** Takes white space and the standard alphabet, and nothing else. */
export function base64Decode(text: string): Uint8Array {
  const characters = text.replace(/\s/g, '');
  if (characters.length % 4 !== 0) throw new Error('Invalid Base64 length.');

  const valueAt = (index: number) => {
    const value = values[characters.charCodeAt(index)] ?? invalid;
    if (value === invalid) throw new Error('Invalid Base64 character.');
    return value;
  };
  const padding = Number(characters.endsWith('=')) + Number(characters.at(-2) === '=');
  const bytes = new Uint8Array((characters.length / 4) * 3 - padding);
  for (let from = 0, to = 0; from < characters.length; from += 4, to += 3) {
    const bits =
      (valueAt(from) << 18) | (valueAt(from + 1) << 12) | (valueAt(from + 2) << 6) | valueAt(from + 3);
    // Bytes behind the end of the array are dropped, as the padding asks.
    bytes[to] = bits >> 16;
    bytes[to + 1] = bits >> 8;
    bytes[to + 2] = bits;
  }
  return bytes;
}
