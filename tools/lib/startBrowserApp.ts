import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import fastify from 'fastify';
import { startServices } from '../../services/startServices';
import { browserAppFolder } from './buildBrowserApp';
import { freePort } from './freePort';

/** Every page learns where the local services are. */
async function serveBuiltApp(port: number, servicesUrl: string) {
  const hostSettings = `<script>window.hostSettings = ${JSON.stringify({ servicesUrl })}</script>`;
  const page = async () =>
    (await readFile(join(browserAppFolder, 'index.html'), 'utf8')).replace('<head>', `<head>${hostSettings}`);

  const server = fastify({ forceCloseConnections: true });
  await server.register(fastifyStatic, {
    root: resolve(browserAppFolder),
    index: false,
    cacheControl: false,
  });
  server.get('/', async (_request, reply) => reply.type('text/html').send(await page()));
  server.setNotFoundHandler((_request, reply) => reply.code(404).send('Not found'));
  await server.listen({ port, host: '127.0.0.1' });
  return server;
}

/** Serves the built browser app, with services of its own over fresh data. */
export async function startBrowserApp() {
  const dataDir = await mkdtemp(join(tmpdir(), 'companion-'));
  // The services and the app must know each other's address, so one port is chosen before anything runs. It is a
  // random one, as others may look for theirs at this moment.
  const port = await freePort(20_000 + Math.floor(Math.random() * 20_000));
  const appUrl = `http://localhost:${port}`;
  const services = await startServices({ port: 0, dataDir, appUrl });
  const server = await serveBuiltApp(port, services.url);
  return {
    appUrl,
    servicesUrl: services.url,
    dataDir,
    async close() {
      await Promise.all([server.close(), services.close()]);
      await rm(dataDir, { recursive: true, force: true });
    },
  };
}
