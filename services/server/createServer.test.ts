/*
 * Checks the time limits of `createServer` on real connections: one for silence, one for a whole
 * request to arrive. Both tests use an upload that never finishes.
 */
import { request } from 'node:http';
import { Readable } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { get } from '../testing/client';
import { createServer } from './createServer';
import { RequestLog } from './requestLog';
import { Switches } from './switches';

const newParts = () => ({ appUrl: '', log: new RequestLog(), switches: new Switches() });

/** The status that an upload gets which stops half-way. */
const startUpload = (url: string) =>
  new Promise((resolve, reject) => {
    // Announces 100 bytes, but only 4 are written and the request is never ended, so the server
    // waits for the other 96.
    const upload = request(`${url}/upload`, { method: 'POST', headers: { 'Content-Length': 100 } });
    upload.on('response', ({ statusCode }) => resolve(statusCode)).on('error', reject);
    upload.write('half');
  });

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());

it('closes a connection that keeps silent', async () => {
  const server = createServer({ ...newParts(), connectionTimeout: 100 });
  server.post('/upload', async () => ({}));
  await expect(startUpload(await server.listen())).rejects.toThrow('hang up');
  await server.close();
});

it('ends an upload that stops half-way, and no long download', async () => {
  // The upload is refused at the first check after 500 ms. The download takes about 1000 ms, so it
  // outlasts that limit.
  const http = { requestTimeout: 500, connectionsCheckingInterval: 50 };
  const server = createServer({ ...newParts(), http });
  server.post('/upload', async () => ({}));
  server.get('/download', async (_request, reply) => {
    async function* parts() {
      for (let part = 0; part < 10; part++) {
        yield 'part ';
        await wait(100);
      }
    }
    return reply.send(Readable.from(parts()));
  });
  const url = await server.listen();

  // Not awaited yet, so that it runs while the upload times out.
  const download = get(`${url}/download`);
  expect(await startUpload(url)).toBe(408);
  // Ten parts of 5 bytes each.
  expect((await download).bytes).toHaveLength(50);
  await server.close();
});
