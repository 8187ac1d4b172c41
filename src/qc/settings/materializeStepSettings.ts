/*
 * Turns whatever is stored for a part into typed settings. A list of tolerances that has entries
 * is kept, with its formula names translated. Without entries, limits are built from the older
 * fields for one metric and gloss, and get ids from signatureId. In both ways an unknown formula
 * leaves the part with no limits at all, rather than with some of them.
 */
import { ColorDelta, type DeltaFormula } from '@/color-science/ColorDelta';
import { type JsonRecord, toList, toNumber, toRecord, toText } from '@/lib/json';
import { defaultGlossLimits } from './gloss';
import type { QCJobStepSettings, ToleranceEntry } from './QCJobStepSettings';
import { readLimit } from './readLimit';
import { signatureId } from './signatureId';

/**
 * ColorDelta.translate throws for a name it doesn't know, which becomes undefined here so that
 * callers can decide.
 */
function toFormula(metric: unknown): DeltaFormula | undefined {
  try {
    return ColorDelta.translate(String(metric));
  } catch {
    return undefined;
  }
}

/** Formulas may be stored under other names. One that nobody knows spoils the whole list. */
function readTolerances(entries: readonly ToleranceEntry[]): ToleranceEntry[] {
  const read: ToleranceEntry[] = [];
  for (const entry of entries) {
    const metric = entry.kind === 'deltaE' ? toFormula(entry.metric) : undefined;
    // Entries already read are dropped too, also those of other kinds, so a part is never judged
    // by half of its limits.
    if (entry.kind === 'deltaE' && !metric) return [];
    read.push(entry.kind === 'deltaE' && metric ? { ...entry, metric } : entry);
  }
  return read;
}

/** Older settings hold their limits as numbers, or as texts with the comma that was typed. */
const toLimit = (value: unknown): number => readLimit(String(value)) || 0;

/** Older settings had one metric for all samples, and gloss beside it. */
function toTolerances(settings: JsonRecord): ToleranceEntry[] {
  const { metric, warnLevel, failLevel, sampleMaxWarnLevel, sampleMaxFailLevel } = settings;
  const gloss = toRecord(settings.gloss);
  const formula = toFormula(metric);
  // A missing metric is no error, as gloss may have been judged alone. An unknown one ends here,
  // before gloss is added.
  if (metric !== undefined && metric !== null && !formula) return [];

  const entries: ToleranceEntry[] = [];
  if (formula) {
    const deltaE = { kind: 'deltaE', metric: formula } as const;
    entries.push(
      { ...deltaE, stat: 'centroid', warn: toLimit(warnLevel), fail: toLimit(failLevel) },
      { ...deltaE, stat: 'max', warn: toLimit(sampleMaxWarnLevel), fail: toLimit(sampleMaxFailLevel) },
    );
  }
  if (gloss.enabled === true) {
    const { centroid, max } = defaultGlossLimits;
    // A limit of its own goes first, then the one shared by both statistics, then the default.
    // With only warnDelta 4 stored, the limits are 4/10 for centroid and 4/15 for max.
    entries.push(
      {
        kind: 'gloss',
        stat: 'centroid',
        warn: toLimit(gloss.warnMeanDelta ?? gloss.warnDelta ?? centroid.warn),
        fail: toLimit(gloss.failMeanDelta ?? gloss.failDelta ?? centroid.fail),
      },
      {
        kind: 'gloss',
        stat: 'max',
        warn: toLimit(gloss.warnMaxDelta ?? gloss.warnDelta ?? max.warn),
        fail: toLimit(gloss.failMaxDelta ?? gloss.failDelta ?? max.fail),
      },
    );
  }
  // A missing count is taken as one scan here, so just the centroid limits stay.
  const hasManyScans = (toNumber(settings.numberOfSampleScans) ?? 1) > 1;
  return entries
    .filter(({ stat }) => stat === 'centroid' || hasManyScans)
    .map((entry) => ({ id: signatureId(entry), ...entry }));
}

/** Reads stored settings of a part, in their present or their older form. */
export function materializeStepSettings(stored: unknown): QCJobStepSettings {
  const settings = toRecord(stored);
  // An empty list counts as none, so the older fields are then looked at.
  const tolerances = toList(settings.tolerances) as ToleranceEntry[];
  const { perToleranceConditions } = settings;
  return {
    numberOfSampleScans: toNumber(settings.numberOfSampleScans) ?? 3,
    illuminant: toText(settings.illuminant),
    observer: toText(settings.observer),
    measurementMode: toText(settings.measurementMode),
    perToleranceConditions: typeof perToleranceConditions === 'boolean' ? perToleranceConditions : undefined,
    tolerances: tolerances.length === 0 ? toTolerances(settings) : readTolerances(tolerances),
  };
}
