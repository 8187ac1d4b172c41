import { remoteLog } from '@/app/tracking/remoteLog';
import { AWSPubSub } from '../realtime/AWSPubSub';
import { runStages, type Stage } from '../runStages';
import type { SyncPass } from '../SyncPass';
import { upsyncScans } from './upsyncScans';

/** Two devices that told each other of every pass would wake each other without end. */
async function notifyDevices(pass: SyncPass): Promise<void> {
  if (!pass.isAnswer || pass.hasUploaded) await AWSPubSub.appDataActions.sync();
}

const stages: Stage[] = [
  { name: 'scans', run: upsyncScans, failure: 'Upsync scans failed' },
  { name: 'pubsub', run: notifyDevices },
];

/** Sends what changed on this phone. Gives the names of the stages that failed. */
export const upsync = (pass: SyncPass): Promise<string[]> =>
  runStages(pass, stages, (stage, error) => remoteLog('warn', 'Upsync stage failed', { stage, error }));
