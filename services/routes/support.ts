/*
 * Takes support tickets, checks their form and keeps them as events. Fastify runs the token check
 * in `onRequest`, before it reads a body. The checks refuse by throwing, so nothing is kept of a
 * ticket that fails one.
 */
import type { FastifyInstance } from 'fastify';
import type { JsonRecord } from '@/lib/json';
import { asList, asObject, asText, asTime, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { keepEvent } from '../store/events';
import type { ServiceSet } from '../store/ServiceSet';
import { requireApiToken } from './guards';

const issueTypes = [
  'general_app',
  'device_connection',
  'color_matching',
  'subscription',
  'suggestion',
  'in_store_issue',
  'other',
];

function check(isRight: boolean): void {
  if (!isRight) throw new ServiceError('qi-bad-request');
}

/**
 * The results of the converters are dropped on purpose: they're called for their refusals only,
 * and the ticket is stored as it came, including fields that nobody checks here.
 */
function checkTicket(ticket: JsonRecord, isUpload: (url: string) => boolean): void {
  check(asText(ticket.email).trim() !== '' && asText(ticket.description) !== '');
  check(issueTypes.includes(asText(ticket.issueType)));
  asTime(ticket.timestamp);
  optional(ticket.internalNote, asText);
  for (const field of asList(asObject(ticket.diagnosticInfo).custom_fields).map(asObject)) {
    asText(field.code);
    if (Array.isArray(field.value)) field.value.forEach(asText);
    else asText(field.value);
  }
  for (const { url, name, type } of asList(ticket.attachments).map(asObject)) {
    check(isUpload(asText(url)));
    asText(name);
    asText(type);
  }
}

/** Takes requests for help. Their attachments were uploaded before, to either set of services. */
export async function supportRoutes(server: FastifyInstance, { sets }: { sets: ServiceSet[] }) {
  // The order of `sets` matters: the first one's token opens this route and its database keeps
  // every ticket, even if the attachments lie in another set.
  const [main] = sets;
  server.addHook('onRequest', requireApiToken(main));

  server.post('/Prod/support_request', async (request) => {
    const ticket = asObject(request.body);
    checkTicket(ticket, (url) => sets.some((set) => url.startsWith(`${set.url}/files/`)));
    keepEvent(main.database, 'ticket', ticket);
    return {};
  });
}
