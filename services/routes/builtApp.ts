import { resolve } from 'node:path';
import type { FastifyInstance } from 'fastify';

/** The names of files that hold a hash of their content. */
const hashedName = /[.-][\da-f]{32}\.\w+$/;

/** The built browser app, as soon as there is one, at all paths that the services leave free. */
export async function builtAppRoutes(server: FastifyInstance, { folder }: { folder: string }) {
  server.get<{ Params: { '*': string } }>('/*', (request, reply) => {
    const file = request.params['*'] || 'index.html';
    // All others are asked for again each time, so that a new build is there at once.
    const caching = hashedName.test(file) ? { maxAge: '1y', immutable: true } : { maxAge: 0 };
    return reply.sendFile(file, resolve(folder), caching);
  });
}
