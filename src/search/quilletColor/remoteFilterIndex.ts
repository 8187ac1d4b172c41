import { isRecord, toList, toRecord, toText } from '@/lib/json';
import { waitAtMost } from '@/lib/waitAtMost';
import { fetch } from '@/platform/fetch';
import { requestFailed } from '@/platform/fetch/requestError';
import { files } from '@/platform/files';
import { answerInTime } from '../answerInTime';
import type { FilterIndex } from '../engine/filterIndex';

/** Whoever waits for the filters still wants those of the next address. */
const patienceMs = 10_000;

const keptPath = (packageId: string) => `${files.caches}/library-filters-${packageId}.json`;

const toPlaces = (json: unknown): number[][] =>
  toList(json).map((places) => toList(places).filter((place) => typeof place === 'number'));

function parseFilterIndex(json: unknown): FilterIndex {
  if (!isRecord(json) || !Array.isArray(json.filters)) throw new Error('This is no list of filters.');
  return {
    has_inspirations: json.has_inspirations === true,
    filters: json.filters.map((filter) => {
      const { k, v, kt, vt } = toRecord(filter);
      return { k: toText(k) ?? '', v: toText(v) ?? '', kt: toText(kt) ?? null, vt: toText(vt) ?? null };
    }),
    products: toPlaces(json.products),
    inspirations: toPlaces(json.inspirations),
  };
}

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
