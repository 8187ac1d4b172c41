/*
 * Changes answers in two steps. Before the route runs, a matching switch is taken and kept on the
 * request; it may delay the request, leave it unanswered or answer in place of the route. When an
 * answer is about to be sent, the kept switch changes its headers, content, length or bytes.
 */
import { Readable } from 'node:stream';
import { text as readText } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { applyOperation, type Operation } from 'fast-json-patch';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { pathOf } from './requestPath';
import { bodyOfStatus } from './ServiceError';
import type { SwitchedAnswer, Switches } from './switches';

declare module 'fastify' {
  interface FastifyRequest {
    switched?: SwitchedAnswer;
  }
}

/** Applies what it can; a place that the answer lacks is skipped. */
function patched(json: string, operations: readonly Operation[]): string {
  let document: unknown = JSON.parse(json);
  for (const operation of operations) {
    try {
      // The result is assigned because an operation on the root gives a new document. A failed
      // operation doesn't stop those after it.
      document = applyOperation(document, operation, true).newDocument;
    } catch {
      // Not in this answer.
    }
  }
  return JSON.stringify(document);
}

/** Stored documents come as streams, with their length. */
async function patchedContent(reply: FastifyReply, payload: unknown, operations: readonly Operation[]) {
  const isJson = String(reply.getHeader('Content-Type')).startsWith('application/json');
  if (!isJson || !payload) return payload;
  // The stored length no longer fits once the text is patched.
  reply.removeHeader('Content-Length');
  return patched(payload instanceof Readable ? await readText(payload) : String(payload), operations);
}

async function* altered(source: Readable, reply: FastifyReply, { cutAfter, garble }: SwitchedAnswer) {
  let left = cutAfter ?? Number.POSITIVE_INFINITY;
  let isFirst = true;
  for await (const part of source) {
    const bytes = Buffer.from(part).subarray(0, left);
    // `Buffer.from` has copied the part, so the flipped bit doesn't reach the source's own buffer.
    // The length stays the same.
    if (garble && isFirst && bytes.length > 0) bytes[bytes.length - 1] ^= 1;
    isFirst = false;
    left -= bytes.length;
    yield bytes;
    if (left <= 0) {
      // Closes only after the bytes already written have gone out. With `cutAfter` 10 and parts of
      // 6 bytes, 6 and then 4 are sent.
      reply.raw.socket?.destroySoon();
      return;
    }
  }
}

/** Lets tests slow answers down, change them or leave them out. */
export function applySwitches(server: FastifyInstance, switches: Switches): void {
  server.decorateRequest('switched');

  server.addHook('preHandler', async (request, reply) => {
    // The test interface isn't logged, and switches don't touch it either.
    if (!request.logEntry) return;
    // Call this once per request, as it uses up one of the switch's `times`.
    const found = switches.take(request.method, pathOf(request), request.body);
    if (!found) return;
    request.logEntry.switched = found.id;
    request.switched = found.then;
    const { delay, hang, drop, status, body = bodyOfStatus(status ?? 200) } = found.then;
    if (delay) await wait(delay);
    if (hang || drop) {
      // Fastify then expects no answer from here, and the route doesn't run.
      reply.hijack();
      if (drop) request.raw.socket.destroy();
      return;
    }
    // This answer passes through `onSend` too, so headers and patches still apply to it.
    if (status) return reply.code(status).type('application/json').send(JSON.stringify(body));
  });

  server.addHook('onSend', async ({ switched }, reply, payload) => {
    if (!switched) return payload;
    const { headers = {}, patch, cutAfter, garble, noLength } = switched;
    reply.headers(headers);
    const content = patch ? await patchedContent(reply, payload, patch) : payload;
    if (noLength) reply.removeHeader('Content-Length');
    if (!(garble || noLength || cutAfter !== undefined) || !content) return content;

    const isStream = content instanceof Readable;
    // A stream has no length that Fastify could work out. The full length is announced even with
    // `cutAfter`, so the client can tell that bytes are missing.
    if (!isStream && !noLength) reply.header('Content-Length', Buffer.byteLength(content as string | Buffer));
    const source = isStream ? content : Readable.from([content]);
    return Readable.from(altered(source, reply, switched));
  });
}
