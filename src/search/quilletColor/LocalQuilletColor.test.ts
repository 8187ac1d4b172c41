import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { phoneState } from '@/platform/bench/phoneState';
import { files } from '@/platform/files';
import { makeLibrary } from '../../../tools/libraries/makeLibrary';
import { greyLibrary } from '../../../tools/libraries/products/greys';
import { chainsOfMatrix } from '../engine/batchingChain';
import { matchPriorityMatrix } from '../engine/matchPriorityMatrix';
import { LocalQuilletColor } from './LocalQuilletColor';

const folder = mkdtempSync(join(tmpdir(), 'store-'));
const filesOf = (packageId: number) => ({
  database: join(folder, `${packageId}.db`),
  archive: join(folder, `qp-dbs-${packageId}.zip`),
  filters: join(folder, `qp-dbs-${packageId}.filters.json`),
});

/** The content store. A test can let it answer in its own way. */
let lastModified = 'Thu, 01 Jan 2026 00:00:00 GMT';
let answerAs: ((response: ServerResponse, content: Buffer) => void) | undefined;
let server: Server;
let base: string;
const archiveUrl = (packageId: number) => `${base}/quillet-product-db-zips/v1/qp-dbs-${packageId}.zip`;

beforeAll(async () => {
  await makeLibrary(greyLibrary(), filesOf(1), { packageId: 1 });
  await makeLibrary(greyLibrary().slice(0, 2), filesOf(2), { packageId: 2 });
  server = createServer(({ url = '', method }, response) => {
    try {
      const content = readFileSync(join(folder, url.split('/').pop() ?? ''));
      response.setHeader('Content-Length', content.length).setHeader('Last-Modified', lastModified);
      if (method === 'GET' && answerAs) answerAs(response, content);
      else response.end(method === 'GET' ? content : undefined);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.close();
  server.closeAllConnections();
  rmSync(folder, { recursive: true });
});

afterEach(() => {
  answerAs = undefined;
  phoneState.reset();
});

const newModule = () => new LocalQuilletColor(() => chainsOfMatrix(matchPriorityMatrix));

const start = (module: LocalQuilletColor, package_id: number | string) =>
  module.start({ device_api_key: 'key', session_token: 'token', package_id, urls: { product_download: [base] } });

const codesFound = async (module: LocalQuilletColor, options = {}) =>
  (await module.search({ text_term: 'grey', limit: 10, skip: 0, color_search_opts: options })).length;

const download = (module: LocalQuilletColor, package_id: number, urls = [archiveUrl(package_id)]) =>
  module.download({ urls, package_id: String(package_id), subscription_id: '7' });
