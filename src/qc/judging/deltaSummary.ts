import type { ColorProvider } from '@/color/ColorProvider';
import { cachedLabColor, cachedOKLabColor } from '@/color/cachedColors';
import { compareLab } from '@/color/delta/compareLab';
import { okLabDistance } from '@/color/delta/okLabDelta';
import { standInConditions } from '@/color/delta/standInConditions';
import type { QCJob } from '../records/QCJob';
import type { QCJobRunStep } from '../records/QCJobRunStep';
import { isOKLab, resolveEntryConditions } from '../settings/conditions';
import type { ToleranceEntry } from '../settings/QCJobStepSettings';
import { averageBatch, sampleBatch } from './comparedBatches';

type DeltaEEntry = Extract<ToleranceEntry, { kind: 'deltaE' }>;

/** How far the samples of a part lie from its standard, in the formula of its first limit. */
export interface DeltaSummary {
  centroidDelta: number | null;
  /** One for each scan that could be compared. */
  allDeltas: number[];
  maxDelta: number;
}

/** Of the wanted statistic if there is one. */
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
  { settings }: QCJobRunStep,
  [sample, standard]: readonly [ColorProvider, ColorProvider],
  batch?: string,
): number | null {
  if (isOKLab(entry)) {
    const values = [sample, standard].map((color) => cachedOKLabColor(color, 'TEN_DEGREE', batch));
    return values[0] && values[1] ? okLabDistance(values[0], values[1]) : null;
  }
  const wanted = resolveEntryConditions({}, settings);
  const colors = [sample, standard].map((color) => ({ color, batch }));
  const { illuminant, observer } = standInConditions(colors, wanted) ?? wanted;
  const labOf = (color: ColorProvider) => cachedLabColor(color, illuminant, observer, batch);
  return compareLab(entry.metric, labOf(sample), labOf(standard));
}

export function QCDelta(runStep: QCJobRunStep, job: QCJob): DeltaSummary {
  const entry = primaryDeltaEEntry(runStep.settings.tolerances);
  const { standard } = runStep;
  const centroid = runStep.sampleWrapper?.selectedColor();
  const scans = runStep.colorSampleScans.filter((scan) => scan !== null);
  if (!entry || !standard || !centroid || !scans[0])
    return { centroidDelta: null, allDeltas: [], maxDelta: 0 };

  const batch = sampleBatch(scans[0], runStep, job);
  const allDeltas = scans.flatMap((scan) => compare(entry, runStep, [scan, standard], batch) ?? []);
  if (allDeltas.length === 0) return { centroidDelta: null, allDeltas, maxDelta: 0 };
  const centroidDelta = compare(entry, runStep, [centroid, standard], averageBatch(runStep, job));
  return { centroidDelta, allDeltas, maxDelta: Math.max(...allDeltas) };
}
