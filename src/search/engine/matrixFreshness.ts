import type { MatchPriorityMatrix } from './batchingChain';

export interface MatrixFreshness {
  version: number | null;
  /** In ms since 1970. */
  updatedAt: number | null;
}

export function getMatrixFreshness({ version, updated_at }: MatchPriorityMatrix): MatrixFreshness {
  const updatedAt = typeof updated_at === 'string' ? Date.parse(updated_at) : Number.NaN;
  return {
    version: typeof version === 'number' && Number.isFinite(version) ? version : null,
    updatedAt: Number.isNaN(updatedAt) ? null : updatedAt,
  };
}

/** What is missing counts as older than anything. */
const compare = (a: number | null, b: number | null) =>
  a === b ? 0 : (a ?? Number.NEGATIVE_INFINITY) - (b ?? Number.NEGATIVE_INFINITY);

/** Negative when `a` is older. The version decides before the time. */
export const compareMatrixFreshness = (a: MatrixFreshness, b: MatrixFreshness): number =>
  compare(a.version, b.version) || compare(a.updatedAt, b.updatedAt);
