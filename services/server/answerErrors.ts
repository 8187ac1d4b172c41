import type { FastifyInstance } from 'fastify';
import { pathOf } from './requestPath';
import { ServiceError } from './ServiceError';

/** Errors of the framework become the refusal that they amount to; all others are faults of the server. */
function toServiceError(error: unknown): ServiceError {
  if (error instanceof ServiceError) return error;
  const status = error instanceof Error && 'statusCode' in error ? Number(error.statusCode) : 500;
  if (status === 413) return new ServiceError('qi-payload-too-large');
  if (status === 404) return new ServiceError('qi-not-found');
  return new ServiceError(status >= 400 && status < 500 ? 'qi-bad-request' : 'qi-server-failure');
}

export function answerErrors(server: FastifyInstance): void {
  server.setNotFoundHandler(async () => {
    throw new ServiceError('qi-not-found');
  });
  server.setErrorHandler(async (error, request, reply) => {
    const { status, body } = toServiceError(error);
    if (status === 500) {
      // The error's own text can hold data of the request, so it stays in memory.
      const code = error instanceof Error && 'code' in error ? ` ${error.code}` : '';
      console.error(`${new Date().toISOString()} ${request.method} ${pathOf(request)} ${status}${code}`);
      if (request.logEntry) request.logEntry.fault = error instanceof Error ? error.stack : String(error);
    }
    return reply.code(status).send(body);
  });
}
