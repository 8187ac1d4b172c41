import type { FastifyRequest } from 'fastify';

export const stagingPath = '/staging';

export const pathOf = (request: Pick<FastifyRequest, 'url'>): string => request.url.split('?', 1)[0];

/** The set of services that a path belongs to, and in it the service: "cas", "appdata", "store" and so on. */
export function placeOf(path: string): { set: string; service: string } {
  const isStaging = path.startsWith(`${stagingPath}/`);
  const [, service] = (isStaging ? path.slice(stagingPath.length) : path).split('/');
  return { set: isStaging ? 'staging' : 'production', service };
}

export const isTestPath = (path: string) => placeOf(path).service === '_test';
