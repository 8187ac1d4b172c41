/*
 * Adds an entry to the log when a request arrives and completes that same object once the answer
 * is out. Between the two, other hooks find it on the request and add to it.
 */
import type { FastifyInstance } from 'fastify';
import type { LogEntry, RequestLog } from './requestLog';
import { isTestPath, pathOf, placeOf } from './requestPath';

declare module 'fastify' {
  interface FastifyRequest {
    /** Absent for the test interface, which isn't logged. */
    logEntry?: LogEntry;
  }
}

export function logRequests(server: FastifyInstance, log: RequestLog): void {
  server.decorateRequest('logEntry');
  server.addHook('onRequest', async (request) => {
    const path = pathOf(request);
    if (isTestPath(path)) return;
    const { method, query, headers } = request;
    request.logEntry = log.add({ ...placeOf(path), method, path, query, headers });
  });
  server.addHook('onResponse', async ({ logEntry }, reply) => {
    if (!logEntry) return;
    // Changes the entry that the log already holds, so nothing needs to be added again.
    logEntry.ms = Math.round(reply.elapsedTime);
    logEntry.status = reply.statusCode;
  });
}
