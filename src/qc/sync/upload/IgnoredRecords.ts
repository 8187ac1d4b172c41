import { AlertManager } from '@/app/alerts/AlertManager';
import { forgetAgreed, readAgreed } from '@/datastore/agreed/agreedRows';
import { strings } from '@/i18n/strings';
import { isSameJSON } from '@/lib/json';
import type { QCBaseModel } from '../../records/QCBaseModel';
import { QCJob } from '../../records/QCJob';
import { QCJobRun } from '../../records/QCJobRun';
import { QCJobRunStep } from '../../records/QCJobRunStep';
import { QCJobStep } from '../../records/QCJobStep';
import type { QCStore } from '../../store/QCStore';
import type { QCCollection } from '../../store/qcCollections';
import { usesWholeJobRoutes } from '../routeMissing';

const contentOf = (record: QCBaseModel) => ({ ...record.toAppDataJSON(), locallyUpdatedAt: undefined });

/** What the cloud leaves out of the uploads of a user who was taken off a job, or may only measure it. */
export class IgnoredRecords {
  /** By the names of jobs. */
  private readonly lost = new Map<string, Set<string>>();

  constructor(private readonly qcStore: QCStore) {}

  /** To be called before the records count as synced. The next download brings them as the cloud has them. */
  async add<Item extends QCBaseModel>(
    { table, fromDBRow }: QCCollection<Item>,
    records: readonly Item[],
  ): Promise<void> {
    const { db } = this.qcStore;
    if (!db) return;
    const uuids = records.map(({ uuid }) => uuid);
    const bases = await readAgreed(db, table, uuids);
    for (const record of records) {
      const base = bases.get(record.uuid)?.agreed;
      // What was only marked for upload is no loss.
      const isChanged = !base || !isSameJSON(contentOf(fromDBRow(base)), contentOf(record));
      if (isChanged && !record.isDeleted) await this.note(record);
    }
    await forgetAgreed(db, table, uuids);
    if (await usesWholeJobRoutes()) await this.qcStore.dropChanges(table, uuids);
  }

  /** Says what is lost, if anything is. */
  tell(): void {
    const { not_sent_title, not_sent_body } = strings.quality_control;
    for (const [job, names] of this.lost) {
      AlertManager.showAlertInTurn(not_sent_title, not_sent_body({ job, records: [...names].join(', ') }));
    }
    this.lost.clear();
  }

  private async note(record: QCBaseModel): Promise<void> {
    if (record instanceof QCJob) this.noteAs(record, 'Job Details');
    if (record instanceof QCJobStep)
      this.noteAs(await this.jobOf(record), await this.qcStore.fetchPartName(record.uuid));
    if (record instanceof QCJobRun) await this.noteRun(record, record.uuid);
    if (record instanceof QCJobRunStep) await this.noteRun(record, record.jobRunUUID);
  }

  private async noteRun(record: { jobUUID: string }, jobRunUUID: string): Promise<void> {
    const runs = await this.qcStore.fetchJobRuns(record);
    const run = runs.find(({ uuid }) => uuid === jobRunUUID);
    if (run) this.noteAs(await this.jobOf(record), `Run ${run.runNumber}`);
  }

  private jobOf({ jobUUID }: { jobUUID: string }): Promise<QCJob | undefined> {
    return this.qcStore.fetchJob(jobUUID);
  }

  private noteAs(job: QCJob | undefined, name: string): void {
    const jobName = job?.name ?? '';
    this.lost.set(jobName, new Set([...(this.lost.get(jobName) ?? []), name]));
  }
}
