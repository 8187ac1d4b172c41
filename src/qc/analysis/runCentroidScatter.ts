import { okLabComponents } from '@/color/delta/okLabDelta';
import { componentDifferences } from '@/color-science/componentDifferences';
import type { Conditions, Illuminant, Observer } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import type { OkLab } from '@/color-science/oklab';
import type { QCResultType } from '../records/QCResultType';
import { entryUsesConditions, isOKLab, resolveEntryConditions } from '../settings/conditions';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { conditionsLabel } from '../settings/toleranceLabels';
import type { ChartSpaceName } from './scanChartSettings';
import { abRingFor, lcRingFor, type ScatterRing } from './scatterRings';

export interface ColorReader {
  resolveLab(illuminant: Illuminant, observer: Observer): Lab | null;
  resolveOKLab(): OkLab | null;
}

/** What the average of a part was in one run. */
export interface ScatterRun extends ColorReader {
  runNumber: number;
  /** Nothing while it is still to be worked out. */
  result?: QCResultType;
}

/** A difference to the standard: sample − standard. */
export interface ScatterPoint {
  runNumber: number;
  /** The place of the run among all runs, from 0. Runs without a point have one too. */
  xIndex: number;
  result: QCResultType;
  /** Δa and Δb. */
  ab: { x: number; y: number };
  /** ΔC and ΔL. */
  lc: { x: number; y: number };
}

/** A drift map: where the averages of a part lay in the runs, seen under the same conditions. */
export interface ScatterGroup {
  key: string;
  space: ChartSpaceName;
  conditionsLabel: string;
  points: ScatterPoint[];
  abRing: ScatterRing | null;
  lcRing: ScatterRing | null;
}

interface RunCentroidScatterInput {
  tolerances: readonly ToleranceEntry[];
  /** The conditions of the part; they hold for entries without their own. */
  stepIlluminant?: string;
  stepObserver?: string;
  /** Those under which all colours are known, for those that are wanted. */
  comparedUnder(wanted: Conditions): Conditions;
  resolveStandardLab(illuminant: Illuminant, observer: Observer): Lab | null;
  resolveStandardOKLab(): OkLab | null;
  /** The oldest first. */
  runs: readonly ScatterRun[];
}

type Differences = ReturnType<typeof componentDifferences>;

const pointsOf = (
  runs: readonly ScatterRun[],
  differencesOf: (run: ScatterRun) => Differences | null,
): ScatterPoint[] =>
  runs.flatMap((run, xIndex) => {
    const { runNumber, result } = run;
    const differences = result && differencesOf(run);
    if (!differences) return [];
    const { dL, da, db, dC } = differences;
    return [{ runNumber, xIndex, result, ab: { x: da, y: db }, lc: { x: dC, y: dL } }];
  });

/** The conditions under which a part is judged, in the order of its limits. */
function viewings({ tolerances, comparedUnder, ...step }: RunCentroidScatterInput) {
  const settings = { illuminant: step.stepIlluminant, observer: step.stepObserver };
  const found = new Map<string, { conditions: Conditions; entries: ToleranceEntry[] }>();
  for (const entry of tolerances.filter(entryUsesConditions)) {
    const conditions = comparedUnder(resolveEntryConditions(entry, settings));
    const key = `cie|${conditions.illuminant}|${conditions.observer}`;
    const known = found.get(key);
    if (known) known.entries.push(entry);
    else found.set(key, { conditions, entries: [entry] });
  }
  return [...found];
}

/** One for each pair of conditions under which the part is judged, then one for its OKLab limits. */
export function buildRunCentroidScatter(input: RunCentroidScatterInput): ScatterGroup[] {
  const { tolerances, resolveStandardLab, resolveStandardOKLab, runs } = input;
  const cieGroups = viewings(input).map(([key, { conditions, entries }]): ScatterGroup => {
    const { illuminant, observer } = conditions;
    const standard = resolveStandardLab(illuminant, observer);
    return {
      key,
      space: 'cie',
      conditionsLabel: conditionsLabel(conditions),
      points: pointsOf(runs, (run) => {
        const sample = run.resolveLab(illuminant, observer);
        return sample && standard && componentDifferences(sample, standard);
      }),
      abRing: abRingFor(entries, 'de_76'),
      lcRing: lcRingFor(entries),
    };
  });

  const okLabEntries = tolerances.filter(isOKLab);
  if (okLabEntries.length === 0) return cieGroups;
  const standard = resolveStandardOKLab();
  const okLabGroup: ScatterGroup = {
    key: 'oklab',
    space: 'oklab',
    conditionsLabel: '',
    points: pointsOf(runs, (run) => {
      const sample = run.resolveOKLab();
      return sample && standard && okLabComponents(sample, standard);
    }),
    abRing: abRingFor(okLabEntries, 'de_ok'),
    lcRing: lcRingFor(okLabEntries),
  };
  return [...cieGroups, okLabGroup];
}

/** Follows the name of a drift map. */
export function scatterGroupSuffix({ space, conditionsLabel: label }: ScatterGroup): string {
  const suffix = space === 'oklab' ? 'OKLab' : label;
  return suffix && ` · ${suffix}`;
}
