import { currentSession } from '@/account/currentSession';
import { remoteLog } from '@/app/tracking/remoteLog';
import { batchesOf } from '@/lib/batchesOf';
import { isFromService } from './isFromService';
import { type Refusal, refusalOf } from './refusals';

/** How an upload of many records went. */
export interface UploadResult<Item> {
  succeeded: number;
  /** The poison items too. */
  failed: number;
  /** What the service refuses even when it is sent alone. */
  poisonItems: Item[];
}

/** What else belongs to an upload. It is awaited, and records for which it fails count as failed. */
export interface UploadSteps<Item> {
  /** Makes each request. */
  ask?<Answer>(request: () => Promise<Answer>): Promise<Answer>;
  /** Gives those of some records that still have to go up, as they are to go up now. */
  prepare?(items: readonly Item[]): Promise<readonly Item[]>;
  /** Is told at once what the service has taken. */
  noteTaken?(items: readonly Item[]): Promise<unknown>;
}

type Outcome = Refusal | 'accepted' | 'failed';

/** Enough to find the good ones among many refused records, and few for a service that is at fault itself. */
const mostVainAttempts = 15;

export function estimatePayloadSize(items: readonly unknown[]): number {
  if (items.length === 0) return 0;
  const sample = items.slice(0, 3);
  const length = sample.reduce<number>((sum, item) => sum + JSON.stringify(item).length, 0);
  return Math.round((length / sample.length) * items.length + 100);
}

function report(outcome: Outcome, items: readonly unknown[]): void {
  if (outcome === 'accepted') return;
  remoteLog('warn', `Appdata chunk ${outcome === 'failed' ? 'failed (transient)' : 'rejected'}`, {
    itemCount: String(items.length),
    estimatedSize: String(estimatePayloadSize(items)),
  });
}

function halvesOf<Item>(group: readonly Item[]): (readonly Item[])[] {
  const middle = Math.ceil(group.length / 2);
  return [group.slice(0, middle), group.slice(middle)];
}

/**
 * Sends records in chunks, one after the other. A refused chunk is halved until the records at fault stand alone, so
 * that they don't keep the others back. Never fails: the result says what the service has.
 */
export async function chunkify<Item>(
  items: readonly Item[],
  send: (chunk: readonly Item[]) => Promise<unknown>,
  chunkSize = 250,
  { ask = (request) => request(), prepare, noteTaken }: UploadSteps<Item> = {},
): Promise<UploadResult<Item>> {
  const result: UploadResult<Item> = { succeeded: 0, failed: 0, poisonItems: [] };
  const session = currentSession();
  /** Doubtful refusals since the service last took something. */
  let vainAttempts = 0;

  async function attempt(group: readonly Item[]): Promise<Outcome> {
    // Requests go out in the name of whoever is signed in when they are sent.
    if (!session.isCurrent()) return 'failed';
    let answer: unknown;
    try {
      answer = await ask(() => send(group));
    } catch (error) {
      return refusalOf(error) ?? 'failed';
    }
    try {
      if (prepare && !isFromService(answer) && (await prepare(group)).length > 0) return 'failed';
      await noteTaken?.(group);
      return 'accepted';
    } catch {
      return 'failed';
    }
  }

  async function sendChunk(chunk: readonly Item[]): Promise<void> {
    const groups = [chunk];
    const doubtful: Item[] = [];
    let hasTaken = false;
    for (const group of groups) {
      const isVain = group !== chunk && vainAttempts >= mostVainAttempts;
      const outcome = isVain ? 'failed' : await attempt(group);
      if (group === chunk) report(outcome, chunk);
      if (outcome === 'accepted') {
        hasTaken = true;
        vainAttempts = 0;
        result.succeeded += group.length;
        continue;
      }
      if (outcome === 'doubtful') vainAttempts++;
      if (outcome !== 'failed' && group.length > 1) {
        groups.push(...halvesOf(group));
        continue;
      }
      result.failed += group.length;
      if (outcome === 'certain') result.poisonItems.push(...group);
      if (outcome === 'doubtful') doubtful.push(...group);
    }
    if (hasTaken) result.poisonItems.push(...doubtful);
  }

  for (const chunk of batchesOf(items, chunkSize)) {
    try {
      const waiting = prepare ? await prepare(chunk) : chunk;
      result.succeeded += chunk.length - waiting.length;
      if (waiting.length > 0) await sendChunk(waiting);
    } catch {
      report('failed', chunk);
      result.failed += chunk.length;
    }
  }
  return result;
}
