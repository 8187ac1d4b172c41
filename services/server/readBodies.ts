import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hasTooManyBrackets } from './hasTooManyBrackets';
import { isTooDeep } from './isTooDeep';
import type { RequestLog } from './requestLog';
import { ServiceError } from './ServiceError';

type Parse = (
  request: FastifyRequest,
  text: string,
  done: (error: Error | null, body?: unknown) => void,
) => unknown;

/** Reads the bodies of a type, and keeps them in the log as they came. */
export function readBodiesAs(type: string, parse: Parse, server: FastifyInstance, log: RequestLog): void {
  server.addContentTypeParser<string>(type, { parseAs: 'string' }, (request, text, done) => {
    if (request.logEntry) log.keepBody(request.logEntry, text);
    void parse(request, text, done);
  });
}

/** Those of our own pages have a few fields. */
const longestForm = 100_000;

/** Reads JSON and the forms of our own pages. A route that takes another type reads it itself. */
export function readBodies(server: FastifyInstance, log: RequestLog): void {
  const parseAny = server.getDefaultJsonParser('error', 'error');
  const parseJson: Parse = (request, text, done) => {
    if (hasTooManyBrackets(text)) return done(new ServiceError('qi-payload-too-large'));
    return parseAny(request, text, (error, body) =>
      done(error ?? (isTooDeep(body) ? new ServiceError('qi-bad-request') : null), body),
    );
  };
  server.removeAllContentTypeParsers();
  // All other types count as JSON: the app deletes anonymous accounts without naming any.
  readBodiesAs(
    '*',
    (request, text, done) => (text === '' ? done(null, {}) : parseJson(request, text, done)),
    server,
    log,
  );
  readBodiesAs(
    'application/x-www-form-urlencoded',
    (_request, text, done) =>
      text.length > longestForm
        ? done(new ServiceError('qi-payload-too-large'))
        : done(null, Object.fromEntries(new URLSearchParams(text))),
    server,
    log,
  );
}
