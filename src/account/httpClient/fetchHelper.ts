import { remoteLog } from '@/app/tracking/remoteLog';
import { isRecord, type JsonRecord, toRecord } from '@/lib/json';
import { fetch } from '@/platform/fetch';
import { noteCloudTime } from '@/platform/fetch/cloudTime';
import { requestFailed } from '@/platform/fetch/requestError';
import { config } from '../config';
import { currentSession } from '../currentSession';
import { requestDownloadSize } from './downloadSize';
import { handleInvalidSession } from './invalidSession';
import { RequestFailure } from './RequestFailure';
import { fetchOptions, type RequestOptions, type RequestUser } from './requestHeaders';
import { serverErrors } from './serverErrors';
import { type UploadOptions, uploadFile } from './uploadFile';
import { uploadReport } from './uploadReport';

/** Stands for an answer without a body. */
const emptyAnswer: unknown = Object.freeze({});

/** Nothing when it is no JSON. */
function parseBody(text: string): unknown {
  try {
    return text === '' ? emptyAnswer : JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Whatever else answers in a service's place, such as a router, has a clock of its own. */
export const isOfService = (answer: unknown): answer is JsonRecord =>
  answer !== emptyAnswer && isRecord(answer) && !Array.isArray(answer);

/** The client through which the app talks JSON with its own services, in the name of `user`. */
export function fetchHelper(user: RequestUser) {
  /** Fails with a `RequestFailure` when the service refuses, with the network's own failure when it is not reached. */
  async function request(
    method: string,
    url: string,
    body?: unknown,
    options: RequestOptions = {},
  ): Promise<unknown> {
    const session = currentSession();
    const common = await fetchOptions(user, { ...options, method });
    const headers = { ...options.headers, ...common.headers, 'Content-Type': 'application/json' };
    const answer = await fetch(url, {
      method,
      headers,
      body: JSON.stringify(body),
      limitMs: options.limitMs,
    });
    // A long body comes much later than its head.
    const receivedAt = Date.now();
    const json = parseBody(await answer.text());
    if (answer.ok) {
      // The log-in page of a network stands in the service's place.
      if (json === undefined) throw requestFailed();
      if (method === 'POST' && isOfService(json)) noteCloudTime(answer.headers.get('date'), receivedAt);
      return json;
    }

    const data = toRecord(json);
    remoteLog('error', 'API request failed', { status: String(answer.status), method, url });
    if (answer.status === 401 && data.message === serverErrors.INVALID_SESSION) {
      throw await handleInvalidSession(user, { session, url, headers, data });
    }
    throw new RequestFailure(answer.status, data);
  }

  return {
    request,
    get: (url: string, options?: RequestOptions) => request('GET', url, undefined, options),
    post: (url: string, body?: unknown, options?: RequestOptions) => request('POST', url, body, options),
    s3Upload: (uri: string, options?: UploadOptions) => uploadFile(user, uri, options),
    imageUpload: (uri: string) => uploadFile(user, uri),
    uploadReportJSON: (report: unknown, collection: string) => uploadReport(user, report, collection),
    /** The package need not be the active one. */
    requestProductCount: async (packageId: number): Promise<{ count?: number }> => {
      const headers = { 'Cas-Sub-Id': String(packageId) };
      const answer = await request('POST', config.server.product_count, {}, { headers });
      return isRecord(answer) && typeof answer.count === 'number' ? { count: answer.count } : {};
    },
    requestDownloadSize,
  };
}
