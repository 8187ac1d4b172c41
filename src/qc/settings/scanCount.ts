import type { ToleranceEntry } from './QCJobStepSettings';

export const CUSTOM_SCAN_COUNT_ID = 'custom';
const largestListed = 10;

/** What the choice of the sample size offers. */
export function scanCountOptions(current: number): string[] {
  const listed = Array.from({ length: largestListed }, (_, index) => String(index + 1));
  const own = Number.isInteger(current) && current > largestListed ? [String(current)] : [];
  return [...listed, ...own, CUSTOM_SCAN_COUNT_ID];
}

export function parseCustomScanCount(text: string): number | null {
  const count = /^\d+$/.test(text.trim()) ? Number(text) : 0;
  return Number.isSafeInteger(count) && count > 0 ? count : null;
}

/** A single scan has no worst one among several. `transition` says what the user should hear of. */
export function transformTolerancesForScanCount(
  tolerances: readonly ToleranceEntry[],
  previous: number,
  next: number,
): { tolerances: ToleranceEntry[]; transition: 'to-single' | 'to-multi' | null } {
  if (previous > 1 && next === 1) {
    const kept = tolerances.filter(({ stat }) => stat !== 'max');
    return { tolerances: kept, transition: kept.length < tolerances.length ? 'to-single' : null };
  }
  return { tolerances: [...tolerances], transition: previous === 1 && next > 1 ? 'to-multi' : null };
}
