/*
 * Turns the number of a scene and a wall colour into a PNG. The strings of the scene are joined in
 * their order, wrapped in an SVG together with the gradients, and handed to sharp. Scenes refer to
 * those gradients by id, so an id in `definitions` can't change without the url(#...) that uses
 * it.
 */
import { scenes } from './scenes';

/** Light and shade. They darken a wall more than they brighten it, so its colour stays the one that was asked for. */
const definitions = `
  <linearGradient id="fromleft"><stop offset=".35" stop-opacity="0"/><stop offset="1" stop-opacity=".2"/></linearGradient>
  <linearGradient id="fromright"><stop offset="0" stop-opacity=".14"/><stop offset=".6" stop-opacity="0"/></linearGradient>
  <linearGradient id="fromabove" x2="0" y2="1"><stop offset="0" stop-opacity=".14"/><stop offset=".25" stop-opacity="0"/><stop offset=".8" stop-opacity="0"/><stop offset="1" stop-opacity=".1"/></linearGradient>
  <linearGradient id="shade"><stop offset="0" stop-opacity=".3"/><stop offset="1" stop-opacity=".2"/></linearGradient>
  <linearGradient id="sidelight"><stop offset="0" stop-opacity=".1"/><stop offset="1" stop-opacity="0"/></linearGradient>
  <linearGradient id="floorlight" x2="0" y2="1"><stop offset="0" stop-opacity=".2"/><stop offset=".6" stop-opacity="0"/></linearGradient>
  <linearGradient id="form" x2="0" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".2"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-opacity=".2"/></linearGradient>
  <linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="#cfe4f2"/><stop offset="1" stop-color="#f4f8f8"/></linearGradient>
  <radialGradient id="shadow"><stop offset=".2" stop-opacity=".42"/><stop offset="1" stop-opacity="0"/></radialGradient>
  <radialGradient id="lamplight"><stop offset="0" stop-color="#fff3cf" stop-opacity=".5"/><stop offset="1" stop-color="#fff3cf" stop-opacity="0"/></radialGradient>`;

export const sceneCount = scenes.length;

/** A room with walls of a colour ("a1b2c3") as a PNG, 29 to 48 as high as wide. */
export async function drawRoom(scene: number, color: string, width: number): Promise<Buffer> {
  // Shells write the word WALL where the colour belongs, several times in one room, hence
  // replaceAll. The colour comes without its '#'. `scene` must be an index from 0 to sceneCount -
  // 1; for others there is no array to join and the promise rejects.
  const drawing = scenes[scene].join('').replaceAll('WALL', `#${color}`);
  // Rounding bends the ratio a little: 100 wide gives 60.4, so 60. preserveAspectRatio="none"
  // stretches the drawing to fit instead of leaving a strip bare.
  const height = Math.max(1, Math.round((width * 29) / 48));
  const { default: sharp } = await import('sharp');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 480 290" preserveAspectRatio="none"><defs>${definitions}</defs>${drawing}</svg>`;
  return sharp(Buffer.from(svg)).flatten().png().toBuffer();
}
