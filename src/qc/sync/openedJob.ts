let opened: string | undefined;

/** The job whose page waits for it: it comes down before all others. */
export const openedJob = (): string | undefined => opened;

/** To be called by a page that waits for a job. Gives the function that ends it. */
export function waitForOpenedJob(jobUUID: string): () => void {
  opened = jobUUID;
  return () => {
    if (opened === jobUUID) opened = undefined;
  };
}
