import { type JsonRecord, toNumber, toRecord, toText } from '@/platform/json';
import { QCBaseModel } from './QCBaseModel';
import { shortFormatDate } from './shortFormatDate';

export enum QCJobRunStatus {
  InProgress = 0,
  Complete = 1,
}

/** One pass over the parts of a published job. */
export class QCJobRun extends QCBaseModel {
  jobUUID = '';
  notes = '';
  status = QCJobRunStatus.InProgress;
  locallyCompletedAt?: number;
  _statsJSON = '{}';
  /** Counts from 1 within the job. */
  runNumber = 1;
  /** What the job asked for when the run was made; only this phone knows. */
  instrumentFamilyAtRun?: string;
  measurementModeAtRun?: string;

  get shortCompletedAt(): string {
    return shortFormatDate(this.locallyCompletedAt ?? Date.now());
  }

  get shortShortCompletedAt(): string {
    return new Date(this.locallyCompletedAt ?? Date.now()).toLocaleDateString();
  }

  static fromAppDataJSON(json: unknown, isSynced = 1): QCJobRun {
    const source = toRecord(json);
    const run = new QCJobRun().readAppData(source, isSynced).readOwn(source);
    run.locallyCompletedAt = Date.parse(toText(source.locallyCompletedAt) ?? '') || undefined;
    return run;
  }

  static fromDBRow(row: JsonRecord): QCJobRun {
    const run = new QCJobRun().readRow(row).readOwn(row);
    run.locallyCompletedAt = toNumber(row.locallyCompletedAt);
    run._statsJSON = toText(row.statsJSON) ?? '{}';
    run.instrumentFamilyAtRun = toText(row.instrumentFamilyAtRun);
    run.measurementModeAtRun = toText(row.measurementModeAtRun);
    return run;
  }

  private readOwn(source: JsonRecord): this {
    this.jobUUID = toText(source.jobUUID) ?? '';
    this.notes = toText(source.notes) ?? '';
    this.status = toNumber(source.status) ?? QCJobRunStatus.InProgress;
    this.runNumber = toNumber(source.runNumber) ?? 1;
    return this;
  }

  override toAppDataJSON(): JsonRecord {
    const { jobUUID, notes, status, runNumber, locallyCompletedAt } = this;
    return {
      ...super.toAppDataJSON(),
      jobUUID,
      notes,
      status,
      runNumber,
      locallyCompletedAt: locallyCompletedAt ? new Date(locallyCompletedAt).toISOString() : undefined,
    };
  }
}
