/*
 * Takes a photo, as base64 or as an address among this server's own pages, and either lists its
 * surfaces or paints the tapped ones. Both routes get the picture through `pictureOf` and leave
 * the work on pixels to `analyzeWalls` and `recolorWalls`. Refusals are thrown from wherever
 * they're noticed, and the error handler turns them into plain text that the app can show.
 */
import type { FastifyInstance } from 'fastify';
import type { JsonRecord } from '@/lib/json';
import { findPicture } from '../pages/findPicture';
import { megabyte } from '../server/createServer';
import { asCount, asList, asObject, asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { analyzeWalls, recolorWalls, type Selection } from '../walls/recolorWalls';
import { WallError } from '../walls/WallError';

/** The app sends photos of 1500 pixels a side, as JPEG. */
const options = { bodyLimit: 8 * megabyte };

/** Each takes a third of a second. */
const maxSelections = 100;

/** One digit after the point. */
const toShare = (percent: number) => ({ area_percentage: Math.round(percent * 10) / 10 });

/**
 * Checks one tap against the size in which the app shows the picture. Columns and rows count from
 * 0, so with a width of 1200 the last valid `x` is 1199. Colors need all six digits; "#fff" and
 * names are refused.
 */
function parseSelection(json: unknown, width: number, height: number): Selection {
  const { tap_x, tap_y, region, target_color } = asObject(json);
  const selection = {
    x: asCount(tap_x),
    y: asCount(tap_y),
    region: asText(region),
    color: asText(target_color),
  };
  if (selection.x >= width || selection.y >= height) throw new WallError('You tapped beside the picture.');
  if (!/^#[0-9a-f]{6}$/i.test(selection.color)) throw new WallError('This color is unknown.');
  return selection;
}

/** Finds the walls in photos of rooms and gives them other colors. */
export async function wallRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  // The app shows the text of a refusal as it comes.
  server.setErrorHandler(async (error, _request, reply) => {
    // Fastify itself raises this error if a body exceeds `bodyLimit`, before a handler runs, so it
    // is known by its status and not by a class of this program.
    const isTooLarge = error instanceof Error && 'statusCode' in error && error.statusCode === 413;
    if (isTooLarge) return reply.code(413).type('text/plain').send('This picture is too large.');
    if (error instanceof WallError)
      return reply.code(400).type('text/plain; charset=utf-8').send(error.message);
    if (error instanceof ServiceError)
      return reply.code(error.status).type('text/plain').send('The request is incomplete.');
    // Thrown again, it goes to the error handler of the surrounding server.
    throw error;
  });

  /** Other addresses aren't loaded: the request comes from anybody. */
  async function pictureAt(url: string): Promise<Buffer> {
    // The path goes on without its query, so `/pages/room.jpg?w=1200` is looked up as `room.jpg`.
    // A foreign address gives false and ends in the same refusal as a picture that doesn't exist.
    const base = `${set.publicUrl}/pages/`;
    const picture =
      url.startsWith(base) && (await findPicture(set, new URL(url).pathname.slice('/pages/'.length)));
    if (!picture) throw new WallError('There is no picture at this address.');
    return picture;
  }

  // If both are given, the base64 wins and the address isn't looked at. `Buffer.from` skips what
  // isn't base64 instead of throwing, so bad data is noticed only when the picture is read.
  const pictureOf = ({ image_base64, image_url }: JsonRecord) =>
    image_base64 === undefined ? pictureAt(asText(image_url)) : Buffer.from(asText(image_base64), 'base64');

  server.get('/health', async () => ({}));

  server.post('/analyze', options, async (request) => {
    // Shares are percentages and leave with one decimal: 28.96 becomes 29.
    const { width, height, regions } = await analyzeWalls(await pictureOf(asObject(request.body)));
    return {
      regions: regions.map(({ type, share }) => ({ type, ...toShare(share) })),
      image_width: width,
      image_height: height,
    };
  });

  server.post('/recolor', options, async (request) => {
    const body = asObject(request.body);
    // This is the size on the screen, which may differ from the file's. It goes to `recolorWalls`
    // along with the taps, which mean nothing without it.
    const shown = { width: asCount(body.image_width), height: asCount(body.image_height) };
    const selections = asList(body.selections).map((json) => parseSelection(json, shown.width, shown.height));
    // Taps are checked and counted before the picture is fetched, so a refused request costs no
    // work on pixels.
    if (selections.length > maxSelections)
      throw new WallError('You tapped too often. Undo some of it first.');
    const { picture, masks, shares } = await recolorWalls(await pictureOf(body), shown, selections);
    return {
      result_base64: picture.toString('base64'),
      masks_base64: masks.toString('base64'),
      segments: shares.map(toShare),
    };
  });
}
