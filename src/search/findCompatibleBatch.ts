import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';

/** The batch in which a colour can be searched: the wanted one, else one of the same measurement mode. */
export function findCompatibleBatch(target: string | null, supported: readonly string[]): string | null {
  if (!target || supported.length === 0 || supported.includes(target)) return target;
  const modeOf = MeasurementModeManager.getMeasurementModeForBatch;
  return supported.find((batch) => modeOf(batch) === modeOf(target)) ?? target;
}
