// Draws the packaged pictures anew: `node tools/run.mjs tools/artwork/main.ts [part of a file name]`.
// Their lettering needs the Debian packages fonts-inter, fonts-comfortaa, fonts-league-spartan, fonts-manrope
// and fonts-play.
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import type { Drawing } from './Drawing';
import { harmonies } from './harmonies';
import { icons } from './icons';
import { instrumentLayers } from './instrumentLayers';
import { instrumentPictures } from './instrumentPictures';
import { light } from './light';
import { logos } from './logos';
import { paint } from './paint';
import { shutterLayers } from './shutterLayers';
import { walkthrough } from './walkthrough';

const folder = 'src/res/img';
const wanted = process.argv[2] ?? '';
const drawings = {
  ...icons,
  ...instrumentPictures,
  ...instrumentLayers,
  ...shutterLayers,
  ...logos,
  ...walkthrough,
  ...harmonies,
  ...paint,
};

async function render({ width, height, svg, pixelsPerUnit = 3, isTrimmed, fit }: Drawing, file: string) {
  const root = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * pixelsPerUnit}" height="${height * pixelsPerUnit}" viewBox="0 0 ${width} ${height}">${light}${svg}</svg>`;
  const picture = sharp(Buffer.from(root));
  mkdirSync(dirname(file), { recursive: true });
  if (isTrimmed) picture.trim();
  if (fit) picture.resize({ ...fit, fit: 'contain', background: 'transparent' });
  await picture.png({ compressionLevel: 9 }).toFile(file);
}

async function main() {
  const chosen = Object.entries(drawings).filter(([name]) => name.includes(wanted));
  await Promise.all(chosen.map(([name, drawing]) => render(drawing, join(folder, `${name}.png`))));
  console.log(`${chosen.length} pictures drawn`);
}

main().catch((error) => {
  console.error(error);
  process.exitCode = 1;
});
