import { dataStoreEventEmitter } from '@/datastore/events';

/**
 * Hears the id of each job that has come down, and none when a download ends, as older services don't tell of single
 * jobs. Gives the function that ends it.
 */
export function onJobsArrived(listener: (jobUUID?: string) => void): () => void {
  const ends = [
    dataStoreEventEmitter.on('qc_job_downsynced', (jobUUID) => listener(jobUUID)),
    dataStoreEventEmitter.on('qc_downsync_complete', () => listener()),
  ];
  return () => {
    for (const end of ends) end();
  };
}
