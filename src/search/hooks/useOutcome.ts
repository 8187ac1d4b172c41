import { useEffect, useEffectEvent, useState } from 'react';
import type { SearchOutcome } from '../SearchOutcome';

/** Whether the question is still the one that a page asks. */
export type IsAsked = () => boolean;

const searching = { state: 'searching' } as const;

/**
 * The outcome of the latest question. While there is none nothing is asked, and the same question as before has its
 * answer already.
 */
export function useOutcome<Answer>(
  question: string | undefined,
  ask: (isAsked: IsAsked) => Promise<Answer>,
): { outcome: SearchOutcome<Answer>; retry: () => void } {
  const [latest, setLatest] = useState<{ question: string; outcome: SearchOutcome<Answer> }>();
  const outcome = latest && latest.question === question ? latest.outcome : searching;
  const isOpen = outcome.state === 'searching';

  const start = useEffectEvent((isAsked: IsAsked) => ask(isAsked));
  useEffect(() => {
    if (question === undefined || !isOpen) return undefined;
    let isAsked = true;
    const end = (ended: SearchOutcome<Answer>) => {
      if (isAsked) setLatest({ question, outcome: ended });
    };
    start(() => isAsked).then(
      (results) => end({ state: 'found', results }),
      (error: unknown) => end({ state: 'failed', error }),
    );
    return () => {
      isAsked = false;
    };
  }, [question, isOpen]);

  return { outcome, retry: () => setLatest(undefined) };
}
