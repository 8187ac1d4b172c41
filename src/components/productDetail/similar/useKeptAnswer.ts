import { useEffect, useEffectEvent, useState } from 'react';
import { LRUCache } from '@/lib/LRUCache';
import { onLibraryArrival } from '@/search/packages/libraryArrivals';
import { onSubscriptionChange } from '@/search/packages/subscriptionId';

/** Keeps answers for as long as the app runs and the user stays with the package, until its library is renewed. */
export function keepAnswers<Answer>(): LRUCache<string, Answer> {
  const kept = new LRUCache<string, Answer>(5);
  onSubscriptionChange(() => kept.clear());
  onLibraryArrival(() => kept.clear());
  return kept;
}

interface Question<Answer> {
  /** Tells the question from others; null while there is nothing to ask. */
  key: string | null;
  kept: LRUCache<string, Answer>;
  /** Shown until something is known. */
  unanswered: Answer;
  /** Can show what it knows before it has the whole answer. */
  ask(show: (part: Answer) => void): Promise<Answer>;
}

interface Answered<Answer> {
  key: string | null;
  answer: Answer;
  hasEnded: boolean;
  /** Why the answer isn't whole. */
  failure?: { error: unknown };
}

/** The answer to a question about a color: at once when it is kept, else as it comes in. */
export function useKeptAnswer<Answer>({ key, kept, unanswered, ask }: Question<Answer>) {
  const begin = () => {
    const answer = key === null ? undefined : kept.get(key);
    return { key, answer: answer ?? unanswered, hasEnded: answer !== undefined };
  };
  const [latest, setLatest] = useState<Answered<Answer>>(begin);
  let current = latest;
  if (latest.key !== key) {
    current = begin();
    setLatest(current);
  }

  const start = useEffectEvent(async (askedKey: string, isShown: () => boolean) => {
    const show = (answer: Answer) => {
      if (isShown()) setLatest((before) => ({ ...before, answer }));
    };
    try {
      const answer = await ask(show);
      kept.set(askedKey, answer);
      show(answer);
    } catch (error) {
      // What is known stays.
      if (isShown()) setLatest((before) => ({ ...before, failure: { error } }));
    }
    if (isShown()) setLatest((before) => ({ ...before, hasEnded: true }));
  });
  const isOpen = !current.hasEnded;
  useEffect(() => {
    if (key === null || !isOpen) return undefined;
    let isShown = true;
    void start(key, () => isShown);
    return () => {
      isShown = false;
    };
  }, [key, isOpen]);

  const { answer, hasEnded, failure } = current;
  return { answer, hasEnded, failure, retry: () => setLatest(begin()) };
}
