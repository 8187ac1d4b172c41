/*
 * Fetches jobs and the records below them page by page and joins them into one tree for each job.
 * The jobs are asked for first, then one collection after the other for the same ids. A collection
 * that can't be read to its end fails the whole call, so that no tree is built from half an
 * answer.
 */
import { appData } from '@/datastore/sync/appData/appData';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import type { JsonRecord } from '@/platform/json';
import type { QCBaseModel } from '../records/QCBaseModel';
import { QCJobRunStep } from '../records/QCJobRunStep';
import {
  collectionsBelowJobs,
  type QCCollection,
  qcCollections,
  type RecordBelowJob,
} from '../store/qcCollections';
import type { JobTree } from '../store/treeOperations';

/**
 * Bounds the loop if the count keeps growing. Whoever reaches it with records outstanding gets the
 * error for an incomplete fetch.
 */
const mostPages = 400;

/** All samples of a part carry its standard, which is as large as they are: one text serves them all. */
function shareStandards(): (record: QCBaseModel) => void {
  const standards = new Map<string, string>();
  return (record) => {
    if (!(record instanceof QCJobRunStep)) return;
    const { _colorStandardJSON: text } = record;
    if (!standards.has(text)) standards.set(text, text);
    record._colorStandardJSON = standards.get(text) ?? text;
  };
}

/** All or nothing. The documents, each 200 KB, live no longer than their page. */
async function fetchAllPages<Item extends QCBaseModel>(
  pass: SyncPass,
  { name, pageSize, condition, fromAppDataJSON }: QCCollection<Item>,
  query: JsonRecord,
): Promise<Item[]> {
  const items: Item[] = [];
  // Made once for the whole fetch, so that equal standards are shared across pages too.
  const shareStandard = shareStandards();
  let count = Infinity;
  for (let page = 0; page < mostPages && items.length < count; page++) {
    // With a page size of 2 and a count of 5, the skips are 0, 2 and 4. The fixed order by _id
    // keeps the pages from overlapping, and a key in the collection's condition wins over the same
    // key in the query.
    const search = {
      query: { ...query, ...condition },
      skip: items.length,
      limit: pageSize,
      sort: ['_id:1'],
    };
    const answer = await pass.wait(appData.searchQcSyncDocuments(name, search));
    if (!Array.isArray(answer.docs) || typeof answer.count !== 'number') {
      throw new Error(`[SYNC.QC] malformed _sync ${name} response (page ${page})`);
    }
    count = answer.count;
    // An empty page would leave skip where it is and be asked for again. The check below tells
    // whether something is lacking.
    if (answer.docs.length === 0) break;
    for (const document of answer.docs) {
      const item = fromAppDataJSON(document);
      shareStandard(item);
      items.push(item);
    }
  }
  if (items.length < count) {
    throw new Error(`[SYNC.QC] incomplete _sync ${name} fetch (${items.length}/${count})`);
  }
  return items;
}

/** Jobs with all that lies below them. What the service doesn't give is missing. */
export async function fetchJobTrees(pass: SyncPass, uuids: readonly string[]): Promise<JobTree[]> {
  const jobs = await fetchAllPages(pass, qcCollections.jobs, { uuid: { $in: uuids } });
  const below: [QCCollection<RecordBelowJob>, RecordBelowJob[]][] = [];
  for (const collection of collectionsBelowJobs) {
    below.push([collection, await fetchAllPages(pass, collection, { jobUUID: { $in: uuids } })]);
  }
  // Each collection has an entry, if only an empty list. Records whose job didn't come are
  // dropped.
  return jobs.map((job) => ({
    job,
    below: new Map(
      below.map(([collection, records]) => [
        collection,
        records.filter(({ jobUUID }) => jobUUID === job.uuid),
      ]),
    ),
  }));
}
