/*
 * Turns the limits of a part, together with the results of judging them, into flat rows for the
 * CSV export. Each limit is matched with its result by id, gets a metric name, and is joined with
 * the values and conditions that were compared for its kind. Those values come from the same
 * evaluation context that judging works with, passed in by the caller, so nothing is measured or
 * judged again here. What doesn't apply to a kind of limit stays null in its row.
 */
import type { DeltaFormula } from '@/color-science/ColorDelta';
import type { Cmyk } from '@/color-science/cmykDistance';
import type { Illuminant } from '@/color-science/conditions';
import { toPolar } from '@/color-science/polar';
import type { ToleranceEntryResult } from '../../judging/evaluateTolerances';
import type { ComparedValues, ToleranceEvalContext } from '../../judging/ToleranceEvalContext';
import { QCResultType } from '../../records/QCResultType';
import { entryUsesConditions, isOKLab } from '../../settings/conditions';
import type { ToleranceEntry } from '../../settings/QCJobStepSettings';
import { sortToleranceEntries } from '../../settings/sortToleranceEntries';

interface Coordinates {
  L: number;
  a: number;
  b: number;
}

/** What a limit depends on, and the values behind its result. */
interface JudgedValues {
  /**
   * Null for limits that are compared without viewing conditions: those in OKLab, for CMYK and for
   * gloss.
   */
  illuminant: Illuminant | null;
  observer: 2 | 10 | null;
  cmykProfile: string | null;
  cmykIntent: string | null;
  /** The value of the channel that is judged. */
  standardValue: number | null;
  /**
   * Null for a total difference such as dE2000, which has no single channel.
   */
  sampleValue: number | null;
  standardLab: Coordinates | null;
  sampleLab: Coordinates | null;
}

export interface ToleranceRow extends JudgedValues {
  toleranceId: string;
  kind: ToleranceEntry['kind'];
  metric: string;
  stat: ToleranceEntry['stat'];
  warn: number;
  fail: number;
  /**
   * Null when the limit has no measured value. A difference of 0 is kept as 0.
   */
  delta: number | null;
  result: string;
  /** In the colour format of the job. */
  displayStandard: readonly string[];
  displaySample: readonly string[];
}

interface JudgedStep {
  tolerances: readonly ToleranceEntry[];
  entryResults: readonly ToleranceEntryResult[];
  /**
   * Only the lookups are needed, so a caller can pass less than a whole evaluation context.
   */
  ctx: Pick<ToleranceEvalContext, 'labsFor' | 'okLabs' | 'cmykFor'>;
  glossTargetGU: number | null;
  glossSampleGU: number | null;
  displayStandard: readonly string[];
  displaySample: readonly string[];
}

const formulaNames: Record<DeltaFormula, string> = {
  de_2000: 'dE2000',
  de_76: 'dE76',
  de_94_gfx: 'dE94g',
  de_94_textiles: 'dE94t',
  de_cmc_11: 'dECMC11',
  de_cmc_21: 'dECMC21',
  de_ok: 'dEOK',
};

/**
 * The name tells the colour space as well as the channel: H of an OKLab limit gives "OKLCh_dH",
 * while L of a Lab limit gives "Lab_dL".
 */
function metricName(entry: ToleranceEntry): string {
  switch (entry.kind) {
    case 'deltaE':
      return formulaNames[entry.metric];
    case 'component': {
      // L belongs to both forms of a space and is named after the cartesian one.
      const isPolar = entry.channel === 'C' || entry.channel === 'H';
      const [cartesian, polar] = isOKLab(entry) ? ['OKLab', 'OKLCh'] : ['Lab', 'LCH'];
      return `${isPolar ? polar : cartesian}_d${entry.channel}`;
    }
    case 'cmyk':
      return entry.channel === 'dE' ? 'CMYK_dE' : `CMYK_d${entry.channel}`;
    case 'gloss':
      return 'Gloss_dGU';
  }
}

