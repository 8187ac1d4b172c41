import type { FastifyInstance } from 'fastify';
import { isTestPath, pathOf } from './requestPath';

/** Lets pages of other origins read every answer; only the app's own page may use the test interface. */
export function allowBrowsers(server: FastifyInstance, appUrl: string): void {
  server.addHook('onRequest', async (request, reply) => {
    const isTest = isTestPath(pathOf(request));
    reply.headers({
      'Access-Control-Allow-Origin': isTest ? appUrl : '*',
      'Access-Control-Expose-Headers': 'Content-Range, Content-Length, Date, Last-Modified',
      // The app's page is isolated, as its database needs that, and may load pictures only so.
      'Cross-Origin-Resource-Policy': 'cross-origin',
    });
    if (request.method !== 'OPTIONS') return;
    return reply
      .headers({
        'Access-Control-Allow-Methods': isTest ? 'GET, POST, HEAD, DELETE' : 'GET, POST, HEAD',
        'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
        'Access-Control-Max-Age': '600',
      })
      .code(204)
      .send();
  });
}
