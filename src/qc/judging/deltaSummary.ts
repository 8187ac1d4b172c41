import type { ColorProvider } from '@/color/ColorProvider';
import { compareLab } from '@/color/delta/compareLab';
import { okLabDistance } from '@/color/delta/okLabDelta';
import type { SharedBatch } from '@/color/delta/sharedBatch';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { isOKLab } from '../settings/conditions';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { readRunStep } from './readRunStep';

type DeltaEEntry = Extract<ToleranceEntry, { kind: 'deltaE' }>;

/** How far the samples of a part lie from its standard, in the formula of its first limit. */
export interface DeltaSummary {
  centroidDelta: number | null;
  /** One for each scan that could be compared. */
  allDeltas: number[];
  maxDelta: number;
}

/** The limit for the wanted statistic, else the first one. */
export function deltaEEntryByStat(
  tolerances: readonly ToleranceEntry[],
  stat: ToleranceEntry['stat'],
): DeltaEEntry | undefined {
  const entries = tolerances.filter((entry): entry is DeltaEEntry => entry.kind === 'deltaE');
  return entries.find((entry) => entry.stat === stat) ?? entries[0];
}

/** The entry whose formula stands for the part. */
export const primaryDeltaEEntry = (tolerances: readonly ToleranceEntry[]): DeltaEEntry | undefined =>
  deltaEEntryByStat(tolerances, 'centroid');

/** Under the conditions of the part, whatever those of the entry are. */
function compare(
  entry: DeltaEEntry,
  { labOf, okLabOf }: SharedBatch,
  [sample, standard]: readonly [ColorProvider, ColorProvider],
): number | null {
  if (isOKLab(entry)) {
    const values = [okLabOf(sample), okLabOf(standard)];
    return values[0] && values[1] ? okLabDistance(values[0], values[1]) : null;
  }
  return compareLab(entry.metric, labOf(sample), labOf(standard));
}

export function QCDelta(runStep: QCJobRunStep, job: QCJob): DeltaSummary {
  const entry = primaryDeltaEEntry(runStep.settings.tolerances);
  const { standard } = runStep;
  const centroid = runStep.sampleWrapper?.selectedColor();
  const scans = runStep.colorSampleScans.filter((scan) => scan !== null);
  if (!entry || !standard || !centroid || scans.length === 0)
    return { centroidDelta: null, allDeltas: [], maxDelta: 0 };

  const shared = readRunStep(runStep, job);
  const allDeltas = scans.flatMap((scan) => compare(entry, shared, [scan, standard]) ?? []);
  if (allDeltas.length === 0) return { centroidDelta: null, allDeltas, maxDelta: 0 };
  const centroidDelta = compare(entry, shared, [centroid, standard]);
  return { centroidDelta, allDeltas, maxDelta: Math.max(...allDeltas) };
}
