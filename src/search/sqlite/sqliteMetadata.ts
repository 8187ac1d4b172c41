import { fetch } from '@/platform/fetch';
import { settings } from '@/platform/settings';

const limitMs = 15_000;

/** What the content store tells of a database's archive. */
export interface SQLiteServerMetadata {
  /** In bytes; 0 when the server doesn't tell. */
  contentLength: number;
  /** As the server writes it. */
  lastModified?: string;
}

export function getSQLiteDownloadURL(packageId: string, environment = 'production'): string {
  const folder = environment === 'production' ? '' : `${environment}/`;
  return `${settings.contentStoreUrl}/quillet-product-db-zips/${folder}sqlite/v4/qp-sqlite-${packageId}.db.zip`;
}

const lastModifiedOf = ({ headers }: Response) => headers.get('Last-Modified') ?? undefined;

/** Asks for one byte at the most. Never fails. */
export async function getSQLiteServerMetadata(
  packageId: string,
  environment?: string,
): Promise<SQLiteServerMetadata> {
  const url = getSQLiteDownloadURL(packageId, environment);
  try {
    const head = await fetch(url, { method: 'HEAD', limitMs });
    const length = head.headers.get('Content-Length');
    if (length) return { contentLength: Number.parseInt(length, 10), lastModified: lastModifiedOf(head) };
    const range = await fetch(url, { headers: { Range: 'bytes=0-0' }, limitMs });
    const total = /\/(\d+)$/.exec(range.headers.get('Content-Range') ?? '')?.[1];
    if (total) return { contentLength: Number(total), lastModified: lastModifiedOf(range) };
  } catch {
    // An unknown size and date ask for no download.
  }
  return { contentLength: 0 };
}

export const getSQLiteDownloadSize = async (packageId: string, environment?: string): Promise<number> =>
  (await getSQLiteServerMetadata(packageId, environment)).contentLength;
