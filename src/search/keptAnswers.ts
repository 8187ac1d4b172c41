import { LRUCache } from '@/lib/LRUCache';
import type { ProductSearchResult } from './ProductSearchResult';
import { getCurrentSubscriptionId, onSubscriptionChange } from './packages/subscriptionId';

type Answer = readonly ProductSearchResult[];

const answers = new LRUCache<string, Answer>(20);
onSubscriptionChange(() => answers.clear());

/** Asks each question once for as long as the user stays with the package. A failure is no answer. */
export async function keptAnswer(question: string, ask: () => Promise<Answer>): Promise<Answer> {
  // The same question has another answer in another library.
  const libraryId = getCurrentSubscriptionId();
  const kept = answers.get(question);
  if (kept) return kept;
  const answer = await ask();
  if (libraryId === getCurrentSubscriptionId()) answers.set(question, answer);
  return answer;
}
