import { waitAtMost } from '@/lib/waitAtMost';
import { fetch } from '@/platform/fetch';
import { requestFailed } from '@/platform/fetch/requestError';
import { files } from '@/platform/files';
import { answerInTime } from '../answerInTime';
import type { FilterIndex } from '../engine/filterIndex';
import { parseFilterIndex } from './parseFilterIndex';

/** Whoever waits for the filters still wants those of the next address. */
const patienceMs = 10_000;

const keptPath = (packageId: string) => `${files.caches}/library-filters-${packageId}.json`;

async function load(packageId: string, urls: readonly string[]): Promise<FilterIndex> {
  let failure: unknown;
  for (const url of urls) {
    try {
      const answer = await waitAtMost(patienceMs, fetch(url));
      if (!answer) throw requestFailed();
      if (!answer.ok) throw new Error(`Filters failed with status ${answer.status}`);
      const index = parseFilterIndex(await answer.json());
      await files.writeText(keptPath(packageId), JSON.stringify(index)).catch(() => {});
      return index;
    } catch (error) {
      // The next address may answer.
      failure = error;
    }
  }
  const kept = await files.readText(keptPath(packageId)).catch((missing) => {
    throw failure ?? missing;
  });
  return parseFilterIndex(JSON.parse(kept));
}

const loaded = new Map<string, Promise<FilterIndex>>();

/** The filters of a package that is not on the phone, asked for once per run. Without a network the kept ones. */
export function loadRemoteFilterIndex(packageId: string, urls: readonly string[]): Promise<FilterIndex> {
  const loading = loaded.get(packageId) ?? answerInTime(load(packageId, urls));
  loaded.set(packageId, loading);
  loading.catch(() => loaded.delete(packageId));
  return loading;
}
