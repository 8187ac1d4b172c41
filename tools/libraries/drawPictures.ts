/*
 * Turns SVG text into JPEG files: one drawing for each entry of `rooms`, plus a paint tin. The
 * drawings are plain strings filled with the room's colours, and sharp renders them one after
 * another. Library products refer to these pictures by file name, so the names here must agree
 * with those in products/rooms and products/paints.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { rooms } from './products/rooms';

/**
 * Pixels of the finished picture. Shapes use the viewBox units instead, so another size scales the
 * drawing, and another ratio leaves empty margins.
 */
const size = { width: 960, height: 640 };

const frame = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 960 640" width="${size.width}" height="${size.height}">
   ${content}</svg>`;

/**
 * SVG paints in document order, so what stands in front comes later. The sofa's colour returns in
 * the picture on the wall.
 */
const room = ({ wall, floor, sofa, lamp }: (typeof rooms)[number]) =>
  frame(`
    <rect width="960" height="470" fill="${wall}"/>
    <rect y="470" width="960" height="170" fill="${floor}"/>
    <rect y="458" width="960" height="14" fill="#fff" opacity=".75"/>
    <rect x="90" y="90" width="200" height="230" fill="#fff"/>
    <rect x="104" y="104" width="82" height="202" fill="#cfe6f2"/>
    <rect x="194" y="104" width="82" height="202" fill="#dceef7"/>
    <ellipse cx="560" cy="565" rx="330" ry="42" fill="#fff" opacity=".35"/>
    <rect x="350" y="330" width="400" height="130" rx="26" fill="${sofa}"/>
    <rect x="320" y="400" width="460" height="120" rx="26" fill="${sofa}"/>
    <rect x="350" y="418" width="400" height="52" rx="14" fill="#fff" opacity=".18"/>
    <path d="M360 520v28M740 520v28" stroke="#3b2f28" stroke-width="12"/>
    <path d="M860 250v290M825 540h70" stroke="#3b2f28" stroke-width="8"/>
    <path d="M825 170h70l26 90h-122z" fill="${lamp}"/>
    <rect x="450" y="110" width="200" height="140" fill="#fff"/>
    <circle cx="550" cy="180" r="44" fill="${sofa}"/>`);

const tin = frame(`
    <rect width="960" height="640" fill="#eceae6"/>
    <ellipse cx="480" cy="540" rx="210" ry="34" fill="#000" opacity=".12"/>
    <path d="M300 200v310c0 60 360 60 360 0V200z" fill="#b9bdc1"/>
    <rect x="300" y="270" width="360" height="190" fill="#fff"/>
    <rect x="330" y="300" width="300" height="130" fill="#4f6d7a"/>
    <ellipse cx="480" cy="200" rx="180" ry="44" fill="#d5d8da"/>
    <ellipse cx="480" cy="200" rx="150" ry="34" fill="#4f6d7a"/>
    <path d="M300 220C250 60 710 60 660 220" fill="none" stroke="#8c9196" stroke-width="8"/>`);

/** Draws what the pictures of products and inspirations show. */
export async function drawPictures(folder: string): Promise<void> {
  mkdirSync(folder, { recursive: true });
  // Counts from 1 as `roomPicture` does: the entry at index 0 becomes room-1.jpg.
  const pictures = { tin, ...Object.fromEntries(rooms.map((colors, i) => [`room-${i + 1}`, room(colors)])) };
  for (const [name, drawing] of Object.entries(pictures)) {
    await sharp(Buffer.from(drawing))
      .jpeg({ quality: 80 })
      .toFile(join(folder, `${name}.jpg`));
  }
}
