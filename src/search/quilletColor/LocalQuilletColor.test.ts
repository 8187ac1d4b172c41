import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { phoneState } from '@/platform/bench/phoneState';
import { files } from '@/platform/files';
import type { NativeFilterSet } from '@/platform/nativeModules/QuilletColor.types';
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
  await makeLibrary(greyLibrary().slice(2), filesOf(3), { packageId: 3 });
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
  module.start({
    device_api_key: 'key',
    session_token: 'token',
    package_id,
    urls: { product_download: [base] },
  });

const countFound = async (module: LocalQuilletColor, options = {}) =>
  (await module.search({ text_term: 'grey', limit: 10, skip: 0, color_search_opts: options })).length;

const download = (module: LocalQuilletColor, package_id: number, urls = [archiveUrl(package_id)]) =>
  module.download({ urls, package_id: String(package_id), subscription_id: '7' });

describe('a download', () => {
  it('brings the library onto the phone, where it works without a network', async () => {
    const module = newModule();
    await expect(start(module, 1)).resolves.toEqual({ has_inspirations: false });
    await expect(countFound(module)).rejects.toThrow('not on this phone');
    await expect(module.isDownloadRequired({ urls: [], package_id: '1' })).resolves.toEqual({
      should_update: true,
    });

    const progress: number[] = [];
    module.addListener('productDownloadDidUpdate', (event) => progress.push(event.progress));
    await Promise.all([download(module, 1), download(module, 1)]);
    expect([progress[0], progress.at(-1)]).toEqual([1, 100]);

    phoneState.set({ network: 'none' });
    const restarted = newModule();
    await start(restarted, 1);
    expect(await countFound(restarted)).toBe(4);
  });

  it('is asked for again when the archive has changed', async () => {
    const module = newModule();
    const isRequired = () =>
      module.isDownloadRequired({ urls: ['http://127.0.0.1:1', archiveUrl(1)], package_id: 1 });
    expect(await isRequired()).toEqual({ should_update: false });
    lastModified = 'Fri, 02 Jan 2026 00:00:00 GMT';
    expect(await isRequired()).toEqual({ should_update: true });
    phoneState.set({ network: 'none' });
    expect(await isRequired()).toEqual({ should_update: false });
  });

  it.each<[string, (response: ServerResponse, content: Buffer, module: LocalQuilletColor) => void]>([
    [
      'cancelled half-way',
      (response, content, module) =>
        response.write(content.subarray(0, 1000), () => void module.cancelDownload()),
    ],
    [
      'cut by the server',
      (response, content) => response.write(content.subarray(0, 1000), () => response.destroy()),
    ],
    [
      'answered with a damaged archive',
      (response, content) => response.end(Buffer.from(content).fill(7, 90, 99)),
    ],
  ])('%s fails, and the earlier library stays', async (_, answer) => {
    const module = newModule();
    await start(module, 1);
    answerAs = (response, content) => void answer(response, content, module);
    await expect(download(module, 1)).rejects.toThrow();
    expect(await countFound(module)).toBe(4);
    expect(await files.list(`${files.documents}/libraries`)).toHaveLength(2);
  });

  it('gives way to that of another package at once, and brings nothing any more', async () => {
    const module = newModule();
    const { promise: isReleased, resolve: release } = Promise.withResolvers<void>();
    const { makeFolder } = files;
    const isUnpacking = new Promise<void>((resolve) => {
      jest.spyOn(files, 'makeFolder').mockImplementation(async (path) => {
        if (path.includes('/2-')) {
          resolve();
          await isReleased;
        }
        return makeFolder(path);
      });
    });
    const given = expect(download(module, 2)).rejects.toThrow('cancelled');
    await isUnpacking;
    await download(module, 3);
    release();
    await given;
    await start(module, 3);
    expect(await countFound(module)).toBe(2);
    expect(await module.isDownloadRequired({ urls: [], package_id: 2 })).toEqual({ should_update: true });
  });

  it('takes the next address when one has nothing or the wrong library', async () => {
    const module = newModule();
    await start(module, 2);
    await download(module, 2, [`${base}/nothing.zip`, archiveUrl(1), archiveUrl(2)]);
    expect(await countFound(module)).toBe(2);
    expect(await countFound(module, { package_id: '1' })).toBe(4);
  });

  it('counts even if the earlier library can not be removed', async () => {
    const module = newModule();
    await start(module, 1);
    const { remove } = files;
    const removal = jest.spyOn(files, 'remove').mockImplementation(async (path) => {
      if (!path.endsWith('.zip')) throw new Error('The folder is in use.');
      return remove(path);
    });
    await download(module, 1);
    removal.mockRestore();
    expect(await countFound(module)).toBe(4);
  });
});

it('narrows the filters of a package that is not on the phone, though another one is started', async () => {
  const module = newModule();
  await start(module, 1);
  const valuesOf = ({ availableFilters }: NativeFilterSet) =>
    availableFilters.filter(({ k }) => k !== 'vendor').map(({ v }) => v);
  const set = await module.fetchProductsFilterSet({ package_id: 3 });
  // The app drops keys with a single value, and adds fields of its own.
  const kept = set.availableFilters.filter(({ k }) => k !== 'category');
  const selected = await module.selectFilter(
    { k: 'brand', v: 'Gamma' },
    { ...set, availableFilters: kept, allFilters: kept, online_mode: 'online' },
  );
  expect(valuesOf(selected)).toEqual(['Beta', 'Gamma', 'Exterior', 'Gamma One', 'Satin']);
  expect(selected.online_mode).toBe('online');
  const cleared = await module.deselectFilter({ k: 'brand', v: 'Gamma' }, selected);
  expect(valuesOf(cleared)).toEqual(valuesOf(set));
});

it('has the newest filters for online searches, though an old library is on the phone', async () => {
  await makeLibrary(greyLibrary().slice(0, 2), filesOf(5), { packageId: 5 });
  const module = newModule();
  await download(module, 5);
  await start(module, 5);
  await makeLibrary(greyLibrary(), filesOf(5), { packageId: 5 });
  const brandsOf = ({ availableFilters }: NativeFilterSet) =>
    availableFilters.filter(({ k }) => k === 'brand').map(({ v }) => v);
  const brandsFor = async (online_mode: string) =>
    brandsOf(await module.fetchProductsFilterSet({ online_mode }));

  phoneState.set({ network: 'none' });
  expect(await brandsFor('online')).toEqual(['Alpha']);
  phoneState.reset();
  expect(await brandsFor('online')).toEqual(['Alpha', 'Beta', 'Gamma']);
  expect(await brandsFor('offline')).toEqual(['Alpha']);

  const set = { ...(await module.fetchProductsFilterSet({ online_mode: 'online' })), online_mode: 'online' };
  const exterior = await module.selectFilter({ k: 'category', v: 'Exterior' }, set);
  expect(brandsOf(exterior)).toEqual(['Beta', 'Gamma']);
});

it("takes a network's log-in page in place of the filters for no answer", async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('<html></html>'));
  const module = newModule();
  await start(module, 4);
  await expect(module.fetchProductsFilterSet()).rejects.toThrow('Network request failed');
  fetch.mockRestore();
});
