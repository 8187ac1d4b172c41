import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { QCBaseModel } from './QCBaseModel';
import { shortFormatDate } from './shortFormatDate';

export enum QCJobRunStatus {
  InProgress = 0,
  Complete = 1,
}

/** The samples of a part in the run. */
interface Sample {
  isDeleted: number;
  filledSlots: number;
  settings: { numberOfSampleScans: number };
}

/** Samples of a new run may come down one after the other. What an older one lacks was never made. */
const longestArrivalMs = 300_000;

/** Scans that a discard has overwritten in the cloud come from the phone that took them, once somebody has it in hand. */
const longestReturnMs = 24 * 3_600_000;

/** One pass over the parts of a published job. */
export class QCJobRun extends QCBaseModel {
  jobUUID = '';
  notes = '';
  /** As it was set. Ask `isFinished` and `isOpen` how the run stands. */
  status = QCJobRunStatus.InProgress;
  locallyCompletedAt?: number;
  _statsJSON = '{}';
  /** Counts from 1 within the job. */
  runNumber = 1;
  /** What the job asked for when the run was made; only this phone knows. */
  instrumentFamilyAtRun?: string;
  measurementModeAtRun?: string;
  private lacksScan = false;
  /** Its samples are still on their way to this phone. */
  isArriving = false;

  /** To be told what the phone has of each part: nothing, or its samples. */
  withSamples(ofParts: readonly (Sample | undefined)[]): this {
    const run = this.with({});
    const incomplete = ofParts.filter(
      (sample) => sample && sample.filledSlots < sample.settings.numberOfSampleScans,
    );
    run.lacksScan = incomplete.length > 0;
    // Somebody has finished it while somebody else discarded it.
    const isOverwritten = run.wasFinished && incomplete.some((sample) => sample?.isDeleted === 1);
    // It may have been made or finished long before its phone had a network.
    const msSince = (inCloud: string | undefined, local: number) =>
      cloudNow() - (inCloud ? Date.parse(inCloud) : local);
    run.isArriving =
      (ofParts.includes(undefined) && msSince(run.createdAt, run.locallyCreatedAt) < longestArrivalMs) ||
      (isOverwritten && msSince(run.updatedAt, run.locallyUpdatedAt) < longestReturnMs);
    return run;
  }

  /** Somebody has finished it, which doesn't always last. */
  get wasFinished(): boolean {
    return this.status === QCJobRunStatus.Complete || Boolean(this.locallyCompletedAt);
  }

  /** Somebody else may have undone a scan in the same moment. Until it is there again, the run is open. */
  get isFinished(): boolean {
    return this.wasFinished && !this.lacksScan;
  }

  get isOpen(): boolean {
    return !this.isFinished && !this.isArriving;
  }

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