const resultWords: Record<QCResultType, string> = {
  [QCResultType.Pass]: 'PASS',
  [QCResultType.Warn]: 'WARN',
  [QCResultType.Fail]: 'FAIL',
  [QCResultType.Incomplete]: 'INCOMPLETE',
};

type Component = Extract<ToleranceEntry, { kind: 'component' }>;

/**
 * The polar values are renamed to capitals because the channel of the limit is used as the key.
 */
function componentOf({ channel }: Component, { L, a, b }: Coordinates): number {
  const { c: C, h: H } = toPolar(a, b);
  return { L, a, b, C, H }[channel];
}

/**
 * The base that each kind of limit spreads first and then overrides, so a new member of
 * JudgedValues needs its empty value just here.
 */
const nothing: JudgedValues = {
  illuminant: null,
  observer: null,
  cmykProfile: null,
  cmykIntent: null,
  standardValue: null,
  sampleValue: null,
  standardLab: null,
  sampleLab: null,
};

function colorValues(
  entry: Extract<ToleranceEntry, { kind: 'deltaE' | 'component' }>,
  { labsFor, okLabs }: JudgedStep['ctx'],
): JudgedValues {
  // The conditions written to the row are those of the comparison, not those of the limit. The two
  // can differ: a paint known only under D50 and 2 degrees is compared under these.
  const labs = entryUsesConditions(entry) ? labsFor(entry) : undefined;
  // Limits without conditions, such as dEOK, fall back to the OKLab values, so their L runs from 0
  // to 1 and not to 100.
  const { standard, centroid }: ComparedValues<Coordinates> = labs ?? okLabs;
  const channelOf = (color: Coordinates | null) =>
    color && entry.kind === 'component' ? componentOf(entry, color) : null;
  return {
    ...nothing,
    ...(labs && {
      illuminant: labs.conditions.illuminant,
      observer: labs.conditions.observer === 'TEN_DEGREE' ? 10 : 2,
    }),
    standardLab: standard,
    sampleLab: centroid,
    standardValue: channelOf(standard),
    sampleValue: channelOf(centroid),
  };
}

function printedValues(
  { profileId, intent, channel }: Extract<ToleranceEntry, { kind: 'cmyk' }>,
  { cmykFor }: JudgedStep['ctx'],
): JudgedValues {
  const printing = { ...nothing, cmykProfile: profileId ?? null, cmykIntent: intent ?? null };
  // Without both a profile and an intent there are no inks to look up, and dE covers all four inks
  // at once. The row still names the profile and intent it has.
  if (!profileId || !intent || channel === 'dE') return printing;
  const { standard, centroid } = cmykFor(profileId, intent);
  // A missing colour stays null instead of failing on its inks.
  const inkOf = (color: Cmyk | null) => color && { C: color.c, M: color.m, Y: color.y, K: color.k }[channel];
  return { ...printing, standardValue: inkOf(standard), sampleValue: inkOf(centroid) };
}

function judgedValues(entry: ToleranceEntry, step: JudgedStep): JudgedValues {
  switch (entry.kind) {
    case 'deltaE':
    case 'component':
      return colorValues(entry, step.ctx);
    case 'cmyk':
      return printedValues(entry, step.ctx);
    case 'gloss':
      return { ...nothing, standardValue: step.glossTargetGU, sampleValue: step.glossSampleGU };
  }
}

/** One row for each limit that the samples of a part were judged by. */
export function toleranceRowsForStep(step: JudgedStep): ToleranceRow[] {
  const { tolerances, entryResults, displayStandard, displaySample } = step;
  return sortToleranceEntries(tolerances).map((entry) => {
    const { id = '', kind, stat, warn, fail } = entry;
    // Looked up by id, since sorting has changed the order. A limit without a result is written as
    // INCOMPLETE with no delta.
    const measured = entryResults.find((result) => result.id === entry.id);
    return {
      toleranceId: id,
      kind,
      metric: metricName(entry),
      stat,
      warn,
      fail,
      delta: measured?.value ?? null,
      result: resultWords[measured?.result ?? QCResultType.Incomplete],
      ...judgedValues(entry, step),
      displayStandard,
      displaySample,
    };
  });
}
