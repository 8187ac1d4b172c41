import { isCmykProfilePrepared } from '@/color/cmyk/cmykProfile';
import { isRecord } from '@/lib/json';
import { jsonMemo } from '../records/jsonMemo';
import type { QCResultType } from '../records/QCResultType';
import { materializeStepSettings } from '../settings/materializeStepSettings';
import type { QCJobStepSettings, ToleranceEntry } from '../settings/QCJobStepSettings';
import type { DeltaSummary } from './deltaSummary';
import { hasRecoverableCmykIncomplete, type ToleranceEntryResult } from './evaluateTolerances';

/** What the samples of a part in a run have come to. */
export interface RunStepStats extends DeltaSummary {
  /** In the order of the part's limits. */
  entries: ToleranceEntryResult[];
  toleranceResultType: QCResultType;
}

/** Says whether stored statistics still hold. */
interface Fingerprints {
  settingsFingerprint: string;
  scansFingerprint: string;
}

/** Raise it when samples are judged in another way: stored results of other versions are worked out anew. */
const currentVersion = 8;

export const storedStats = (stats: RunStepStats, fingerprints: Fingerprints): string =>
  JSON.stringify({ ...stats, version: currentVersion, ...fingerprints });

const isStats = (stored: unknown): stored is RunStepStats & Fingerprints =>
  isRecord(stored) && stored.version === currentVersion && Array.isArray(stored.entries);

/**
 * Stored statistics belong to the scans beside them: whoever writes other scans empties them. Nothing when there are
 * none, or when a CMYK profile that was missing then is ready now.
 */
export function readStats(
  stored: unknown,
  { tolerances }: QCJobStepSettings,
): (RunStepStats & Fingerprints) | undefined {
  if (!isStats(stored)) return undefined;
  return hasRecoverableCmykIncomplete(stored.entries, tolerances, isCmykProfilePrepared) ? undefined : stored;
}

/** All members but the id, whatever the kind brings. */
const membersOf = ({ id: _, ...members }: ToleranceEntry): unknown[] => Object.entries(members).sort();

interface MeasuredIn {
  profileId?: string;
  intent?: string;
  space?: string;
}

/** These kinds are written as results have them that are stored already: otherwise all would be worked out anew. */
function tupleOf(entry: ToleranceEntry): unknown[] {
  const { kind, stat, warn, fail, illuminant = null, observer = null } = entry;
  const tuple = (measure: string | null, { profileId, intent, space }: MeasuredIn = {}) => [
    ...[kind, measure, stat, warn, fail, illuminant, observer],
    ...[profileId ?? null, intent ?? null, space ?? null],
  ];
  switch (entry.kind) {
    case 'deltaE':
      return tuple(entry.metric);
    case 'component':
      return tuple(entry.channel, { space: entry.space ?? 'lab' });
    case 'cmyk':
      return tuple(entry.channel, entry);
    case 'gloss':
      return tuple(null);
    default:
      return membersOf(entry);
  }
}

/** All that results depend on besides the scans. */
export function statsSettingsFingerprint(
  settings: QCJobStepSettings,
  glossTargetGU: number | null | undefined,
): string {
  const { illuminant, observer, measurementMode, tolerances } = materializeStepSettings(settings);
  return JSON.stringify([
    illuminant ?? null,
    observer ?? null,
    measurementMode ?? null,
    tolerances.map(tupleOf),
    glossTargetGU ?? null,
  ]);
}

/** The djb2 hash of the samples' text. */
export const sampleScansFingerprint = jsonMemo(
  ({ _colorSampleJSON }: { _colorSampleJSON: string }) => _colorSampleJSON,
  ({ _colorSampleJSON: text }) => {
    let hash = 5381;
    for (let index = 0; index < text.length; index++) hash = (hash * 33 + text.charCodeAt(index)) >>> 0;
    return hash.toString(36);
  },
);
