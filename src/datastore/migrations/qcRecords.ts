/*
 * Changes the rows of quality control during migrations: it numbers runs, sets the owner and
 * renews older step settings. Each change also sets isSynced to 0, so that the row counts as not
 * yet uploaded. The signed-in user and the environment must be in place before migrate runs.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { isRecord, toText } from '@/lib/json';
import { datastoreEnvironment } from '../environment';
import type { Migration } from './Migration';

export const qcRecordTables = ['qcjobs', 'qc_job_steps', 'qc_job_runs', 'qc_job_run_steps'];

/** The runs of a job get the numbers 1, 2, 3 … in the order of their creation. */
export const numbersRuns: Migration = (transaction) =>
  transaction.run(`
    UPDATE qc_job_runs SET runNumber = numbered.runNumber, isSynced = 0
    FROM (
      SELECT uuid, row_number() OVER (PARTITION BY jobUUID ORDER BY locallyCreatedAt) AS runNumber
      FROM qc_job_runs
      WHERE isDeleted = 0 AND jobUUID IN (SELECT uuid FROM qcjobs WHERE isDeleted = 0)
    ) AS numbered
    WHERE numbered.uuid = qc_job_runs.uuid`);

export const setsOwner: Migration = async (transaction) => {
  const { email } = CurrentUser;
  // The error undoes this version and ends the run of migrations, so the file waits at the version
  // before until a start with somebody signed in.
  if (!email) throw new Error('Nobody is signed in who could own the jobs');
  for (const table of qcRecordTables) {
    await transaction.run(`UPDATE ${table} SET isSynced = 0, owner = ?`, [email]);
  }
};

/**
 * One of these at the top level is enough: {"gloss": …} is older, {"tolerances": []} is not.
 */
const olderKeys = ['metric', 'warnLevel', 'failLevel', 'sampleMaxWarnLevel', 'sampleMaxFailLevel', 'gloss'];

/** The present form of settings in an older one; nothing for others, and for what can't be read. */
function renewSettings(settingsJSON: string): string | undefined {
  // The conversion is inside the try as well, so settings that it throws on stay as they are, and
  // the other steps still get theirs.
  try {
    const settings: unknown = JSON.parse(settingsJSON);
    const isOlder = isRecord(settings) && olderKeys.some((key) => key in settings);
    return isOlder ? JSON.stringify(datastoreEnvironment().renewStepSettings(settings)) : undefined;
  } catch {
    return undefined;
  }
}

export const renewsStepSettings: Migration = async (transaction) => {
  const { rows } = await transaction.run('SELECT uuid, settingsJSON FROM qc_job_steps');
  for (const { uuid, settingsJSON } of rows) {
    const renewed = renewSettings(toText(settingsJSON) ?? '');
    // Skipped rows keep their isSynced too.
    if (!renewed) continue;
    const change = 'UPDATE qc_job_steps SET settingsJSON = ?, isSynced = 0 WHERE uuid = ?';
    await transaction.run(change, [renewed, uuid]);
  }
};
