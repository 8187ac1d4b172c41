/*
 * Reads the key and value rows of a library's metadata table into one object.
 */
import type { SqlConnection } from '@/platform/database/types';
import { selectRows } from './selectRows';

export interface LibraryMetadata {
  packageId: string;
  /** As the library writes it. */
  productCount: string;
  version: string;
}

export async function getMetadata(connection: SqlConnection): Promise<LibraryMetadata> {
  const rows = await selectRows<{ key: string; value: string }>(
    connection,
    'SELECT key, value FROM metadata',
  );
  // If a key occurs twice, the later row wins. A missing one becomes an empty text, or "0" for the
  // product count.
  const values = new Map(rows.map(({ key, value }) => [key, value]));
  return {
    packageId: values.get('package_id') ?? '',
    productCount: values.get('product_count') ?? '0',
    version: values.get('version') ?? '',
  };
}
