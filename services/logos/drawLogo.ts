/*
 * Draws a logo in two layers: a white plate with a coloured mark, and the brand's name as an image
 * that is laid over it. Shape and colour come from a hash of the name, so nothing has to be stored
 * for a brand to keep its logo.
 */
import { createHash } from 'node:crypto';
import { html } from '../server/html';

const size = { width: 600, height: 180 };
/**
 * The lettering begins at 184 and may reach 568, which leaves 32 pixels at the right edge.
 */
const lettering = { left: 184, width: 384, height: 76 };

/** Around the middle of a mark of 120 pixels. */
const marks = [
  '<path d="M0-52C24-20 42-2 42 18a42 42 0 0 1-84 0C-42-2-24-20 0-52z"/>',
  '<path d="M-46-46H46V-8H-46zM-46 4H-4V46H-46zM8 4H46V46H8z"/>',
  '<circle cx="-16" cy="-12" r="34"/><circle cx="18" cy="16" r="34" opacity=".55"/>',
  '<path d="M-48 48V-20L0-50 48-20V48H14V8H-14V48z"/>',
  '<path d="M-50 46C-50-16-14-50 50-50 50 12 16 46-50 46z"/>',
  '<path d="M0-52 45-26V26L0 52-45 26V-26z"/><path d="M0-22 19-11V11L0 22-19 11V-11z" fill="#fff"/>',
];

/** A brand's logo as a PNG: always the same one for the same name. */
export async function drawLogo(brand: string): Promise<Buffer> {
  // The first two bytes of the digest, each from 0 to 255. The first picks the mark by its
  // remainder, so 20 gives index 2 of the six; adding or removing a mark gives many brands another
  // shape.
  const [shape, turn] = createHash('sha1').update(brand).digest();
  // Spreads the byte over the colour circle: 64 becomes 90 degrees, and 255 stays just below 360.
  const hue = (turn * 360) / 256;
  const plate = `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}">
    <rect width="100%" height="100%" rx="28" fill="#fff"/>
    <g transform="translate(102 90)" fill="hsl(${hue}, 62%, 44%)">${marks[shape % marks.length]}</g></svg>`;

  const { default: sharp } = await import('sharp');
  // The text is rendered first because its real height is known only afterwards. The font's path
  // is relative, so the process must run in the project's root.
  const name = await sharp({
    text: {
      text: html`<span foreground="#26313c">${brand}</span>`.text,
      font: 'PO Tarpline VF Bold',
      fontfile: 'src/res/fonts/POTarplineVF.ttf',
      width: lettering.width,
      height: lettering.height,
      rgba: true,
    },
  })
    .png()
    .toBuffer({ resolveWithObject: true });
  // Centres the name upright: a height of 50 gives a top of 65.
  const top = Math.round((size.height - name.info.height) / 2);
  return sharp(Buffer.from(plate))
    .composite([{ input: name.data, left: lettering.left, top }])
    .png()
    .toBuffer();
}
