import { currentSession } from '@/account/currentSession';
import { remoteLog } from '@/app/tracking/remoteLog';
import { toNumber, toRecord } from '@/platform/json';

/** How an upload of many records went. */
export interface UploadResult<Item> {
  succeeded: number;
  /** The poison items too. */
  failed: number;
  /** What the service refuses even when it is sent alone. */
  poisonItems: Item[];
}

type Outcome = 'accepted' | 'refused' | 'failed';

/** The session, or the moment, is at fault here and not the records. */
const passingStatuses = [401, 408, 429];

function isClientError(error: unknown): boolean {
  const status = toNumber(toRecord(error).code) ?? 0;
  return status >= 400 && status < 500 && !passingStatuses.includes(status);
}

export function estimatePayloadSize(items: readonly unknown[]): number {
  if (items.length === 0) return 0;
  const sample = items.slice(0, 3);
  const length = sample.reduce<number>((sum, item) => sum + JSON.stringify(item).length, 0);
  return Math.round((length / sample.length) * items.length + 100);
}

function report(outcome: Outcome, items: readonly unknown[]): void {
  if (outcome === 'accepted') return;
  remoteLog('warn', `Appdata chunk ${outcome === 'refused' ? 'rejected' : 'failed (transient)'}`, {
    itemCount: String(items.length),
    estimatedSize: String(estimatePayloadSize(items)),
  });
}

/**
 * Sends records in chunks, one after the other. A refused chunk is halved until the records at fault stand alone, so
 * that they don't keep the others back. Never fails: the result says what the service has.
 */
export async function chunkify<Item>(
  items: readonly Item[],
  send: (chunk: readonly Item[]) => Promise<unknown>,
  chunkSize = 250,
): Promise<UploadResult<Item>> {
  const result: UploadResult<Item> = { succeeded: 0, failed: 0, poisonItems: [] };
  const session = currentSession();

  async function attempt(group: readonly Item[]): Promise<Outcome> {
    // Requests go out in the name of whoever is signed in when they are sent.
    if (!session.isCurrent()) return 'failed';
    try {
      await send(group);
      return 'accepted';
    } catch (error) {
      return isClientError(error) ? 'refused' : 'failed';
    }
  }

  async function count(group: readonly Item[], outcome: Outcome): Promise<void> {
    if (outcome === 'accepted') {
      result.succeeded += group.length;
    } else if (outcome === 'refused' && group.length > 1) {
      const middle = Math.ceil(group.length / 2);
      for (const half of [group.slice(0, middle), group.slice(middle)])
        await count(half, await attempt(half));
    } else {
      result.failed += group.length;
      if (outcome === 'refused') result.poisonItems.push(...group);
    }
  }

  for (let start = 0; start < items.length; start += chunkSize) {
    const chunk = items.slice(start, start + chunkSize);
    const outcome = await attempt(chunk);
    report(outcome, chunk);
    await count(chunk, outcome);
  }
  return result;
}
