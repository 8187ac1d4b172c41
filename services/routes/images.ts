/*
 * Takes one file with its fields as a multipart form, keeps it under a key made from those fields
 * and answers its address. The session is checked before the body is read, the held package at the
 * start of the handler. The whole form is read and logged before its fields are checked, so
 * refused uploads appear in the log too.
 */
import { createHash } from 'node:crypto';
import multipart from '@fastify/multipart';
import type { FastifyInstance } from 'fastify';
import { megabyte } from '../server/createServer';
import type { RequestLog } from '../server/requestLog';
import { ServiceError } from '../server/ServiceError';
import { fileKey } from '../store/fileKey';
import type { ServiceSet } from '../store/ServiceSet';
import { isOwnPicture } from '../store/storedFiles';
import { keepUpload, pathOfFile } from '../store/uploads';
import { requireHolder, requireSignedInApp } from './guards';

interface ReceivedFile {
  type: string;
  content: Buffer;
}

/** Headers hold nothing but ASCII. */
const isAttachment = (disposition = '') =>
  /^attachment; filename="[^"\\\p{Cc}\P{ASCII}]*"$/u.test(disposition);

/** Takes pictures, reports and export files, and answers where they can be loaded from. */
export async function imageRoutes(
  server: FastifyInstance,
  { set, log }: { set: ServiceSet; log: RequestLog },
) {
  // The whole file is held in memory later, so its size limit also bounds what one upload can take
  // up.
  await server.register(multipart, {
    limits: { fileSize: 50 * megabyte, files: 1, fields: 20, fieldSize: 10_000 },
  });
  server.addHook('onRequest', requireSignedInApp(set));

  server.post('/v1/images/_upload', async (request) => {
    const account = requireHolder(set, request);

    const fields: Record<string, string> = {};
    const received: object[] = [];
    let file: ReceivedFile | undefined;
    // Fields may come before or after the file, so nothing can be decided until the loop has
    // ended.
    for await (const part of request.parts()) {
      if (part.type === 'field') {
        fields[part.fieldname] = String(part.value);
        received.push({ name: part.fieldname, value: part.value });
      } else {
        const content = await part.toBuffer();
        file = { type: part.mimetype, content };
        // The log gets the size and hash of a file in place of its content.
        received.push({
          name: part.fieldname,
          filename: part.filename,
          type: part.mimetype,
          size: content.length,
          sha256: createHash('sha256').update(content).digest('hex'),
        });
      }
    }
    if (request.logEntry) log.keepBody(request.logEntry, JSON.stringify(received));

    const { filename, ext, bn, path, awsContentDisposition } = fields;
    if (!file || !filename || !ext || bn !== set.settings.bucket) throw new ServiceError('qi-bad-request');
    const key = fileKey(path, filename, ext);
    // Keys of the service's own pictures are refused, so an upload can't take their place.
    if (isOwnPicture(key)) throw new ServiceError('qi-conflict');
    // A disposition of another form is dropped, not refused. The file is then shown or downloaded
    // by its type alone.
    const disposition = isAttachment(awsContentDisposition) ? awsContentDisposition : null;
    await keepUpload(set, account, { key, type: file.type, disposition }, file.content);
    return { imageURL: set.url + pathOfFile(key) };
  });
}
