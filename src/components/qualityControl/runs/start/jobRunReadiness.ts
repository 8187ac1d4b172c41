import type { QCJobStep } from '@/qc/records/QCJobStep';

export interface JobRunReadiness {
  ready: boolean;
  reason: 'noParts' | 'missingStandard' | null;
}

/** Whether a published job can be measured. Its parts may still be on their way to this phone. */
export function jobRunReadiness(
  parts: readonly Pick<QCJobStep, 'hasColorStandardDefinition'>[],
): JobRunReadiness {
  if (parts.length === 0) return { ready: false, reason: 'noParts' };
  if (!parts.every((part) => part.hasColorStandardDefinition))
    return { ready: false, reason: 'missingStandard' };
  return { ready: true, reason: null };
}
