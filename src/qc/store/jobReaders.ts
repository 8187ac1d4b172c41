let count = 0;

/** Whether anybody reads whole jobs, run by run. What has been deleted since has to stay until then. */
export const areJobsRead = (): boolean => count > 0;

/** For work that reads a whole job, which can take a minute. */
export async function whileJobIsRead<Result>(work: () => Promise<Result>): Promise<Result> {
  count++;
  try {
    return await work();
  } finally {
    count--;
  }
}
