import type { JsonRecord } from '@/lib/json';
import { newToken } from '../accounts/tokens';
import type { ServiceDatabase } from './openDatabase';

/** What a link leads to: a folder, a single item, or a folder shared the older way. */
export type SharedKind = 'palette' | 'item' | 'legacy';

/** Keeps what was shared and answers its id, which is the only lock on it. */
export function shareContent(
  database: ServiceDatabase,
  kind: SharedKind,
  account: string | null,
  content: JsonRecord,
  id = newToken(),
): string {
  database.run(
    'INSERT INTO shared_links (id, kind, account, content_json) VALUES (?, ?, ?, ?)',
    id,
    kind,
    account,
    JSON.stringify(content),
  );
  return id;
}

export function findShared(database: ServiceDatabase, kind: SharedKind, id: string): JsonRecord | undefined {
  const row = database.get<{ content_json: string }>(
    'SELECT content_json FROM shared_links WHERE id = ? AND kind = ?',
    id,
    kind,
  );
  return row && JSON.parse(row.content_json);
}
