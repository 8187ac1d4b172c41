/*
 * Builds the browser app into one folder and serves it from there on this machine. Build before
 * serving, as each request for the page reads the built `index.html`. The address of the services
 * goes in at that moment, so one build works with services on any port.
 */
import { readFile } from 'node:fs/promises';
import { type AddressInfo, createServer } from 'node:net';
import { join, resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import fastify from 'fastify';
import { buildWorkers } from '../buildWorkers';
import { exportApp } from './expo';

export const browserAppFolder = resolve('dist/web');

/** Builds the browser app with the bench, as tests and screenshots use it. */
export async function buildBrowserApp() {
  // Comes first because the export copies the public folder, where the workers are put.
  await buildWorkers();
  return exportApp(['web'], browserAppFolder, { EXPO_PUBLIC_BENCH: '1', EXPO_PUBLIC_TEST_PAGES: '1' });
}

/** Serves the built app; every page learns where the local services are. */
export async function serveBrowserApp({ port = 0, servicesUrl }: { port?: number; servicesUrl: string }) {
  const hostSettings = `<script>window.hostSettings = ${JSON.stringify({ servicesUrl })}</script>`;
  // Right after `<head>` the settings are there before any script of the app runs.
  const page = async () =>
    (await readFile(join(browserAppFolder, 'index.html'), 'utf8')).replace('<head>', `<head>${hostSettings}`);

  const server = fastify({ forceCloseConnections: true });
  // Without `index: false` the plugin would answer `/` with the plain file, which lacks the
  // settings.
  await server.register(fastifyStatic, { root: browserAppFolder, index: false, cacheControl: false });
  server.get('/', async (_request, reply) => reply.type('text/html').send(await page()));
  server.setNotFoundHandler((_request, reply) => reply.code(404).send('Not found'));
  await server.listen({ port, host: '127.0.0.1' });
  const { port: usedPort } = server.server.address() as AddressInfo;
  return { url: `http://localhost:${usedPort}`, close: () => server.close() };
}

/** `preferred`, or the next port that nobody listens on. */
export async function freePort(preferred: number): Promise<number> {
  const isFree = (host?: string) =>
    new Promise<boolean>((answer) => {
      const probe = createServer();
      probe.once('error', () => answer(false));
      probe.listen(preferred, host, () => probe.close(() => answer(true)));
    });
  return (await isFree()) && (await isFree('127.0.0.1')) ? preferred : freePort(preferred + 1);
}
