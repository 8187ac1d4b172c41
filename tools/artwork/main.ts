// Draws the packaged pictures and the film anew: `npm run artwork [part of a file name]`.
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { appIcon } from './appIcon';
import type { Drawing } from './Drawing';
import { writeFormulationVideo } from './formulationVideo';
import { harmonies } from './harmonies';
import { icons } from './icons';
import { instrumentLayers } from './instrumentLayers';
import { instrumentPictures } from './instrumentPictures';
import { libraryManager } from './libraryManager';
import { light } from './light';
import { logos } from './logos';
import { orvikNavigator } from './orvikNavigator';
import { paint } from './paint';
import { shutterLayers } from './shutterLayers';
import { walkthrough } from './walkthrough';

/**
 * Relative to the working directory, so the script has to start in the project's root; `npm run`
 * sees to that.
 */
const folder = 'src/res/img';
const video = 'pelmont/tolvane_art/custom_formulation';
const wanted = process.argv[2] ?? '';
/**
 * If two modules used the same name, the later spread would win without a word.
 */
const drawings = {
  ...appIcon,
  ...icons,
  ...instrumentPictures,
  ...instrumentLayers,
  ...shutterLayers,
  ...logos,
  ...walkthrough,
  ...harmonies,
  ...paint,
  ...orvikNavigator,
  ...libraryManager,
};

async function render({ width, height, svg, pixelsPerUnit = 3, isTrimmed, fit }: Drawing, file: string) {
  // The size is in pixels and the `viewBox` in drawing units, so shapes are rasterized at full
  // resolution: 200 units at 2 give 400 pixels. `light` goes into each document because references
  // such as `url(#top)` resolve only within it.
  const root = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * pixelsPerUnit}" height="${height * pixelsPerUnit}" viewBox="0 0 ${width} ${height}">${light}${svg}</svg>`;
  const picture = sharp(Buffer.from(root));
  mkdirSync(dirname(file), { recursive: true });
  // Sharp's methods change the instance itself, so the result needs no assignment.
  if (isTrimmed) picture.trim();
  // Keeps the proportions and fills the rest of the given size with transparency.
  if (fit) picture.resize({ ...fit, fit: 'contain', background: 'transparent' });
  await picture.png({ compressionLevel: 9 }).toFile(file);
}

/** Without them the lettering would silently come out in another typeface. */
function checkFonts() {
  // Keys are the family names used in the drawings, values the packages named in the error
  // message.
  const packages = {
    Inter: 'fonts-inter',
    Comfortaa: 'fonts-comfortaa',
    'League Spartan': 'fonts-league-spartan',
    Manrope: 'fonts-manrope',
    Play: 'fonts-play',
    'EB Garamond': 'fonts-ebgaramond',
  };
  const installed = execFileSync('fc-list', [':', 'family'], { encoding: 'utf8' });
  const missing = Object.entries(packages).filter(([font]) => !installed.includes(font));
  if (missing.length === 0) return;
  const names = missing.map(([, name]) => name).join(' ');
  throw new Error(`The lettering needs fonts of these Debian packages: ${names}`);
}

/**
 * Fonts are checked before the first file is written. If one picture fails, the film isn't
 * started.
 */
async function main() {
  checkFonts();
  const chosen = Object.entries(drawings).filter(([name]) => name.includes(wanted));
  await Promise.all(chosen.map(([name, drawing]) => render(drawing, join(folder, `${name}.png`))));
  console.log(`${chosen.length} pictures drawn`);
  // The film answers to the same name filter as the pictures.
  if (video.includes(wanted)) await writeFormulationVideo(join(folder, `${video}.mp4`));
}

main().catch((error) => {
  console.error(error);
  // Setting the code instead of exiting lets pending output finish.
  process.exitCode = 1;
});
