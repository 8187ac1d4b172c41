/*
 * Takes in product events and log records and keeps each record as an event of the kind "event" or
 * "log". Both routes compare a key with the one in the settings, then pass a flat list to keepAll.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { megabyte } from '../server/createServer';
import { asList, asObject } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { keepEvent } from '../store/events';
import type { ServiceSet } from '../store/ServiceSet';
import { headerOf } from './guards';

const bodyLimit = 5 * megabyte;

/** Product analytics and the remote log; both bring a key of their own. */
export async function analyticsRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  const { database, settings } = set;

  // One transaction for the whole list, so a record that fails leaves none of the others behind.
  const keepAll = (kind: string, records: unknown[]) =>
    database.transaction(() => {
      for (const record of records) keepEvent(database, kind, record);
    });

  const checkKey = (key: unknown) => {
    if (key !== settings.analyticsKey) throw new ServiceError('qi-authentication-failure');
  };

  server.post('/batch', { bodyLimit }, async (request) => {
    const { api_key, batch } = asObject(request.body);
    // The key is part of the body here, so it can be checked only after parsing; the log route
    // finds it in a header and checks it earlier.
    checkKey(api_key);
    keepAll('event', asList(batch));
    return {};
  });

  // Log records come as OTLP: resourceLogs, in them scopeLogs, in them the records.
  const requireKey = async (request: FastifyRequest) =>
    checkKey(headerOf(request, 'Authorization').replace(/^Bearer /, ''));
  server.post('/i/v1/logs', { bodyLimit, onRequest: requireKey }, async (request) => {
    // Two resources with two scopes of three records each end up as one list of twelve. Only the
    // records are kept, not what surrounds them.
    const scopes = asList(asObject(request.body).resourceLogs).flatMap((resource) =>
      asList(asObject(resource).scopeLogs),
    );
    keepAll(
      'log',
      scopes.flatMap((scope) => asList(asObject(scope).logRecords)),
    );
    return {};
  });
}
