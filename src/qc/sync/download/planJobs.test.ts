/*
 * Turns weights into jobs and compares the sizes of the batches they end up in.
 */
import { batchManifestJobs } from './planJobs';

it.each([
  ['at most twenty jobs', Array(25).fill(1), [20, 5]],
  ['at most a hundred parts and samples', [60, 40, 50], [2, 1]],
  ['a heavier job alone', [10, 150, 10], [1, 1, 1]],
  ['nothing for no jobs', [], []],
])('asks at once for %s', (_, weights: number[], sizes: number[]) => {
  // The 500 runs weigh nothing: 60 and 40 make exactly 100 and still go together.
  const jobs = weights.map((weight, index) => ({
    uuid: String(index),
    maxUpdatedAt: '',
    counts: { 'job-steps': 1, 'job-run-steps': weight - 1, 'job-runs': 500 },
  }));
  expect(batchManifestJobs(jobs).map(({ length }) => length)).toEqual(sizes);
});
