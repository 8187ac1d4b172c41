import { useEffect, useState } from 'react';
import { readInTurn } from '@/datastore/hooks/readInTurn';
import type { PartOutline } from '@/qc/records/outlines';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import type { MiniMapPart } from '../../kit/QCJobMiniMap';

/** The parts of a job in their colours. One that isn't stored yet takes a while to work out, so rows ask for their own. */
export function useMiniMap(job: QCJob, parts: readonly PartOutline[]): MiniMapPart[] {
  const [hexes, setHexes] = useState<ReadonlyMap<string, string | null>>(new Map());
  useEffect(() => {
    let isWanted = true;
    readInTurn(
      () => isWanted,
      () => QCData.qcStore.fetchStandardHexes(parts, job),
    ).then(
      (found) => isWanted && setHexes(found),
      // A row that has left the screen needs none.
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [job, parts]);
  return parts.map((part) => ({ ...part, hex: hexes.get(part.uuid) }));
}
