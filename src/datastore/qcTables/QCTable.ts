/** The tables of quality-control records. */
export const QCTable = {
  jobs: 'qcjobs',
  jobSteps: 'qc_job_steps',
  jobRuns: 'qc_job_runs',
  jobRunSteps: 'qc_job_run_steps',
} as const;

/** Jobs whose parts and runs don't have the shares of the job yet. */
export const SHARE_RECONCILE_QUEUE_TABLE = 'qc_share_reconcile_queue';
/** What lies below each job and has the shares of its members, as far as this phone knows. */
export const QC_SHARED_RECORDS_TABLE = 'qc_shared_records';
/** Invitations to a job that the service doesn't know yet. */
export const TEAM_ACCESS_QUEUE_TABLE = 'qc_team_access_queue';
/** What the cloud held of each job when it was last downloaded. */
export const QC_JOB_SYNC_STATE_TABLE = 'qc_job_sync_state';
/** Up to which change the parts and the samples of each job have come down. */
export const QC_DOWNLOAD_CURSOR_TABLE = 'qc_download_cursors';
