/*
 * Serves help pages as Markdown, along with their pictures, which are either drawn on request or
 * read from the store. The plain picture route and the resizing route share one lookup by path, so
 * both refuse the same paths. Pages are read once at registration and then answered from memory.
 */
import { readFile } from 'node:fs/promises';
import type { FastifyInstance } from 'fastify';
import { drawLight } from '../help/drawLight';
import { readPages } from '../help/readPages';
import { resizePicture } from '../pictures/resizePicture';
import { asObject, asQueryCount, asText, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { findStoredFile } from '../store/storedFiles';

const lightsFolder = 'images/led/';
const filesFolder = 'files/';

/** Help pages with their pictures, which can also be had smaller. */
export async function helpRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const pages = readPages();

  // Paths below "files/" come from the store and PNG names below "images/led/" are drawn:
  // "images/led/blink.png" asks drawLight for "blink". Anything else has no picture, so the
  // resizing route can't reach other addresses of the service.
  async function findPicture(path: string): Promise<Buffer | undefined> {
    if (path.startsWith(filesFolder)) {
      const stored = await findStoredFile(set, path.slice(filesFolder.length));
      return stored && readFile(stored.file);
    }
    if (!path.startsWith(lightsFolder) || !path.endsWith('.png')) return undefined;
    return drawLight(path.slice(lightsFolder.length, -'.png'.length));
  }

  async function requirePicture(path: string) {
    const picture = await findPicture(path);
    if (!picture) throw new ServiceError('qi-not-found');
    return picture;
  }

  server.get<{ Params: { '*': string } }>('/content/*', async (request, reply) => {
    const path = request.params['*'];
    const language = optional(asObject(request.query).lang, asText);
    // The wanted language comes first, then English. A request without a language finds nothing
    // under the first key and gets the English page.
    const page = pages.get(`${language}/${path}`) ?? pages.get(`en/${path}`);
    if (!page) throw new ServiceError('qi-not-found');
    // Links that start with a slash get the public address in front, because an app that shows the
    // Markdown has no page address to resolve them against.
    return reply.type('text/markdown; charset=utf-8').send(page.replaceAll('](/', `](${set.publicUrl}/`));
  });

  server.get<{ Params: { file: string } }>(`/${lightsFolder}:file`, async (request, reply) => {
    const picture = await requirePicture(lightsFolder + request.params.file);
    return reply.type('image/png').header('Cache-Control', 'max-age=3600').send(picture);
  });

  server.get<{ Params: { wishes: string; '*': string } }>(
    '/cdn-cgi/image/:wishes/*',
    async (request, reply) => {
      const { wishes, '*': path } = request.params;
      // "width=280,quality=85,format=auto,fit=scale-down"
      const { width, quality } = Object.fromEntries(new URLSearchParams(wishes.replaceAll(',', '&')));
      // Only width and quality are used; other wishes, such as format and fit, are ignored. A
      // width of 0 counts as none.
      const { data, type } = await resizePicture(await requirePicture(path), {
        width: asQueryCount(width) || undefined,
        quality: optional(quality, asQueryCount),
      });
      return reply.type(type).header('Cache-Control', 'max-age=3600').send(data);
    },
  );
}
