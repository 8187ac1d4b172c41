import { useEffect, useEffectEvent, useState } from 'react';
import type { ColorProvider } from '@/color/ColorProvider';
import type { RunStepOutline } from '@/qc/records/outlines';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';

interface KnownCentroid {
  /** When the samples were last changed. */
  changedAt: number;
  color?: ColorProvider;
}

export interface DriftColors {
  part?: QCJobStep;
  /** The average of the samples, by run step. */
  centroidOf: ReadonlyMap<string, ColorProvider | undefined>;
}

/**
 * What drift maps need besides results: the standard of a part, and its average in each of these run steps. Each is
 * read once. Nothing while some are on their way.
 */
export function useDriftColors(
  partUUID: string | undefined,
  runSteps: readonly RunStepOutline[],
): DriftColors | undefined {
  const [parts, setParts] = useState<ReadonlyMap<string | undefined, QCJobStep | undefined>>(new Map());
  const [centroids, setCentroids] = useState<ReadonlyMap<string, KnownCentroid>>(new Map());
  const missing = runSteps.filter(
    ({ uuid, locallyUpdatedAt }) => centroids.get(uuid)?.changedAt !== locallyUpdatedAt,
  );

  const readPart = useEffectEvent(async () => {
    if (!partUUID || parts.has(partUUID)) return;
    const part = await QCData.qcStore.fetchJobStep(partUUID);
    setParts((known) => new Map(known).set(partUUID, part));
  });
  const readMissing = useEffectEvent(async () => {
    if (missing.length === 0) return;
    const found = await QCData.qcStore.fetchSampleCentroids(missing.map(({ uuid }) => uuid));
    const read = missing.map(
      ({ uuid, locallyUpdatedAt }) =>
        [uuid, { changedAt: locallyUpdatedAt, color: found.get(uuid) }] as const,
    );
    setCentroids((known) => new Map([...known, ...read]));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another part has another standard
  useEffect(() => void readPart(), [partUUID]);
  const question = missing.map(({ uuid, locallyUpdatedAt }) => uuid + locallyUpdatedAt).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once for the same run steps
  useEffect(() => void readMissing(), [question]);

  if (!parts.has(partUUID) || runSteps.some(({ uuid }) => !centroids.has(uuid))) return undefined;
  return {
    part: parts.get(partUUID),
    centroidOf: new Map(runSteps.map(({ uuid }) => [uuid, centroids.get(uuid)?.color])),
  };
}
