import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { matchPriorityMatrix } from '@/search/engine/matchPriorityMatrix';
import { findArchive } from '../libraries/findArchive';
import { findLibrary } from '../libraries/findLibrary';
import { describeIccProfiles, iccProfilesFolder } from '../seed/iccProfiles';
import type { ServiceSet } from '../store/ServiceSet';

interface PackagePath {
  Params: { packageId: string };
}

const libraries = '/quillet-product-db-zips';

/** Sends a file as it lies there: whole or one range of it, with its length and time. */
const sendStored = (reply: FastifyReply, file: string) =>
  reply
    .header('Cache-Control', 'no-cache')
    .sendFile(basename(file), dirname(resolve(file)), { cacheControl: false, etag: false });

/** Keeps a document as a file, whose time changes only with its content. */
function keepDocument(path: string, document: unknown): string {
  const text = JSON.stringify(document);
  if (!existsSync(path) || readFileSync(path, 'utf8') !== text) {
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, text);
  }
  return path;
}

/** Profiles, the matching-priority matrix and product libraries, for everybody. */
export async function contentStoreRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const manifest = keepDocument(join(set.folder, 'store', 'manifest.json'), describeIccProfiles());
  const matrix = keepDocument(join(set.folder, 'store', 'matrix.json'), matchPriorityMatrix);

  server.get('/icc-profiles/v1/manifest.json', (_request, reply) => sendStored(reply, manifest));

  server.get<{ Params: { file: string } }>('/icc-profiles/v1/profiles/:file', (request, reply) =>
    sendStored(reply, join(iccProfilesFolder, basename(request.params.file))),
  );

  server.get('/matching-service/match_priority_matrix.json', (_request, reply) => sendStored(reply, matrix));

  for (const path of ['/v1/qp-dbs-:packageId(^\\d+).zip', '/sqlite/v4/qp-sqlite-:packageId(^\\d+).db.zip']) {
    server.get<PackagePath>(libraries + path, async (request, reply) =>
      sendStored(reply, await findArchive(set, Number(request.params.packageId))),
    );
  }

  server.get<PackagePath>(`${libraries}/v1/qp-dbs-:packageId(^\\d+).filters.json`, async (request, reply) =>
    sendStored(reply, (await findLibrary(set, Number(request.params.packageId))).filters),
  );
}
