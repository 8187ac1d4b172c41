/*
 * Runs MatchingPriorityManager against a real HTTP server on this machine, which notes the range
 * each request asks for. The tests change served and lastModified to publish another document,
 * move the mocked clock by hand and use phoneState for a lost network and for switches between
 * apps. As the manager works in the background, they poll until its effect shows.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { phoneState } from '@/platform/bench/phoneState';
import { files } from '@/platform/files';
import { settings } from '@/platform/settings';
import { matchPriorityMatrix } from './engine/matchPriorityMatrix';
import { MatchingPriorityManager } from './matchingPriorityManager';

const minute = 60_000;
const matrixWith = (version: number, key: string) => ({ version, v1: { [key]: { name: key } } });

/** The content store, and what it was asked for. */
let served: object;
let lastModified: string;
let asked: string[];
let server: Server;

beforeAll(async () => {
  server = createServer(({ headers }, response) => {
    // A request without a Range header is noted as 'all'. The answer is the whole document either
    // way, as the manager reads only the headers after asking for one byte.
    asked.push(headers.range ?? 'all');
    response.setHeader('Last-Modified', lastModified).end(JSON.stringify(served));
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  settings.contentStoreUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

let manager: MatchingPriorityManager;

function startManager() {
  const started = new MatchingPriorityManager();
  started.initialize();
  return started;
}

let now = Date.now();

beforeEach(() => {
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  asked = [];
  lastModified = 'Thu, 01 Jan 2026 00:00:00 GMT';
});

afterEach(() => {
  manager.stopAutoUpdate();
  phoneState.reset();
  jest.restoreAllMocks();
});

afterAll(() => {
  server.close();
  server.closeAllConnections();
});

async function until(condition: () => boolean | Promise<boolean>) {
  while (!(await condition())) await new Promise((next) => setTimeout(next, 5));
}

const isKept = async (key: string) =>
  (await files.readText(manager.getCacheFilePath()).catch(() => '')).includes(key);

it('takes over newer documents only, and keeps the newest for a start without a network', async () => {
  served = matrixWith(2, 'newer');
  manager = startManager();
  expect(manager.allConfigurationKeys()).toEqual(Object.keys(matchPriorityMatrix.v1));
  // The file is written after the matrix has been taken over in memory, so its content shows that
  // both are done.
  await until(() => isKept('newer'));
  manager.stopAutoUpdate();

  served = matrixWith(2, 'same version');
  asked = [];
  // The first fetch may still count as running, and then fetchUpdates gives false without a
  // request. Only a noted request proves that the second document was fetched and turned down.
  await until(async () => !(await manager.fetchUpdates()) && asked.length > 0);
  expect(manager.allConfigurationKeys()).toEqual(['newer']);

  phoneState.set({ network: 'none' });
  manager = startManager();
  await until(() => manager.hasConfigurationForKey('newer'));
});

it('asks for one byte after a long stay in the background, and for all of a changed document', async () => {
  served = matrixWith(3, 'first');
  manager = startManager();
  await until(() => isKept('first'));

  const comeBackAfter = (time: number) => {
    phoneState.set({ appState: 'background' });
    now += time;
    phoneState.set({ appState: 'active' });
  };
  // Four minutes away are below the limit of five and ask nothing. The next five reach it, and the
  // last request is nine minutes old by then, so one byte is asked for.
  comeBackAfter(4 * minute);
  comeBackAfter(5 * minute);
  await until(() => asked.length === 2);
  expect(asked).toEqual(['all', 'bytes=0-0']);

  served = matrixWith(4, 'second');
  lastModified = 'Fri, 02 Jan 2026 00:00:00 GMT';
  comeBackAfter(6 * minute);
  await until(() => manager.hasConfigurationForKey('second'));
  expect(asked).toEqual(['all', 'bytes=0-0', 'bytes=0-0', 'all']);
});
