import { basename } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { megabyte } from '../server/createServer';
import { asList, asObject } from '../server/input';
import { namePauses, takeStamp } from '../store/clock';
import { parseQuery } from '../store/documentQuery';
import { ownDocuments, parseDocument, saveDocument, searchDocuments } from '../store/documents';
import type { ServiceSet } from '../store/ServiceSet';
import { requireHolder, requireSession, requireSignedInApp } from './guards';

/** Where records go up, with the key that holds them. Their collection is called like the end of the path. */
const uploads = {
  scans: 'scans',
  spectrums: 'scans',
  palettes: 'palettes',
  paletteItems: 'paletteItems',
  inspections: 'items',
  calibrations: 'calibrations',
  verifications: 'verifications',
  'qc-db/tile-verfication-sessions': 'docs',
};

/** Paths of searches, with the collection and the key that holds the records in an answer. */
const searches = {
  'scans/_all': ['scans', 'scans'],
  'spectrums/_all': ['spectrums', 'scans'],
  'palettes/_all': ['palettes', 'palettes'],
  'paletteItems/_search': ['paletteItems', 'items'],
};

const bodyLimit = 200 * megabyte;

/** Scans, folders, comparisons and reports of one account, for its own devices. */
export async function appDataRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database } = set;
  server.addHook('onRequest', requireSignedInApp(set));

  for (const [path, key] of Object.entries(uploads)) {
    const collection = basename(path);
    server.post(`/v1/${path}`, { bodyLimit }, async (request) => {
      const account = requireHolder(set, request);
      const documents = asList(asObject(request.body)[key]).map(parseDocument);
      database.transaction(() => {
        const stamp = takeStamp(database);
        for (const document of documents) saveDocument(database, { collection, account, stamp }, document);
      });
      return {};
    });
  }

  for (const [path, [collection, key]] of Object.entries(searches)) {
    server.post(`/v1/${path}`, { bodyLimit }, async (request) => {
      const account = requireHolder(set, request);
      const { documents, count } = searchDocuments(
        database,
        ownDocuments(collection, account),
        parseQuery(request.body),
      );
      return { [key]: documents, count, ...(collection === 'palettes' && namePauses(database)) };
    });
  }

  server.post('/v1/qc-db/app_inspections/_search', { bodyLimit }, async (request) => {
    const scope = ownDocuments('inspections', requireSession(set, request));
    const { documents, count } = searchDocuments(database, scope, parseQuery(request.body));
    return { docs: documents, count };
  });
}
