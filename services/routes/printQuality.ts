/*
 * Serves one SOAP route that takes an XML envelope as text. A request is read into login,
 * operation and input, the login is compared with the seeded operator, and the operation of that
 * name runs on the database. A `ServiceError` on this way becomes a fault envelope.
 */
import type { FastifyInstance } from 'fastify';
import { answerEnvelope, faultEnvelope, readEnvelope } from '../printQuality/envelope';
import { operations } from '../printQuality/operations';
import { printOperator } from '../seed/printQuality';
import { asText } from '../server/input';
import { readBodiesAs } from '../server/readBodies';
import type { RequestLog } from '../server/requestLog';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';

/** Where customers of a print-quality service keep what they have printed, and what was measured of it. */
export async function printQualityRoutes(
  server: FastifyInstance,
  { set, log }: { set: ServiceSet; log: RequestLog },
) {
  readBodiesAs('text/xml', (_request, text, done) => done(null, text), server, log);

  const answer = async (request: string): Promise<string> => {
    const { login, operation, input } = await readEnvelope(request);
    // Every field of the operator must match exactly; a missing one counts as wrong.
    const isOperator = Object.entries(printOperator).every(([name, value]) => login[name] === value);
    if (!isOperator) throw new ServiceError('qi-authentication-failure');
    // Only own keys count, so an inherited name such as `constructor` is not run as an operation.
    if (!Object.hasOwn(operations, operation)) throw new ServiceError('qi-not-found');
    return answerEnvelope(operation, operations[operation](set.database, input));
  };

  server.post('/product_inspector_api', async (request, reply) => {
    // Set before the work starts, so that faults carry the XML type too.
    reply.type('text/xml; charset=utf-8');
    try {
      return await answer(asText(request.body));
    } catch (error) {
      if (!(error instanceof ServiceError)) throw error;
      // SOAP has this one status for all refusals.
      return reply.code(500).send(faultEnvelope(error.code));
    }
  });
}
