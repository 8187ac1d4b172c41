import { useEffect, useState } from 'react';
import type { PartOutline } from '@/qc/records/outlines';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import type { MiniMapPart } from '../../kit/QCJobMiniMap';

/** The parts of a job in their colours. One that isn't stored yet takes a while to work out, so rows ask for their own. */
export function useMiniMap(job: QCJob, parts: readonly PartOutline[]): MiniMapPart[] {
  const [hexes, setHexes] = useState<ReadonlyMap<string, string | null>>(new Map());
  useEffect(() => {
    let isWanted = true;
    void QCData.qcStore.fetchStandardHexes(parts, job).then((found) => {
      if (isWanted) setHexes(found);
    });
    return () => {
      isWanted = false;
    };
  }, [job, parts]);
  return parts.map((part) => ({ ...part, hex: hexes.get(part.uuid) }));
}
