import { storeActions } from '@/app/state/storeActions';
import { remoteLog } from '@/app/tracking/remoteLog';
import { runStages, type Stage } from '../runStages';
import type { SyncPass } from '../SyncPass';
import { downsyncScansFirstBatch, downsyncScansRemaining } from './downsyncScans';

interface Download extends Stage {
  /** Answers whether it has brought anything. */
  run(pass: SyncPass): Promise<boolean>;
}

/** A new phone shows its latest scans before all else. */
const downloads: Download[] = [
  {
    name: 'scans-first-batch',
    run: downsyncScansFirstBatch,
    failure: 'Downsync scans first batch failed',
  },
  { name: 'scans-remaining', run: downsyncScansRemaining, failure: 'Downsync scans remaining failed' },
];

/** Brings what changed in the cloud. Gives the names of the stages that failed. */
export function downsync(pass: SyncPass): Promise<string[]> {
  const startedAt = new Date();
  const stages = downloads.map(({ run, ...stage }) => ({
    ...stage,
    run: async () => {
      if (await run(pass)) storeActions.setAppDataSynced(startedAt);
    },
  }));
  return runStages(pass, stages, (stage, error) =>
    remoteLog('error', 'Downsync stage failed', { stage, error }),
  );
}
