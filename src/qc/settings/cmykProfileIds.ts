import type { QCJobStepSettings } from './QCJobStepSettings';

/** The printing profiles that parts are judged with. */
export function cmykProfileIdsForSteps(parts: readonly { settings: QCJobStepSettings }[]): string[] {
  const entries = parts.flatMap(({ settings }) => settings.tolerances);
  const ids = entries.flatMap((entry) => (entry.kind === 'cmyk' && entry.profileId) || []);
  return [...new Set(ids)].sort();
}
