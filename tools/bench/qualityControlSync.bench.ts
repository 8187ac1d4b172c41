/*
 * Measures the sync of quality control jobs: passes of a phone that has everything, the traffic
 * after a single change, and the pauses of a slow phone while jobs come down. `openPhone` fills
 * the account and opens the app for both kinds of phone. The first benchmarks share
 * `upToDatePhone`, whose passes must find nothing new until `passAfterOneScan` changes a sample,
 * so those without changes come first.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Request } from '@playwright/test';
import { post, signedIn } from '../../services/testing/client';
import { once } from '../../src/lib/once';
import { fillAccount, threeYears } from './account/fillAccount';
import { openFreeProfile } from './openFreeProfile';
import { openProfile } from './openProfile';
import { slowDown, takeLongestPause, watchPauses } from './pauses';

const nothingElse = { ...threeYears, scans: 0, folders: 0, colors: 0, comparisons: 0, products: 0 };

type User = Awaited<ReturnType<typeof openProfile>>;

/** A new phone of an account with jobs of 20 parts that were measured a hundred times. */
async function openPhone<Phone extends User>(open: () => Promise<Phone>, email: string, jobs: number) {
  const phone = await open();
  // The account is filled before the app opens, so the jobs are there for its first sync. Two jobs
  // give `[100, 100]`, and 100 runs of 20 parts are 2000 samples each. The watcher also has to
  // come before the page loads.
  await fillAccount(phone.dataDir, email, { ...nothingElse, runs: Array(jobs).fill(100) });
  await watchPauses(phone.page);
  await phone.app.openMainPage({ page: 'qc', edition: 'quillet' }, email);
  return phone;
}

/** A phone that has all of a job with 2000 samples. */
const upToDatePhone = once(async () => {
  const email = 'one-job@example.com';
  const { page, services } = await openPhone(openProfile, email, 1);
  const sync = () => page.evaluate(() => qc.SyncManager.Instance.finishPass());
  // The first pass may have been cut short by the first pages.
  do await sync();
  while (await page.evaluate(async () => (await qc.QCData.qcStore.fetchJobsOnTheirWay()).size > 0));
  // One more pass after the last job has arrived, so that a measured pass starts with nothing left
  // over.
  await sync();

  /** What a pass asks the services for. */
  const measureTraffic = async () => {
    const requests: Request[] = [];
    const note = (request: Request) => {
      if (request.method() === 'POST' && request.url().includes('/appdata/')) requests.push(request);
    };
    // Listens during this one pass only, and to finished requests, whose sizes can then be read.
    page.on('requestfinished', note);
    await sync();
    page.off('requestfinished', note);
    const sizes = await Promise.all(requests.map((request) => request.sizes()));
    const bytes = sizes.reduce((sum, size) => sum + size.requestBodySize + size.responseBodySize, 0);
    return { count: requests.length, megabytes: bytes / 1e6 };
  };
  return { email, services, sync, measureTraffic };
});

/** Once a colleague has scanned into one of the samples. */
const passAfterOneScan = once(async () => {
  const { email, services, measureTraffic } = await upToDatePhone();
  const url = `${services.url}/appdata/v1/qc-db`;
  const headers = await signedIn(services.url, email);
  const { json } = await post(`${url}/_sync/job-run-steps/_search`, headers, { limit: 1 });
  // The sample goes back just as it came; posting it stands for the colleague's scan.
  await post(`${url}/job-run-steps`, headers, { docs: json.docs });
  // Traffic and count both come from this pass, since a second one would no longer find the
  // change.
  return measureTraffic();
});

const watchedMs = 60_000;

export const benchmarks = [
  { name: 'sync: a pass without changes', run: async () => (await upToDatePhone()).sync() },
  {
    name: 'sync: requests of a pass without changes (limit: 7)',
    requests: async () => (await (await upToDatePhone()).measureTraffic()).count,
  },
  {
    name: 'sync: traffic after one of 2000 samples has changed (limit: 0.5 MB)',
    megabytes: async () => (await passAfterOneScan()).megabytes,
  },
  {
    name: 'sync: requests after one of 2000 samples has changed (limit: 15)',
    requests: async () => (await passAfterOneScan()).count,
  },
  {
    name: 'sync: longest pause of a cheap phone while jobs with 2000 samples come down (limit: 300 ms)',
    ms: async () => {
      const { letGo } = await openPhone(openFreeProfile, 'two-jobs@example.com', 2);
      const page = await letGo();
      await slowDown(page);
      // This answer is dropped: reading sets the value to 0, so pauses of the start don't count.
      // The wait then runs in this process, because the page that was let go of offers only `send`
      // and `evaluate`.
      await takeLongestPause(page);
      await wait(watchedMs);
      return takeLongestPause(page);
    },
  },
];
