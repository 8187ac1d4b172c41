import { toNumber, toRecord, toText } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';

const prefix = 'help_content_';

/** Every visit asks for the page anew. Only a clock that was set back lets a stored one count as fresh. */
const maxAgeMs = 0;

/** A fresh page; nothing for an empty one, or one that can't be read. */
export async function getCachedContent(key: string): Promise<string | undefined> {
  try {
    const { content, timestamp } = toRecord(JSON.parse((await keyValue.get(prefix + key)) ?? '{}'));
    const isFresh = Date.now() - (toNumber(timestamp) ?? 0) < maxAgeMs;
    return isFresh ? toText(content) || undefined : undefined;
  } catch {
    return undefined;
  }
}

/** Never fails: the page can be had again. */
export const setCachedContent = (key: string, content: string): Promise<void> =>
  keyValue.set(prefix + key, JSON.stringify({ content, timestamp: Date.now() })).catch(() => {});

/** Never fails. */
export async function clearHelpContentCache(): Promise<void> {
  try {
    const stored = (await keyValue.keys()).filter((key) => key.startsWith(prefix));
    if (stored.length > 0) await keyValue.removeMany(stored);
  } catch {}
}
