/**
 * Builds small ICC files from numbers and texts. The number helpers write big-endian bytes,
 * `joinBytes` strings them together with texts of one byte per letter, and `iccFile` puts header,
 * tag list and tag contents in order.
 */
type Part = string | number[];

const toBytes = (part: Part) =>
  typeof part === 'string' ? [...part].map((letter) => letter.charCodeAt(0)) : part;

export const uint16 = (...values: number[]) => values.flatMap((value) => [value >> 8, value & 255]);
export const uint32 = (...values: number[]) =>
  values.flatMap((value) => uint16(value >>> 16, value & 0xffff));
/**
 * Sixteen bits stand after the point: 1.5 becomes 98304, the bytes 0, 1, 128, 0. Negative values
 * come out as two's complement.
 */
export const fixed = (...values: number[]) => uint32(...values.map((value) => Math.round(value * 65536)));

export const joinBytes = (...parts: Part[]): number[] => parts.flatMap(toBytes);

/** An ICC file with a header, a list of tags and their contents. */
export function iccFile(version: number, tags: Record<string, number[]>, colorSpace = 'CMYK'): Uint8Array {
  const names = Object.keys(tags);
  const listed: number[] = [];
  // Contents begin after the header of 128 bytes, the tag count of 4 and 12 bytes for each tag
  // (name, offset, length): at 144 for a single tag.
  let offset = 132 + 12 * names.length;
  for (const name of names) {
    listed.push(...joinBytes(name, uint32(offset, tags[name].length)));
    offset += tags[name].length;
  }
  // The loop has moved `offset` past the last content, so it is now the size of the whole file.
  const header = joinBytes(uint32(offset), uint32(0), [version, 0, 0, 0], 'prtr', colorSpace, 'Lab ');
  const padding = (length: number) => Array(length).fill(0);
  return Uint8Array.from([
    ...joinBytes(header, padding(36 - header.length), 'acsp', padding(88), uint32(names.length)),
    ...listed,
    ...names.flatMap((name) => tags[name]),
  ]);
}
