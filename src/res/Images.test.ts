/*
 * Checks the picture files themselves, which the compiler can't see into. File names are picked by
 * pattern from a subfolder of img, then sharp reads sizes or transparency from them. A new file
 * whose name fits a pattern is tested without a change here.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';

const folder = join(__dirname, 'img');
const filesLike = (subfolder: string, pattern: RegExp) =>
  readdirSync(join(folder, subfolder))
    .filter((name) => pattern.test(name))
    .map((name) => join(folder, subfolder, name));

const frameOf = async (file: string) => {
  const { width, height } = await sharp(file).metadata();
  return `${width} x ${height}`;
};

it.each([
  ['gen3 instrument', 'devices', /^gen3_.*(?<!short)\.png$/],
  ['gen3 instrument, short', 'devices', /^gen3_.*short\.png$/],
  ['gen1 instruments', 'devices', /^gen1_.*(?<!short)\.png$/],
  ['gen1 instruments, short', 'devices', /^gen1_.*short\.png$/],
  ['Brantix', 'devices', /^brantix_(device|arrow|glow)\.png$/],
  ['nose with its dial', 'pelmont/vandrel-match-pro', /^[a-z-]+\.png$/],
])('the layers of one drawing lie in one frame: %s', async (_, subfolder, pattern) => {
  const frames = await Promise.all(filesLike(subfolder, pattern).map(frameOf));
  // A pattern that finds one file or none would pass the next check without comparing anything.
  expect(frames.length).toBeGreaterThan(1);
  expect(new Set(frames).size).toBe(1);
});

it('icons keep their shape when a screen tints them', async () => {
  const solid: string[] = [];
  for (const file of filesLike('icons', /\.png$/)) {
    const alpha = (await sharp(file).ensureAlpha().stats()).channels[3];
    // A tint needs both ends: a fully clear pixel (0) and a fully opaque one (255).
    if (alpha.min > 0 || alpha.max < 255) solid.push(file);
  }
  expect(solid).toEqual([]);
});
