/*
 * Answers POST calls to login, tags and logout with an empty object, after keeping the call's name
 * and the fields of its body as a push event.
 */
import type { FastifyInstance } from 'fastify';
import { asObject } from '../server/input';
import { keepEvent } from '../store/events';
import type { ServiceSet } from '../store/ServiceSet';

/** Registrations for push notices; none is ever sent. */
export async function pushRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  for (const call of ['login', 'tags', 'logout']) {
    server.post(`/${call}`, async (request) => {
      keepEvent(set.database, 'push', { call, ...asObject(request.body) });
      return {};
    });
  }
}
