import type { ServerOptions } from 'node:http';
import fastify, { type FastifyInstance } from 'fastify';
import { allowBrowsers } from './allowBrowsers';
import { answerErrors } from './answerErrors';
import { applySwitches } from './applySwitches';
import { logRequests } from './logRequests';
import { readBodies } from './readBodies';
import type { RequestLog } from './requestLog';
import type { Switches } from './switches';

export const megabyte = 1024 * 1024;

/** For a whole request to arrive. The largest picture takes nearly as long over a weak network. */
const requestTimeout = 3 * 60 * 60 * 1000;
/** For a connection that keeps silent, like that of a phone which has left the network half-way. */
const silenceTimeout = 5 * 60 * 1000;

interface ServerParts {
  appUrl: string;
  log: RequestLog;
  switches: Switches;
  /** Shorter times for tests. */
  http?: ServerOptions;
  connectionTimeout?: number;
}

/** A broken escape in an address leads to an unknown route and so to the usual answer. */
function readableUrl(url: string): string {
  try {
    decodeURI(url);
    return url;
  } catch {
    return encodeURI(url);
  }
}

/** A server with the rules that hold for every route. */
export function createServer({
  appUrl,
  log,
  switches,
  http = { requestTimeout },
  connectionTimeout = silenceTimeout,
}: ServerParts): FastifyInstance {
  const server = fastify({
    http,
    // Fastify sets this one itself, to none unless it is told.
    requestTimeout: http.requestTimeout,
    connectionTimeout,
    bodyLimit: megabyte,
    forceCloseConnections: true,
    // Longer than any address that Node.js takes, as the router's own refusal has another form than ours.
    routerOptions: { maxParamLength: 100_000 },
    rewriteUrl: ({ url = '/' }) => readableUrl(url),
  });
  allowBrowsers(server, appUrl);
  logRequests(server, log);
  readBodies(server, log);
  applySwitches(server, switches);
  answerErrors(server);
  return server;
}
