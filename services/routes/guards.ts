import type { FastifyRequest } from 'fastify';
import { findSession } from '../accounts/sessions';
import { findHeldPackage } from '../accounts/subscriptions';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';

/** The text of a header, empty when it is missing. */
export function headerOf(request: FastifyRequest, name: string): string {
  const value = request.headers[name.toLowerCase()];
  return typeof value === 'string' ? value : '';
}

/** For `onRequest`, so that what others send isn't even read: lets the app through and nobody else. */
export const requireApiToken =
  ({ settings }: ServiceSet) =>
  async (request: FastifyRequest) => {
    if (headerOf(request, 'CAST') !== settings.apiToken) throw new ServiceError('qi-invalid-api-token');
  };

/** The e-mail address of the signed-in account, if there is one. */
export function signedInEmail({ database }: ServiceSet, request: FastifyRequest): string | undefined {
  const session = findSession(database, headerOf(request, 'Session-Token'));
  if (session?.state !== 'live') return undefined;
  if (request.logEntry) request.logEntry.account = session.email;
  return session.email;
}

/** The e-mail address of the signed-in account. */
export function requireSession(set: ServiceSet, request: FastifyRequest): string {
  const email = signedInEmail(set, request);
  if (!email) throw new ServiceError('qi-unauthorized-session');
  return email;
}

/** For `onRequest`: lets the app through while somebody is signed in. That may change until a long body has come. */
export const requireSignedInApp = (set: ServiceSet) => {
  const requireApp = requireApiToken(set);
  return async (request: FastifyRequest) => {
    await requireApp(request);
    requireSession(set, request);
  };
};

/** The package that the request names by its record; the account must hold it. */
export function requirePackage(set: ServiceSet, request: FastifyRequest, email: string): number {
  const packageId = findHeldPackage(set, email, Number(headerOf(request, 'Cas-Sub-Id')));
  if (packageId === undefined) throw new ServiceError('qi-forbidden');
  return packageId;
}

/** The e-mail address of the signed-in account, which must hold the package that the request names. */
export function requireHolder(set: ServiceSet, request: FastifyRequest): string {
  const email = requireSession(set, request);
  requirePackage(set, request, email);
  return email;
}

/** What proxies add to the requests of others. */
const forwarding = /^(forwarded|via|x-real-ip|x-forwarded-.*)$/;

/** Only "localhost" and numbers: any other name may be that of a proxy, or of a stranger's page that leads here. */
const ownName = /^(localhost|[\d.]+|\[.+])$/;

/**
 * For `onRequest` of everything below "_test". The log and the outbox hold secrets: only this machine may look, and
 * in a browser only the app's page.
 */
export const requireNearby = (appUrl: string) => async (request: FastifyRequest) => {
  const { origin } = request.headers;
  // Also true for this machine's address in the network, which the services name when phones use them.
  const isLocal =
    request.socket.remoteAddress === request.socket.localAddress &&
    ownName.test(request.hostname) &&
    !Object.keys(request.headers).some((name) => forwarding.test(name));
  if (!isLocal || (origin !== undefined && origin !== appUrl)) throw new ServiceError('qi-forbidden');
};
