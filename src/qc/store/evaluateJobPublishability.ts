/*
 * Decides whether a job's parts are complete enough to be measured, and tells which ones aren't.
 * The checks run in order and the first failure ends them, so missing limits come up only once
 * every part has a standard.
 */
import { partNames } from '../records/partNames';
import type { QCJobStep } from '../records/QCJobStep';

export interface JobPublishability {
  publishable: boolean;
  reason: 'noStandard' | 'partMissingStandard' | 'noTolerance' | null;
  /** Names as the user sees them. */
  partsMissingStandard: string[];
  partsMissingTolerance: string[];
}

type JudgedPart = Pick<QCJobStep, 'name' | 'hasColorStandardDefinition' | 'settings'>;

/** Runs can be measured once every part has a colour standard and a limit. */
export function evaluateJobPublishability(parts: readonly JudgedPart[]): JobPublishability {
  const names = partNames(parts);
  // Relies on partNames giving one name per part in the same order, as the index of a name picks
  // its part.
  const namesOf = (isWanted: (part: JudgedPart) => boolean) =>
    names.filter((_, index) => isWanted(parts[index]));
  const none = { partsMissingStandard: [], partsMissingTolerance: [] };

  // Also the answer for a job without parts, since `some` is false for an empty list.
  if (!parts.some((part) => part.hasColorStandardDefinition))
    return { publishable: false, reason: 'noStandard', ...none };
  const partsMissingStandard = namesOf((part) => !part.hasColorStandardDefinition);
  if (partsMissingStandard.length > 0)
    return { publishable: false, reason: 'partMissingStandard', ...none, partsMissingStandard };
  const partsMissingTolerance = namesOf((part) => part.settings.tolerances.length === 0);
  if (partsMissingTolerance.length > 0)
    return { publishable: false, reason: 'noTolerance', ...none, partsMissingTolerance };
  return { publishable: true, reason: null, ...none };
}
