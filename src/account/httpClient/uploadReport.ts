import { append, createShareFile } from '@/export/exportFiles';
import { shortId } from '@/platform/ids/shortId';
import { settings } from '@/platform/settings';
import type { RequestUser } from './requestHeaders';
import { uploadFile } from './uploadFile';

export interface UploadedReport {
  /** The page that shows the report. Whoever knows it may read it, so the id must not be guessable. */
  shareableURL: string;
  /** The stored file. */
  url: string;
  reportID: string;
}

/** `collection` is one segment of an address. */
export async function uploadReport(
  user: RequestUser,
  report: unknown,
  collection: string,
): Promise<UploadedReport> {
  const path = await createShareFile('json');
  await append(path, JSON.stringify(report));
  const reportID = shortId();
  const url = await uploadFile(user, `file://${path}`, {
    name: reportID,
    type: 'application/json',
    ext: '.json',
    path: `/uploads/${collection}`,
  });
  return { shareableURL: `${settings.reportLinkUrl}/${collection}/${reportID}`, url, reportID };
}
