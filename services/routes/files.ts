/*
 * Sends stored files as they are, or pictures resized by a request that is packed as base64 JSON
 * into the address. Both routes look the key up in the store and answer "qi-not-found" when it has
 * no file. The first also decides whether a browser may show the file or must download it. One
 * reserved key leaves the request open without an answer in both routes.
 */
import { readFile } from 'node:fs/promises';
import { basename, dirname, resolve } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { FitEnum } from 'sharp';
import { resizePicture } from '../pictures/resizePicture';
import { asCount, asObject, asText, optional } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import type { ServiceSet } from '../store/ServiceSet';
import { findStoredFile, type StoredFile } from '../store/storedFiles';

interface WildcardPath {
  Params: { '*': string };
}

const maxSide = 4000;

/** Types of files that browsers may show. All others could pass for a page of ours, so they only come as downloads. */
const shown =
  /^(image\/(?!svg)[\w.+-]+|application\/pdf|application\/json|text\/csv|text\/plain)(; ?charset=[\w-]+)?$/i;

/** The name of a picture that never arrives, for tests of waiting screens. */
const neverAnswered = 'library/no-answer.jpg';

/**
 * After hijack, Fastify no longer answers the request itself, so the connection just waits.
 */
const sendNothing = (reply: FastifyReply) => void reply.hijack();

async function requireFile(set: ServiceSet, key: string): Promise<StoredFile> {
  const file = await findStoredFile(set, key);
  if (!file) throw new ServiceError('qi-not-found');
  return file;
}

function parseResize(request: string) {
  let json: unknown;
  try {
    // Decoding base64 skips wrong characters without an error, so a damaged address only shows up
    // when the JSON is parsed.
    json = JSON.parse(Buffer.from(request, 'base64').toString());
  } catch {
    throw new ServiceError('qi-bad-request');
  }
  const { bucket, key, edits } = asObject(json);
  const { width, height, fit } = asObject(optional(asObject(edits).resize, asObject) ?? {});
  // A missing side and 0 both become 4000, and larger ones are cut down to it: 800 stays 800, 9000
  // becomes 4000.
  const side = (value: unknown) => Math.min(optional(value, asCount) || maxSide, maxSide);
  // Cutting needs both sides. With a width of 300 alone, the height would be 4000, and "cover"
  // would cut out a strip of 300 by 4000.
  const isCut = width && height && fit !== 'inside';
  const parsedFit: keyof FitEnum = isCut ? 'cover' : 'inside';
  return { bucket, key: asText(key), size: { width: side(width), height: side(height), fit: parsedFit } };
}

/** Keys are cut from addresses, in which blanks are escaped. */
function decodeKey(key: string): string {
  try {
    // Throws on a stray percent sign, as in "100%"; such a key is then used as it stands.
    return decodeURIComponent(key);
  } catch {
    return key;
  }
}

/** Stored files and pictures in any size, for everybody who knows their address. */
export async function fileRoutes(server: FastifyInstance, { set }: { set: ServiceSet }) {
  server.get<WildcardPath>('/files/*', async (request, reply) => {
    const key = request.params['*'];
    if (key === neverAnswered) return sendNothing(reply);
    const { file, type, disposition } = await requireFile(set, key);
    const wantsDownload = asObject(request.query)['response-content-disposition'] === 'attachment';
    // A stored disposition goes out even for types that may be shown. Without one, a download gets
    // a bare "attachment", and a shown type gets no such header.
    const isDownload = wantsDownload || !shown.test(type);
    return reply
      .headers({
        'Content-Type': type,
        'X-Content-Type-Options': 'nosniff',
        'Content-Security-Policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'",
        ...((disposition || isDownload) && { 'Content-Disposition': disposition ?? 'attachment' }),
      })
      .sendFile(basename(file), dirname(resolve(file)), { contentType: false, cacheControl: false });
  });

  server.get<WildcardPath>('/resize/*', async (request, reply) => {
    const { bucket, key, size } = parseResize(request.params['*']);
    // The bucket comes from the address, so a foreign one is answered like a missing file.
    if (bucket !== set.settings.bucket) throw new ServiceError('qi-not-found');
    const fileName = decodeKey(key);
    if (fileName === neverAnswered) return sendNothing(reply);
    const { file } = await requireFile(set, fileName);
    const { data, type } = await resizePicture(await readFile(file), size);
    return reply.type(type).header('Cache-Control', 'max-age=3600').send(data);
  });
}
