/*
 * Reads the given jobs and what lies below them from four collections, one after the other, and
 * joins them in memory by job id. Each collection is paged until the service's own count is
 * reached, and documents become records page by page. A malformed or short answer throws, so that
 * no tree is built from part of the data.
 */
import type { JsonRecord } from '@/platform/json';
import { QCJob } from '@/qc/records/QCJob';
import { QCJobRun } from '@/qc/records/QCJobRun';
import { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import { QCJobStep } from '@/qc/records/QCJobStep';
import type { JobTree } from '@/qc/store/treeOperations';
import { appData } from '../appData/appData';
import type { SyncPass } from '../SyncPass';

const mostPages = 400;

interface Collection<Item> {
  name: string;
  pageSize: number;
  fromJSON(document: unknown): Item;
}

/** All or nothing. The documents, each 200 KB, live no longer than their page. */
async function fetchAllPages<Item>(
  pass: SyncPass,
  { name, pageSize, fromJSON }: Collection<Item>,
  query: JsonRecord,
): Promise<Item[]> {
  const items: Item[] = [];
  // Lets the first page be asked for before any count is known.
  let count = Infinity;
  for (let page = 0; page < mostPages && items.length < count; page++) {
    // `skip` goes by what has come, so pages shorter than asked for leave no gap: 600 documents in
    // pages of 250 give skips of 0, 250 and 500. The sort keeps the order the same from page to
    // page.
    const search = { query, skip: items.length, limit: pageSize, sort: ['_id:1'] };
    const answer = await pass.wait(appData.searchQcSyncDocuments(name, search));
    if (!Array.isArray(answer.docs) || typeof answer.count !== 'number') {
      throw new Error(`[SYNC.QC] malformed _sync ${name} response (page ${page})`);
    }
    count = answer.count;
    // Without this, an empty page would be asked for again with the same `skip` until the page
    // limit.
    if (answer.docs.length === 0) break;
    for (const document of answer.docs) items.push(fromJSON(document));
  }
  // Reached with too few items after an empty page or at the page limit. A count of zero passes
  // and gives an empty list.
  if (items.length < count) {
    throw new Error(`[SYNC.QC] incomplete _sync ${name} fetch (${items.length}/${count})`);
  }
  return items;
}

/** All samples of a part carry its standard, which is as large as they are: one text serves them all. */
function readRunSteps(): (document: unknown) => QCJobRunStep {
  const standards = new Map<string, string>();
  return (document) => {
    const runStep = QCJobRunStep.fromAppDataJSON(document);
    const { _colorStandardJSON: text } = runStep;
    // Equal text is the same key, so a later sample takes the first one's string and its own copy
    // can be freed.
    if (!standards.has(text)) standards.set(text, text);
    runStep._colorStandardJSON = standards.get(text) ?? text;
    return runStep;
  };
}

/** Jobs with all that lies below them. What the service doesn't give is missing. */
export async function fetchJobTrees(pass: SyncPass, uuids: readonly string[]): Promise<JobTree[]> {
  const inJobs = { jobUUID: { $in: uuids } };
  const jobs = await fetchAllPages(
    pass,
    { name: 'jobs', pageSize: 250, fromJSON: (document) => QCJob.fromAppDataJSON(document) },
    { uuid: { $in: uuids } },
  );
  const jobSteps = await fetchAllPages(
    pass,
    { name: 'job-steps', pageSize: 100, fromJSON: (document) => QCJobStep.fromAppDataJSON(document) },
    inJobs,
  );
  const jobRuns = await fetchAllPages(
    pass,
    { name: 'job-runs', pageSize: 250, fromJSON: (document) => QCJobRun.fromAppDataJSON(document) },
    inJobs,
  );
  const jobRunSteps = await fetchAllPages(
    pass,
    { name: 'job-run-steps', pageSize: 100, fromJSON: readRunSteps() },
    // Samples without a run are left-overs.
    { ...inJobs, jobRunUUID: { $exists: true } },
  );
  // An id for which no job came gets no tree, and a job with nothing below it gets empty lists.
  return jobs.map((job) => {
    const isBelow = ({ jobUUID }: { jobUUID: string }) => jobUUID === job.uuid;
    return {
      job,
      jobSteps: jobSteps.filter(isBelow),
      jobRuns: jobRuns.filter(isBelow),
      jobRunSteps: jobRunSteps.filter(isBelow),
    };
  });
}
