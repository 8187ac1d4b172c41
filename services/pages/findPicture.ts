import { drawRoom, sceneCount } from '../rooms/drawRoom';
import type { ServiceSet } from '../store/ServiceSet';
import { drawings } from './drawings';

const wallColors = ['5f7f8c', 'b5654a', '7a9a7e', 'd8b26a', '8a7ca8'];

/** Every film of the help pages begins in another room. */
async function drawVideoStill(videoId: string): Promise<Buffer> {
  const number = [...videoId].reduce((sum, letter) => sum * 3 + letter.charCodeAt(0), 0);
  const room = await drawRoom(number % sceneCount, wallColors[number % wallColors.length], 600);
  const { default: sharp } = await import('sharp');
  return sharp(room).resize(480, 360).jpeg().toBuffer();
}

/** In one color: the app gives it the one that can be read on its ground. */
async function drawMatchCode({ url }: ServiceSet): Promise<Buffer> {
  const { toBuffer } = await import('qrcode');
  return toBuffer(`${url}/pages/match`, {
    width: 800,
    margin: 0,
    color: { dark: '#000000ff', light: '#00000000' },
  });
}

/** A picture that other firms have on their sites, by its path below "pages". */
export async function findPicture(set: ServiceSet, path: string): Promise<Buffer | undefined> {
  const videoId = /^video-stills\/([^/]+)\/hqdefault\.jpg$/.exec(path)?.[1];
  if (videoId) return drawVideoStill(videoId);
  if (path === 'tv-qr-match.png') return drawMatchCode(set);
  if (!Object.hasOwn(drawings, path)) return undefined;
  const { default: sharp } = await import('sharp');
  return sharp(Buffer.from(drawings[path])).jpeg({ quality: 92 }).toBuffer();
}
