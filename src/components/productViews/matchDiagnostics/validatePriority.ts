import type { BatchedLabColor } from '@/color/BatchedLabColor';

type TaggedLab = Partial<Pick<BatchedLabColor, 'batch' | 'model'>>;

/** A step of the matching priorities as the content store serves it; null stands for any. */
interface MatchingChainEntry {
  priority: number;
  input_batch?: string | null;
  input_model?: string | null;
  batch?: string | null;
  model?: string | null;
}

interface PriorityConfig {
  priorities?: MatchingChainEntry[];
}

export interface MatchPriorities {
  v1: Record<string, PriorityConfig | undefined>;
}

interface Validation {
  valid: boolean;
  /** The step that should have been used. */
  expectedPriority?: number;
  reason?: string;
}

/** That of the batch, else of its instrument: "95" stands in for "95_cz2_nq". */
export function getPriorityConfig(
  matrix: MatchPriorities | null,
  batch?: string | null,
): PriorityConfig | null {
  if (!matrix || !batch) return null;
  const end = batch.indexOf('_');
  return matrix.v1[batch] ?? (end > 0 ? matrix.v1[batch.slice(0, end)] : undefined) ?? null;
}

const fits = (lab: TaggedLab, batch?: string | null, model?: string | null) =>
  (batch === null || batch === lab.batch) && (model === null || model === lab.model);

const couldEntryMatch = (
  entry: MatchingChainEntry,
  scanLabs: readonly TaggedLab[],
  productLabs: readonly TaggedLab[],
): boolean =>
  scanLabs.some((lab) => fits(lab, entry.input_batch, entry.input_model)) &&
  productLabs.some((lab) => fits(lab, entry.batch, entry.model));

/** Whether no earlier step than the one that was used would have matched too. */
export function validatePriorityUsed(
  used: Pick<MatchingChainEntry, 'priority'>,
  scanLabs: readonly TaggedLab[],
  productLabs: readonly TaggedLab[],
  config: PriorityConfig | null,
): Validation {
  if (!config) return { valid: true, reason: 'No priority config available for validation' };
  const missed = (config.priorities ?? [])
    .filter(({ priority }) => priority < used.priority)
    .sort((a, b) => a.priority - b.priority)
    .find((entry) => couldEntryMatch(entry, scanLabs, productLabs));
  if (!missed) return { valid: true };
  const { priority } = missed;
  return { valid: false, expectedPriority: priority, reason: `P${priority} should have matched` };
}
