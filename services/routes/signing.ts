import { createHmac } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { findSession } from '../accounts/sessions';
import { asObject, asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { headerOf } from './guards';

const formulation = /^ColorName: .*, Curve: \[[-\d.]+(,[-\d.]+)*\], GU60: \[[^\]]*\], ID: \[[^\]]*\]$/s;

/** Signs what the app shows as a code for the machine that mixes a paint. */
export async function signingRoutes(server: FastifyInstance, { sets }: { sets: ServiceSet[] }) {
  const { signingKey } = sets[0].settings;

  server.post('/qr-sign', async (request) => {
    const token = headerOf(request, 'x-session-token');
    const isLive = sets.some(({ database }) => findSession(database, token)?.state === 'live');
    if (token && !isLive) throw new ServiceError('qi-unauthorized-session');

    const text = asText(asObject(request.body).qr_string);
    if (!formulation.test(text)) throw new ServiceError('qi-bad-request');
    // "v0" is how the app marks what it signed itself; it would ask for those again.
    return { signature: `v1.${createHmac('sha256', signingKey).update(text).digest('base64url')}` };
  });
}
