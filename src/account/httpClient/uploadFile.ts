/*
 * Sends one local file as a multipart form to the image upload address and returns the address
 * that the service answers with. The session token and the active package come from the user
 * passed in and are read once, before the file is prepared. Each failure throws, so a returned
 * text is never empty.
 */
import { toRecord, toText } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import { files } from '@/platform/files';
import { guid } from '@/platform/ids/identifiers';
import { settings } from '@/platform/settings';
import { config } from '../config';
import { RequestFailure } from './RequestFailure';
import type { RequestUser } from './requestHeaders';

export interface UploadOptions {
  name?: string;
  /** MIME type. */
  type?: string;
  /** With its dot. */
  ext?: string;
  bucket?: string;
  path?: string;
  contentDisposition?: string;
}

/** Stores a file behind the app-data service and gives its address there. */
export async function uploadFile(
  user: RequestUser,
  uri: string,
  {
    name = guid(),
    type = 'image/jpg',
    ext = '.jpg',
    bucket = settings.bucket,
    path,
    contentDisposition,
  }: UploadOptions = {},
): Promise<string> {
  const { session_token = '', active_subscription } = user;
  // Checked before the file is prepared, because the request has to name the package by its id.
  if (!active_subscription) throw new Error('An upload needs an active package.');

  const form = new FormData();
  // Phones put a description of the file where browsers have a Blob.
  form.append('uploadfile', (await files.formFile(uri, name, type)) as Blob, name);
  form.append('filename', name);
  form.append('ext', ext);
  form.append('bn', bucket);
  if (path) form.append('path', path);
  if (contentDisposition) form.append('awsContentDisposition', contentDisposition);

  // Content-Type is left out here: a multipart body needs a boundary, which is made along with the
  // body.
  const answer = await fetch(config.app_data.image_upload, {
    method: 'POST',
    headers: {
      CAST: config.api_token,
      CASP: config.platform_id,
      'Session-Token': session_token,
      'Cas-Sub-Id': String(active_subscription.id),
    },
    body: form,
  });
  if (!answer.ok) {
    const failure = new RequestFailure(answer.status);
    // The service's own text goes into the message, while the status is handed to the failure
    // itself.
    failure.message = `Upload failed with status ${answer.status}: ${await answer.text()}`;
    throw failure;
  }
  const address = toText(toRecord(await answer.json()).imageURL);
  if (!address) throw new Error('request upload failed - no imageURL in response');
  return address;
}
