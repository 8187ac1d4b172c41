/*
 * Brings up one Fastify server that answers for two sets of data, production and staging, each
 * with a folder and a database of its own. Options and settings are joined first. Then each set is
 * opened, checked for write access and seeded, and the routes are registered with the set they
 * work on. Listening comes last, and the public address is known only then, so the sets, which are
 * built earlier, read it through getters. The returned handle gives the addresses and takes the
 * parts down again, databases last.
 */
import { accessSync, constants, mkdirSync, readdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join, resolve } from 'node:path';
import fastifyCompress from '@fastify/compress';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { ownAddress } from './ownAddress';
import { accountRoutes } from './routes/account';
import { accountPages } from './routes/accountPages';
import { analyticsRoutes } from './routes/analytics';
import { appDataRoutes } from './routes/appData';
import { startBroker } from './routes/broker';
import { builtAppRoutes } from './routes/builtApp';
import { colorLibraryRoutes } from './routes/colorLibrary';
import { colorLibraryTestRoutes } from './routes/colorLibraryTests';
import { contentStoreRoutes } from './routes/contentStore';
import { corvaneRoutes } from './routes/corvane';
import { factoryRoutes } from './routes/factory';
import { fileRoutes } from './routes/files';
import { requireNearby } from './routes/guards';
import { helpRoutes } from './routes/help';
import { imageRoutes } from './routes/images';
import { logoRoutes } from './routes/logos';
import { mapTileRoutes } from './routes/mapTiles';
import { pageRoutes } from './routes/pages';
import { printQualityRoutes } from './routes/printQuality';
import { pushRoutes } from './routes/push';
import { qualityControlRoutes } from './routes/qualityControl';
import { roomRoutes } from './routes/rooms';
import { searchRoutes } from './routes/search';
import { olderShareRoutes, sharedFolderRoutes } from './routes/sharedFolders';
import { sharedPages } from './routes/sharedPages';
import { signingRoutes } from './routes/signing';
import { storeRoutes } from './routes/stores';
import { supportRoutes } from './routes/support';
import { serverTestRoutes, setTestRoutes } from './routes/testInterface';
import { wallRoutes } from './routes/walls';
import { StartFault } from './StartFault';
import { addSeeds } from './seed/addSeeds';
import { createServer } from './server/createServer';
import { RequestLog } from './server/requestLog';
import { stagingPath } from './server/requestPath';
import { Switches } from './server/switches';
import { chosenUrl, readSettings } from './settings';
import { notePause } from './store/clock';
import { openDatabase } from './store/openDatabase';
import type { ServiceSet } from './store/ServiceSet';

/** SQLite opens what it can't write, and fails at the first sign-in. */
function makeWritableFolder(folder: string): void {
  try {
    // It will hold mails with codes, which are nothing for other users of the machine.
    mkdirSync(folder, { recursive: true, mode: 0o700 });
    // Being allowed to write into a folder says nothing about the files already in it: a database
    // file that belongs to another user would pass a check of the folder alone. The look goes one
    // level deep.
    for (const path of [folder, ...readdirSync(folder).map((name) => join(folder, name))]) {
      accessSync(path, constants.W_OK);
    }
  } catch {
    // Failing to make, list or write the folder all end here, with the full path in place of the
    // cause.
    throw new StartFault(`The services keep their data in ${resolve(folder)}, which can't be written.`);
  }
}

const openData = (path: string) =>
  openDatabase(path)
    .then((database) => {
      // Has to run before addSeeds: the pause begins at the last stamp of the previous run, and a
      // write that took a stamp first would move that beginning. If it fails, the catch below
      // reports it like a database that doesn't open.
      notePause(database);
      return database;
    })
    .catch((error) => {
      throw new StartFault(`The database ${resolve(path)} can't be opened: ${error.message}`);
    });

/**
 * A field left undefined falls back to the settings.
 */
interface ServiceOptions {
  /** Taken, or the next free one; 0 lets the system choose. */
  port?: number;
  host?: string;
  /** Address of the app in the browser, when others than the services serve it. */
  appUrl?: string;
  dataDir?: string;
}

export interface Services {
  /** What photos, mails and links name them by. */
  url: string;
  /** Where this machine finds them, whatever they are called. */
  localUrl: string;
  /**
   * The port really taken, which can be higher than the one asked for.
   */
  port: number;
  close(): Promise<void>;
}

/**
 * Tries one port after the other by calling itself: with 8080 and 8081 taken it ends at 8082. Past
 * 65535 Node refuses the number with another error code, so the search ends there.
 */
async function listen(server: FastifyInstance, host: string, port: number): Promise<AddressInfo> {
  try {
    await server.listen({ host, port });
    // For port 0 the number that the system chose can be read only here, after listening.
    return server.server.address() as AddressInfo;
  } catch (error) {
    if (error instanceof Error && 'code' in error && error.code === 'EADDRINUSE') {
      return listen(server, host, port + 1);
    }
    throw error;
  }
}

