/**
 * What leads to a position in the data of a camera (Exif, tag 0x8825, in both orders of bytes), and its name in the data
 * of editing programs (XMP). All formats of pictures hold them alike.
 */
const signs = ['\x88\x25\0\x04\0\0\0\x01', '\x25\x88\x04\0\x01\0\0\0', 'GPSLatitude'].map((sign) =>
  Uint8Array.from(sign, (character) => character.charCodeAt(0)),
);

function includes(content: Uint8Array, sign: Uint8Array): boolean {
  let at = content.indexOf(sign[0]);
  while (at >= 0 && !sign.every((byte, index) => content[at + index] === byte)) {
    at = content.indexOf(sign[0], at + 1);
  }
  return at >= 0;
}

/** Whether a picture tells where it was taken. */
export const hasPosition = (content: Uint8Array): boolean => signs.some((sign) => includes(content, sign));
