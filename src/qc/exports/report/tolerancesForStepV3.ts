/*
 * Turns the limits of a part into the rows of a report, in sorted order, and joins them by id with
 * the results of a run. A limit without a result still gets its row, with a null value and
 * "incomplete". The conditions, the gloss rounding and the result's word are settled here, so a
 * row can be read without the settings.
 */
import { profileFileLabel } from '@/color/cmyk/profileFileLabel';
import { parseIlluminant, parseObserver } from '@/color-science/conditions';
import { asJudged } from '../../judging/asJudged';
import type { ToleranceEntryResult } from '../../judging/evaluateTolerances';
import { judgedDecimals } from '../../judging/judgedDecimals';
import { QCResultType } from '../../records/QCResultType';
import { entryUsesConditions } from '../../settings/conditions';
import type { QCJobStepSettings, ToleranceEntry } from '../../settings/QCJobStepSettings';
import { sortToleranceEntries } from '../../settings/sortToleranceEntries';
import { toleranceCardTitle } from '../../settings/toleranceLabels';

export const REPORT_RESULT: Record<QCResultType, string> = {
  [QCResultType.Pass]: 'pass',
  [QCResultType.Warn]: 'warn',
  [QCResultType.Fail]: 'fail',
  [QCResultType.Incomplete]: 'incomplete',
};

function kindMembers(entry: ToleranceEntry) {
  switch (entry.kind) {
    case 'deltaE':
      return { metric: entry.metric };
    // A component limit that names no space counts as Lab, the same default that the settings
    // fingerprint of the statistics uses.
    case 'component':
      return { channel: entry.channel, space: entry.space ?? 'lab' };
    case 'cmyk': {
      // Profile and intent are left out when they aren't set, rather than written as empty
      // members.
      const { channel, profileId, intent } = entry;
      return {
        channel,
        ...(profileId && { profile: profileFileLabel(profileId) }),
        ...(intent && { intent }),
      };
    }
    case 'gloss':
      return { units: 'GU' };
  }
}

/**
 * `toFixed` gives a text; turning it back into a number drops trailing zeros, so "5.0" becomes 5.
 */
const roundedGloss = (value: number, limit: ToleranceEntry): number =>
  Number(value.toFixed(judgedDecimals(value, limit, 0)));

/** The limits of a part as it is now, each with what was measured by the run. */
export const tolerancesForStepV3 = (
  { tolerances, ...settings }: QCJobStepSettings,
  entryResults: readonly ToleranceEntryResult[] = [],
) =>
  sortToleranceEntries(tolerances).map((limit) => {
    const entry = asJudged(limit, entryResults);
    const { id, kind, stat, warn, fail } = entry;
    // The defaults stand in for undefined only: a result whose value is null keeps its own result
    // type.
    const { value = null, result = QCResultType.Incomplete } =
      entryResults.find((measured) => measured.id === id) ?? {};
    // After `asJudged` the entry has the conditions of its result, if that has any; the part's
    // settings serve where the entry gives none that can be parsed.
    const illuminant = parseIlluminant(entry.illuminant) ?? parseIlluminant(settings.illuminant);
    const observer = parseObserver(entry.observer) ?? parseObserver(settings.observer);
    return {
      kind,
      label: toleranceCardTitle(entry),
      stat,
      ...kindMembers(entry),
      ...(entryUsesConditions(entry) && { ...(illuminant && { illuminant }), ...(observer && { observer }) }),
      warn,
      fail,
      value: value !== null && kind === 'gloss' ? roundedGloss(value, limit) : value,
      result: REPORT_RESULT[result] ?? REPORT_RESULT[QCResultType.Incomplete],
    };
  });