/** Starts all services of the app on this machine. */
export async function startServices(options: ServiceOptions = {}): Promise<Services> {
  const settings = readSettings();
  const { port = settings.port, host = settings.host, dataDir = settings.dataDir } = options;
  const { appUrl = settings.appURL } = options;
  const log = new RequestLog();
  const switches = new Switches();
  const server = createServer({ appUrl, log, switches });
  // A compressed request could grow without end.
  await server.register(fastifyCompress, { globalDecompression: false });
  // Adds no route of its own, only the means to send files from the routes that follow.
  await server.register(fastifyStatic, { serve: false });

  // The getters of both sets read this variable anew at each access. A copy taken while the routes
  // are registered would miss the address, which is set at the very end.
  let publicUrl = '';
  const openSet = async (name: string, path: string): Promise<ServiceSet> => {
    const folder = join(dataDir, name);
    makeWritableFolder(folder);
    const database = await openData(join(folder, 'data.db'));
    const set: ServiceSet = {
      settings,
      database,
      folder,
      get publicUrl() {
        return publicUrl;
      },
      get url() {
        return publicUrl + path;
      },
    };
    await addSeeds(set);
    return set;
  };

  const production = await openSet('production', '');
  const staging = await openSet('staging', stagingPath);
  const sets = [production, staging];

  for (const set of sets) {
    // Both sets go through the same list of routes and are told apart by identity. What production
    // answers at "/cas" lies at stagingPath + "/cas" for staging.
    const root = set === staging ? stagingPath : '';
    await server.register(accountRoutes, { set, prefix: `${root}/cas` });
    await server.register(accountPages, { set, prefix: `${root}/cas` });
    // Several plugins share the prefix "/appdata". Fastify refuses to start when two of them
    // declare the same method and path, so a new route must be new among all of them.
    await server.register(appDataRoutes, { set, prefix: `${root}/appdata` });
    await server.register(qualityControlRoutes, { set, prefix: `${root}/appdata/v1/qc-db` });
    await server.register(imageRoutes, { set, log, prefix: `${root}/appdata` });
    await server.register(sharedFolderRoutes, { set, prefix: `${root}/appdata` });
    await server.register(olderShareRoutes, { set, prefix: `${root}/dudurur` });
    await server.register(searchRoutes, { set, prefix: `${root}/ss/v2` });
    await server.register(colorLibraryRoutes, { set, prefix: `${root}/qp` });
    await server.register(contentStoreRoutes, { set, prefix: `${root}/store` });
    // The same routes a second time under another name, over the same set: what is stored through
    // one prefix belongs to the data of the other too.
    await server.register(contentStoreRoutes, { set, prefix: `${root}/mirror` });
    await server.register(fileRoutes, { set, prefix: root });
    await server.register(sharedPages, { set, appUrl, prefix: root });
    await server.register(pageRoutes, { set, prefix: root });
  }
  // From here on routes exist once for the whole server. Those that get `sets` can reach both
  // environments, those with `set: production` work on that one, and staging has no counterpart
  // under its own path.
  await server.register(analyticsRoutes, { set: production, prefix: '/analytics' });
  await server.register(pushRoutes, { set: production, prefix: '/push' });
  await server.register(corvaneRoutes, { set: production, prefix: '/corvane/api/v1' });
  await server.register(supportRoutes, { sets, prefix: '/support' });
  await server.register(helpRoutes, { set: production });
  await server.register(logoRoutes, { prefix: '/logos' });
  await server.register(roomRoutes, { prefix: '/rooms' });
  await server.register(wallRoutes, { set: production, prefix: '/walls' });
  await server.register(factoryRoutes, { prefix: '/factory' });
  await server.register(signingRoutes, { sets, prefix: '/signing' });
  await server.register(storeRoutes, { prefix: '/stores' });
  await server.register(mapTileRoutes, { prefix: '/map-tiles' });
  await server.register(printQualityRoutes, { set: production, log, prefix: '/print-quality' });

  // With an address for the app somebody else serves it, and the server leaves those paths alone.
  if (!appUrl) await server.register(builtAppRoutes, { folder: settings.appDir });

  // Fastify has its HTTP server from the beginning, so the broker can take hold of it before it
  // listens. The test routes below get the broker as an option and need it to exist by then.
  const broker = await startBroker(server.server, { set: production, log });
  if (settings.testInterface) {
    // A function of its own gives these routes their own Fastify context: the hook runs for what
    // is registered inside, and not for the routes above.
    await server.register(async (tests) => {
      tests.addHook('onRequest', requireNearby(appUrl));
      await tests.register(serverTestRoutes, { sets, log, switches, broker, prefix: '/_test' });
      await tests.register(colorLibraryTestRoutes, { set: production, broker, prefix: '/_test/library' });
      for (const set of sets) {
        const prefix = `${set === staging ? stagingPath : ''}/_test`;
        await tests.register(setTestRoutes, { set, prefix });
      }
    });
  }

  // The first request may come at once, and photos keep the address.
  const address = await ownAddress(host);
  // Comes after all routes, since Fastify takes no new ones once it has started.
  const place = await listen(server, host, port);
  // An address chosen in the settings wins. Otherwise the port must come from `place`: if 8080 was
  // asked for and taken, links have to name 8081.
  publicUrl = chosenUrl() ?? `${address}:${place.port}`;
  return {
    url: publicUrl,
    localUrl: `${await ownAddress(place.address)}:${place.port}`,
    port: place.port,
    // The databases go last, because requests that are still being answered while the server
    // closes may need them.
    async close() {
      await broker.close();
      await server.close();
      for (const { database } of sets) database.close();
    },
  };
}
