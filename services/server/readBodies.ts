import type { FastifyInstance } from 'fastify';
import type { RequestLog } from './requestLog';

/** Reads JSON and the forms of our own pages, and keeps what came in the log. */
export function readBodies(server: FastifyInstance, log: RequestLog): void {
  const parseJson = server.getDefaultJsonParser('error', 'error');
  server.removeAllContentTypeParsers();
  // All other types count as JSON: the app deletes anonymous accounts without naming any.
  server.addContentTypeParser<string>('*', { parseAs: 'string' }, (request, text, done) => {
    if (request.logEntry) log.keepBody(request.logEntry, text);
    if (text === '') done(null, {});
    else void parseJson(request, text, done);
  });
  server.addContentTypeParser<string>(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, text, done) => done(null, Object.fromEntries(new URLSearchParams(text))),
  );
}
