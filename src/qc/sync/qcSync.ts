/*
 * Lists the stages that quality control adds to a pass of the sync: uploads, the list of jobs, and
 * downloads. Each of these stages first asks whether syncing is enabled. Jobs are sent and fetched
 * within the pass, while team access, shares and print profiles are only started by it and run on
 * beside it.
 */
import { remoteLog } from '@/app/tracking/remoteLog';
import type { SyncedService } from '@/datastore/environment';
import { messageOf } from '@/datastore/sync/messageOf';
import type { Stage } from '@/datastore/sync/runStages';
import type { SyncPass } from '@/datastore/sync/SyncPass';
import { healCopiedJobStepsOnce } from '../repairs/healCopiedJobSteps';
import { drainShareReconcileQueue, hasDueShareReconciliations } from '../sharing/shareQueue';
import { drainJobTeamAccessQueue, hasDueJobTeamAccess } from '../sharing/teamAccess';
import { QCData } from '../store/QCData';
import { downloadMissingCmykToleranceProfiles } from './download/cmykToleranceProfiles';
import { downsyncJobList, downsyncJobs } from './download/downsyncJobs';
import { qcSyncEnabled } from './qcSyncEnabled';
import { returnLostJobs } from './returnLostJobs';
import { uploadJobs } from './upload/uploadJobs';

/** A new member of a big job needs thousands of shares, for which no pass waits. */
const besidePass =
  (work: (pass: SyncPass) => Promise<void>, failure: string) =>
  async (pass: SyncPass): Promise<void> => {
    // Not awaited, so the stage is done at once. The pass never hears of a failure, which is why
    // it is caught and logged here: else it would be an unhandled rejection.
    work(pass).catch((error) => remoteLog('warn', failure, { error: messageOf(error) }));
  };

const whereEnabled = (stages: readonly Stage[]): Stage[] =>
  stages.map((stage) => ({
    ...stage,
    // Asked at each run and not when the list is built, since the account or the edition can
    // change while the app is open.
    run: async (pass) => {
      if (qcSyncEnabled()) await stage.run(pass);
    },
  }));

/** Keeps quality control in step with the cloud, as a part of each pass of the sync. */
export const qcSync: SyncedService = {
  uploads: whereEnabled([
    { name: 'qc-heal-copied-steps', run: (pass) => pass.wait(healCopiedJobStepsOnce()) },
    { name: 'jobs', run: uploadJobs, failure: 'Upsync QC jobs failed' },
    { name: 'qc-team-access', run: besidePass(() => drainJobTeamAccessQueue(), 'Team access failed') },
    { name: 'qc-shares', run: besidePass(drainShareReconcileQueue, 'Share reconciliation failed') },
  ]),
  lists: whereEnabled([{ name: 'qc-jobs', run: downsyncJobList }]),
  downloads: whereEnabled([
    { name: 'qc', run: downsyncJobs },
    {
      name: 'qc-profiles',
      run: besidePass(downloadMissingCmykToleranceProfiles, 'Download of print profiles failed'),
    },
  ]),
  returnLost: returnLostJobs,
  // The cheap question comes first: where syncing is off, no store or queue is read. After that
  // the first yes settles it.
  hasWork: async () =>
    qcSyncEnabled() &&
    ((await QCData.qcStore.hasUnsynced()) ||
      (await hasDueShareReconciliations()) ||
      (await hasDueJobTeamAccess())),
};
