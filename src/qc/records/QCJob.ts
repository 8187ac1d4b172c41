/*
 * Defines the job record, with its status, its settings and the instrument it is measured with.
 * `fromAppDataJSON` and `fromDBRow` both let the base class read the shared fields, then `readOwn`
 * the job's, and last treat settings and `familyInferred`, whose form differs between the two
 * sources. Settings are held as JSON text in `_settingsJSON`, which the getter checks and
 * completes on reading. `clone` starts a draft from an existing job.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { type ColorFormat, isColorFormat } from '@/color/readout/colorFormats';
import type { InstrumentFamily } from '@/color-science/instrumentCatalog';
import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import { parseStored, stringifyRemoteJSON } from './parseStored';
import { QCBaseModel } from './QCBaseModel';

export enum QCJobStatus {
  Draft = 0,
  Published = 1,
}

/** How the colours of a job are written. */
export interface QCJobSettings {
  colorFormat: ColorFormat;
  cmykProfile: string | null;
  cmykIntent: string | null;
  illuminant: string | null;
  observer: string | null;
}

function readJobSettings(text: string): QCJobSettings {
  const stored = toRecord(parseStored(text));
  const colorFormat = toText(stored.colorFormat);
  // Without a known colour format the other stored values are dropped as well: a text that holds
  // nothing but an illuminant reads as plain Lab with an illuminant of null. The initial '{}'
  // takes this way too.
  if (!isColorFormat(colorFormat))
    return { colorFormat: 'lab', cmykProfile: null, cmykIntent: null, illuminant: null, observer: null };
  return {
    colorFormat,
    cmykProfile: toText(stored.cmykProfile) ?? null,
    cmykIntent: toText(stored.cmykIntent) ?? null,
    illuminant: toText(stored.illuminant) ?? null,
    observer: toText(stored.observer) ?? null,
  };
}

/** Parts that are measured again and again. It is edited as a draft, and measured once it is published. */
export class QCJob extends QCBaseModel {
  name = '';
  notes = '';
  status = QCJobStatus.Draft;
  _settingsJSON = '{}';
  /** The job of which this one is a copy. */
  parentUUID?: string;
  instrumentFamily?: InstrumentFamily;
  measurementMode?: string;
  /** Whether scans told the family, rather than the user. */
  familyInferred?: boolean;

  get isDraft(): boolean {
    return this.status === QCJobStatus.Draft;
  }

  get isPublished(): boolean {
    return this.status === QCJobStatus.Published;
  }

  get settings(): QCJobSettings {
    // Builds a new object on each call, so setting a field of it changes nothing in the job.
    // Assign a whole settings object instead.
    return readJobSettings(this._settingsJSON);
  }
  set settings(settings: QCJobSettings) {
    this._settingsJSON = JSON.stringify(settings);
  }

  /** A draft of the user's own, without the parts. */
  static clone({
    uuid,
    name,
    notes,
    _settingsJSON,
    measurementMode,
    isDeleted,
    platform_id,
    version,
    sortOrder,
  }: QCJob): QCJob {
    // What isn't listed keeps the value of a new job: an id of its own, the status of a draft, and
    // not synced.
    const copy = Object.assign(new QCJob(), {
      name,
      notes,
      _settingsJSON,
      measurementMode,
      isDeleted,
      platform_id,
      version,
      sortOrder,
      owner: CurrentUser.email ?? '',
      parentUUID: uuid,
    });
    // Both times are still 0 here, so this sets them to the same moment.
    copy.touch();
    return copy;
  }

  static sortedByDate(jobs: readonly QCJob[], ascending = true): QCJob[] {
    const direction = ascending ? 1 : -1;
    // Copies first, since `sort` reorders an array in place. Jobs created at the same time keep
    // their order in either direction.
    return [...jobs].sort((a, b) => direction * (a.locallyCreatedAt - b.locallyCreatedAt));
  }

  static fromAppDataJSON(json: unknown, isSynced = 1): QCJob {
    const source = toRecord(json);
    const job = new QCJob().readAppData(source, isSynced).readOwn(source);
    // Without settings in the JSON the '{}' of the new job remains, which reads as the defaults.
    if (source.settings) job._settingsJSON = stringifyRemoteJSON(source.settings);
    // Undefined means that it isn't known, which differs from false, so other types aren't
    // coerced.
    job.familyInferred = typeof source.familyInferred === 'boolean' ? source.familyInferred : undefined;
    return job;
  }

  static fromDBRow(row: JsonRecord): QCJob {
    const job = new QCJob().readRow(row).readOwn(row);
    job._settingsJSON = toText(row.settingsJSON) ?? '{}';
    // Rows hold a number: 1 reads as true, 0 as false, and a missing value stays undefined.
    job.familyInferred = toNumber(row.familyInferred) === undefined ? undefined : row.familyInferred === 1;
    return job;
  }

  private readOwn(source: JsonRecord): this {
    this.name = toText(source.name) ?? '';
    this.notes = toText(source.notes) ?? '';
    // The number isn't checked against the enum. With one that it doesn't list, a job is neither
    // draft nor published.
    this.status = toNumber(source.status) ?? QCJobStatus.Draft;
    this.parentUUID = toText(source.parentUUID);
    this.instrumentFamily = toText(source.instrumentFamily) as InstrumentFamily | undefined;
    this.measurementMode = toText(source.measurementMode);
    return this;
  }

  override toAppDataJSON(): JsonRecord {
    const { name, notes, status, parentUUID, owner, settings } = this;
    const { instrumentFamily, measurementMode, familyInferred } = this;
    // The spread must come first, because `ownerEmail` replaces that of the base class: a job
    // sends its owner as it stands, without falling back to the current user. `settings` goes out
    // as an object with defaults filled in, not as the stored text.
    return {
      ...super.toAppDataJSON(),
      ownerEmail: owner,
      name,
      notes,
      status,
      parentUUID,
      settings,
      instrumentFamily,
      measurementMode,
      familyInferred,
    };
  }
}
