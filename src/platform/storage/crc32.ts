const nextWithoutByte = (crc: number) => {
  let value = crc;
  for (let bit = 0; bit < 8; bit++) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  return value;
};

/** What a byte adds to the checksum when none, one, two or three bytes follow it. */
const last = Uint32Array.from({ length: 256 }, (_, byte) => nextWithoutByte(byte));
const third = last.map(nextWithoutByte);
const second = third.map(nextWithoutByte);
const first = second.map(nextWithoutByte);

/**
 * The checksum of ZIP files; `earlier` is that of the bytes before these. Libraries are hundreds of megabytes: four
 * bytes at a time are nearly three times as fast.
 */
export function crc32(bytes: Uint8Array, earlier = 0): number {
  let crc = ~earlier;
  let at = 0;
  for (; at + 4 <= bytes.length; at += 4) {
    crc ^= bytes[at] | (bytes[at + 1] << 8) | (bytes[at + 2] << 16) | (bytes[at + 3] << 24);
    crc = first[crc & 0xff] ^ second[(crc >>> 8) & 0xff] ^ third[(crc >>> 16) & 0xff] ^ last[crc >>> 24];
  }
  for (; at < bytes.length; at++) crc = last[(crc ^ bytes[at]) & 0xff] ^ (crc >>> 8);
  return ~crc >>> 0;
}
