import { useEffect, useState } from 'react';
import { fetch } from '@/platform/fetch';
import { isMatchPriorityMatrix, matchPriorityMatrixUrl } from '@/search/matchingPriorityManager';
import type { MatchPriorities } from './validatePriority';

const freshForMs = 60 * 60 * 1000;

let kept: { matrix: MatchPriorities; since: number } | undefined;
let request: Promise<MatchPriorities | null> | undefined;

async function fetchMatrix(): Promise<MatchPriorities | null> {
  try {
    const answer = await fetch(matchPriorityMatrixUrl());
    const matrix: unknown = answer.ok ? await answer.json() : undefined;
    if (!isMatchPriorityMatrix(matrix)) return null;
    kept = { matrix, since: Date.now() };
    return matrix;
  } catch {
    return null;
  }
}

/** Many rows ask at once and share one request. */
async function loadMatrix(): Promise<MatchPriorities | null> {
  if (kept && Date.now() - kept.since < freshForMs) return kept.matrix;
  request ??= fetchMatrix().finally(() => {
    request = undefined;
  });
  return request;
}

/** The matching priorities as they are served now, whichever the search works with. Null until they are there. */
export function usePriorityMatrix(): MatchPriorities | null {
  const [matrix, setMatrix] = useState(kept?.matrix ?? null);
  useEffect(() => {
    let isGone = false;
    void loadMatrix().then((loaded) => {
      if (loaded && !isGone) setMatrix(loaded);
    });
    return () => {
      isGone = true;
    };
  }, []);
  return matrix;
}
