/*
 * Answers a path in three steps: a known text becomes a PDF or an HTML page, any other path is
 * tried as a picture, and what is left is not found. Pages list the query they were called with,
 * while PDFs ignore it.
 */
import type { FastifyInstance } from 'fastify';
import { findPicture } from '../pages/findPicture';
import { makePdf } from '../pages/makePdf';
import { texts } from '../pages/texts';
import { resizePicture } from '../pictures/resizePicture';
import { html, sendPage } from '../server/html';
import { asObject, asQueryCount, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';

/** Where the app's links to other sites lead: plain pages, documents and pictures. */
export async function pageRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  server.get<{ Params: { '*': string } }>('/pages/*', async (request, reply) => {
    const path = request.params['*'];
    const query = asObject(request.query);
    // Only own keys count. A path such as "toString" would otherwise find what every object
    // inherits and be taken for a page.
    if (Object.hasOwn(texts, path)) {
      const { title, text } = texts[path];
      if (path.endsWith('.pdf')) return reply.type('application/pdf').send(makePdf(title, [text]));
      // Testers see here what the app has handed over.
      const handedOver = Object.entries(query).map(
        ([key, value]) => html`<tr><th>${key}<td>${String(value)}`,
      );
      // The html tag escapes the values put into it, so a query can't add markup to the page.
      return sendPage(reply, title, html`<p>${text}</p><table>${handedOver}</table>`);
    }

    const picture = await findPicture(set, path);
    if (!picture) throw new ServiceError('qi-not-found');
    // Without "w" the width stays open, and the picture still passes through resizePicture for its
    // quality and type.
    const { data, type } = await resizePicture(picture, {
      width: optional(query.w, asQueryCount),
      quality: 92,
    });
    return reply.type(type).header('Cache-Control', 'max-age=3600').send(data);
  });
}
