/*
 * Keeps what was measured for one part in one run as JSON text, and works out scans, counts and an
 * average from that text on demand. The memo functions at the top use the sample text as their
 * key, so replacing the text is all it takes to make them compute afresh. New samples enter
 * through the `colorSampleScans` setter, which stores scans, average and the ids of removed scans
 * together; merging two phones' samples relies on those ids. A record starts from a part, a
 * database row or cloud JSON.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';
import type { QCJobStepSettings } from '../settings/QCJobStepSettings';
import { readRunStepSettings } from '../settings/readStepSettings';
import { jsonMemo } from './jsonMemo';
import { undoneWith } from './mergeSamples';
import { parseStored, stringifyRemoteJSON } from './parseStored';
import { averageWrapper, QCJobStandard, readScans, scansToJSON } from './QCJobStandard';
import type { QCJobStep } from './QCJobStep';

const textOf = ({ _colorSampleJSON }: QCJobRunStep) => _colorSampleJSON;
const samplesOf = jsonMemo(textOf, (runStep: QCJobRunStep) =>
  toRecord(parseStored(runStep._colorSampleJSON)),
);
/**
 * Builds on `colorSamples`, so the text is parsed once for both memos.
 */
const scansOf = jsonMemo(textOf, (runStep: QCJobRunStep) => readScans(runStep.colorSamples));
/**
 * With no filled slot there is no average, and the scans aren't even asked for.
 */
const averageOf = jsonMemo(textOf, (runStep: QCJobRunStep) =>
  runStep.filledSlots > 0 ? averageWrapper(runStep.colorSamples, runStep.colorSampleScans) : undefined,
);

/** The samples of one part in one run, with the standard and the settings that held when the run was made. */
export class QCJobRunStep extends QCJobStandard {
  jobRunUUID = '';
  jobStepUUID = '';
  jobUUID = '';
  notes = '';
  _colorSampleJSON = '{}';
  _settingsJSON = '{}';
  /** The latest result; `src/qc/judging` reads and writes it. */
  _statsJSON = '{}';
  cachedDeltasJSON: string | null = null;
  locallyCompletedAt?: number;

  /**
   * Copies the part's JSON texts, not its parsed objects. Strings can't change in place, so a
   * later edit of the part gives the part a new text and leaves the run with the old one.
   */
  static create(jobUUID: string, jobRunUUID: string, part: QCJobStep): QCJobRunStep {
    const { uuid: jobStepUUID, sortOrder, _settingsJSON, colorStandardType, _colorStandardJSON } = part;
    const frozen = { sortOrder, _settingsJSON, colorStandardType, _colorStandardJSON };
    return Object.assign(new QCJobRunStep(), { jobUUID, jobRunUUID, jobStepUUID, ...frozen });
  }

  get colorSamples(): JsonRecord {
    return samplesOf(this);
  }

  /** One for each slot; an empty slot holds null. */
  get colorSampleScans(): (ColorReading | null)[] {
    return scansOf(this);
  }
  /**
   * Null changes nothing; to empty the slots, pass nulls in a list. Going from [A, B] to [A, null]
   * adds B's id to `undone`, so that a merge won't bring B back from another phone. The old scans
   * must be read before the text is replaced, or nothing would seem to be gone.
   */
  set colorSampleScans(scans: readonly (ColorReading | null)[] | null) {
    if (!scans) return;
    const undone = undoneWith({ ...this.colorSamples, scans: this.colorSampleScans }, scans);
    this._colorSampleJSON = JSON.stringify({ ...scansToJSON(scans), undone });
  }

  /** A copy with other samples, which lack their average. */
  withSamples(
    this: QCJobRunStep,
    samples: { scans: readonly unknown[]; undone: readonly unknown[] },
  ): QCJobRunStep {
    // The given samples are stored first so that the getter can read them as scans. Setting those
    // same scans again adds the average; as none of them is gone, `undone` gains no ids.
    const changed = this.with({ _colorSampleJSON: JSON.stringify(samples) });
    return changed.with({ colorSampleScans: changed.colorSampleScans });
  }

  /** The average of the samples. */
  get sampleWrapper(): ColorWrapper | undefined {
    return averageOf(this);
  }

  /** Empty slots count too. */
  get sampleScanCount(): number {
    return toList(this.colorSamples.scans).length;
  }

  /**
   * Counts the stored entries without building readings: [scan, null, null] gives 1, while
   * `sampleScanCount` gives 3.
   */
  get filledSlots(): number {
    return toList(this.colorSamples.scans).filter(Boolean).length;
  }

  /**
   * Measured against the settings copied into this run, so editing the part later doesn't make a
   * complete run incomplete.
   */
  get hasAllScans(): boolean {
    return this.filledSlots === this.settings.numberOfSampleScans;
  }

  isExportable(): boolean {
    return true;
  }

  get settings(): QCJobStepSettings {
    return readRunStepSettings(this._settingsJSON);
  }

  /**
   * The cloud sends structured values, which become column text here. Results and cached deltas
   * keep their defaults, as they aren't read from the cloud.
   */
  static fromAppDataJSON(json: unknown, isSynced = 1): QCJobRunStep {
    const source = toRecord(json);
    const runStep = new QCJobRunStep().readAppData(source, isSynced).readOwn(source);
    runStep._settingsJSON = stringifyRemoteJSON(source.settings);
    runStep._colorSampleJSON = stringifyRemoteJSON(source.colorSample);
    return runStep;
  }

  static fromDBRow(row: JsonRecord): QCJobRunStep {
    const runStep = new QCJobRunStep().readRow(row).readOwn(row);
    runStep._settingsJSON = toText(row.settingsJSON) ?? '{}';
    runStep._colorSampleJSON = toText(row.colorSampleJSON) ?? '{}';
    runStep._statsJSON = toText(row.statsJSON) ?? '{}';
    runStep.cachedDeltasJSON = toText(row.cachedDeltasJSON) ?? null;
    runStep.locallyCompletedAt = toNumber(row.locallyCompletedAt);
    return runStep;
  }

  /**
   * Only fields that go by the same key in a row and in cloud JSON belong here. The JSON columns
   * differ, such as `settingsJSON` and `settings`, so each caller reads its own.
   */
  private readOwn(source: JsonRecord): this {
    this.jobRunUUID = toText(source.jobRunUUID) ?? '';
    this.jobStepUUID = toText(source.jobStepUUID) ?? '';
    this.jobUUID = toText(source.jobUUID) ?? '';
    this.notes = toText(source.notes) ?? '';
    return this;
  }

  override toAppDataJSON(): JsonRecord {
    const { jobRunUUID, jobStepUUID, jobUUID, notes, settings, colorSamples, locallyCompletedAt } = this;
    return {
      ...super.toAppDataJSON(),
      jobRunUUID,
      jobStepUUID,
      jobUUID,
      notes,
      settings,
      colorSample: colorSamples,
      locallyCompletedAt: locallyCompletedAt ? new Date(locallyCompletedAt).toISOString() : undefined,
    };
  }
}
