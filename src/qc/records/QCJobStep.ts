/*
 * Describes one part of a job: name, notes, settings and, through its base class, the colour
 * standard. Settings live as JSON text that is read through a getter and replaced whole by its
 * setter. The cached hex and the conditions it was worked out for belong together: they are loaded
 * from the row and cleared together when a setter changes the standard.
 */
import { type JsonRecord, toRecord, toText } from '@/lib/json';
import { defaultStepSettings } from '../settings/defaultStepSettings';
import type { QCJobStepSettings } from '../settings/QCJobStepSettings';
import { readStepSettings } from '../settings/readStepSettings';
import { stringifyRemoteJSON } from './parseStored';
import { QCJobStandard } from './QCJobStandard';

/** A part of a job: its colour standard, and how its samples are taken and judged. */
export class QCJobStep extends QCJobStandard {
  name = '';
  notes = '';
  jobUUID = '';
  _settingsJSON = '{}';
  /** The standard's colour as lists show it, and what it was worked out for. */
  cachedStandardHex: string | null = null;
  cachedHexIlluminant: string | null = null;
  cachedHexObserver: string | null = null;
  cachedHexBatch: string | null = null;

  /**
   * Called by the setters of the base class. Without it, lists could go on showing the hex of the
   * former standard.
   */
  protected override standardChanged(): void {
    this.cachedStandardHex = null;
    this.cachedHexIlluminant = null;
    this.cachedHexObserver = null;
    this.cachedHexBatch = null;
  }

  static get DefaultSettings(): QCJobStepSettings {
    return defaultStepSettings();
  }

  get settings(): QCJobStepSettings {
    return readStepSettings(this._settingsJSON);
  }
  /**
   * Changing a property of what the getter returned doesn't save it; assign a complete settings
   * object.
   */
  set settings(settings: QCJobStepSettings) {
    this._settingsJSON = JSON.stringify(settings);
  }

  /**
   * The cached hex and its conditions stay null, as they are read from rows alone.
   */
  static fromAppDataJSON(json: unknown, isSynced = 1): QCJobStep {
    const source = toRecord(json);
    const part = new QCJobStep().readAppData(source, isSynced).readOwn(source);
    part._settingsJSON = stringifyRemoteJSON(source.settings);
    return part;
  }

  /**
   * The standard is written straight to its fields here, so the cached hex from the same row isn't
   * cleared.
   */
  static fromDBRow(row: JsonRecord): QCJobStep {
    const part = new QCJobStep().readRow(row).readOwn(row);
    part._settingsJSON = toText(row.settingsJSON) ?? '{}';
    part.cachedStandardHex = toText(row.cachedStandardHex) ?? null;
    part.cachedHexIlluminant = toText(row.cachedHexIlluminant) ?? null;
    part.cachedHexObserver = toText(row.cachedHexObserver) ?? null;
    part.cachedHexBatch = toText(row.cachedHexBatch) ?? null;
    return part;
  }

  private readOwn(source: JsonRecord): this {
    this.name = toText(source.name) ?? '';
    this.notes = toText(source.notes) ?? '';
    this.jobUUID = toText(source.jobUUID) ?? '';
    return this;
  }

  override toAppDataJSON(): JsonRecord {
    const { name, notes, jobUUID, settings } = this;
    return { ...super.toAppDataJSON(), name, notes, jobUUID, settings };
  }
}

/**
 * Keeps the order of the parts and gives a new list.
 */
export const jobStepsWithStandards = (parts: readonly QCJobStep[]): QCJobStep[] =>
  parts.filter((part) => part.hasColorStandardDefinition);
