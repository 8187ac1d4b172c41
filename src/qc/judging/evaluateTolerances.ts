/*
 * Judges colour and gloss measurements against a list of tolerance entries. `toleranceResults`
 * passes the entries one by one to `evaluateToleranceEntry`, which asks the context for Lab values
 * if the entry uses conditions, gets one number from `measure` and has it classified by the
 * entry's limits. A null from `measure` means that something to compare is absent, and becomes
 * "Incomplete" instead of a judgement. How colours are read is left to the context, so the same
 * path serves a whole set of samples and a single scan.
 */
import { compareLab } from '@/color/delta/compareLab';
import { componentDelta } from '@/color/delta/componentDelta';
import { okLabDistance } from '@/color/delta/okLabDelta';
import type { LabCoordinates } from '@/color-science/cieLab';
import { type Cmyk, cmykDistance } from '@/color-science/cmykDistance';
import type { Conditions } from '@/color-science/conditions';
import { QCResultType } from '../records/QCResultType';
import { entryUsesConditions } from '../settings/conditions';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { classify, worstResult } from './classify';
import type { ComparedLabs, ComparedValues, ToleranceEvalContext } from './ToleranceEvalContext';

export interface ToleranceEntryResult {
  id?: string;
  /** In the units of the entry; null when it can't be judged, which is what "Incomplete" says. */
  value: number | null;
  result: QCResultType;
  /** Under which it was judged, where those of the entry didn't serve. */
  conditions?: Conditions;
}

type CmykChannel = Extract<ToleranceEntry, { kind: 'cmyk' }>['channel'];

/** In percent of full ink. */
export function cmykChannelDelta(channel: CmykChannel, sample: Cmyk, standard: Cmyk): number {
  // Channels are upper case while the fields of a `Cmyk` are lower case. With a K of 40 in the
  // sample and 45 in the standard, channel K gives 5, whichever of the two is higher.
  const inks = { C: 'c', M: 'm', Y: 'y', K: 'k' } as const;
  return channel === 'dE'
    ? cmykDistance(sample, standard)
    : Math.abs(sample[inks[channel]] - standard[inks[channel]]);
}

/** The difference of the average, or of the sample that lies farthest off. */
function difference<Value>(
  { stat }: ToleranceEntry,
  { standard, centroid, samples }: ComparedValues<Value>,
  compare: (sample: Value, standard: Value) => number,
): number | null {
  // An empty list has to leave here, since `Math.max()` of nothing is -Infinity. The check holds
  // for the average too: when one sample has no value, the context empties the list, and neither
  // statistic is judged.
  if (standard === null || centroid === null || samples.length === 0) return null;
  return stat === 'centroid'
    ? compare(centroid, standard)
    : Math.max(...samples.map((sample) => compare(sample, standard)));
}

/** `labs` are there for entries that use conditions. */
function measure(entry: ToleranceEntry, context: ToleranceEvalContext, labs?: ComparedLabs): number | null {
  switch (entry.kind) {
    case 'deltaE':
      // Without Lab values the metric of the entry isn't consulted, and the distance is taken in
      // OKLab.
      return labs
        ? difference(entry, labs, (sample, standard) => compareLab(entry.metric, sample, standard))
        : difference(entry, context.okLabs, okLabDistance);
    case 'component':
      return difference<LabCoordinates>(entry, labs ?? context.okLabs, (sample, standard) =>
        Math.abs(componentDelta(entry.channel, sample, standard) ?? Number.NaN),
      );
    case 'cmyk': {
      const { profileId, intent, channel } = entry;
      // `hasRecoverableCmykIncomplete` passes over the same entries, so that they aren't judged
      // again and again for a profile that nobody chose.
      if (!profileId || !intent) return null;
      return difference(entry, context.cmykFor(profileId, intent), (sample, standard) =>
        cmykChannelDelta(channel, sample, standard),
      );
    }
    case 'gloss':
      // The average is that of the absolute differences, so samples of 38 and 42 against 40 give
      // 2, not 0.
      return entry.stat === 'centroid' ? context.meanGlossDelta : context.maxGlossDelta;
  }
}

export function evaluateToleranceEntry(
  entry: ToleranceEntry,
  context: ToleranceEvalContext,
): ToleranceEntryResult {
  const labs = entryUsesConditions(entry) ? context.labsFor(entry) : undefined;
  const value = measure(entry, context, labs);
  // Compared with null, as a difference of 0 is a value to be judged.
  const result = value === null ? QCResultType.Incomplete : classify(value, entry.warn, entry.fail);
  return { id: entry.id, value, result, ...(labs?.standIn && { conditions: labs.standIn }) };
}

export function toleranceResults(tolerances: readonly ToleranceEntry[], context: ToleranceEvalContext) {
  const entries = tolerances.map((entry) => evaluateToleranceEntry(entry, context));
  return { entries, resultType: worstResult(entries.map(({ result }) => result)) };
}

/** Whether an entry that lacked its CMYK profile could be judged now. */
export function hasRecoverableCmykIncomplete(
  results: readonly ToleranceEntryResult[],
  tolerances: readonly ToleranceEntry[],
  isPrepared: (profileId: string) => boolean,
): boolean {
  return tolerances.some((entry) => {
    if (entry.kind !== 'cmyk' || !entry.profileId || !entry.intent) return false;
    // Results are matched by id, not by position. An entry without a result of its id doesn't
    // count as recoverable.
    const known = results.find(({ id }) => id === entry.id);
    return known?.result === QCResultType.Incomplete && isPrepared(entry.profileId);
  });
}
