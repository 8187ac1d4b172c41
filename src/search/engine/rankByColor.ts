/*
 * Picks the ranking rule for a search: the chain that fits the model and measurement condition if
 * there is one, otherwise the comparison batch by batch.
 */
import type { SqlConnection } from '@/platform/database/types';
import { type BatchingChains, findBatchingChain } from './batchingChain';
import { rankByBatch } from './rankByBatch';
import { rankByChain } from './rankByChain';
import type { Match, RankingOptions } from './ranking.types';
import type { SearchLab } from './searchRequest.types';

/**
 * Both values serve to choose the chain.
 */
export interface MatchedModel {
  inputModel: string | null | undefined;
  measurementConditionBatch: string | null | undefined;
}

/** All products near the Labs with their best match, in no order. */
export async function rankByColor(
  connection: SqlConnection,
  chains: BatchingChains,
  labs: readonly SearchLab[],
  options: RankingOptions & MatchedModel,
): Promise<Match[]> {
  const chain = findBatchingChain(chains, options.inputModel, options.measurementConditionBatch);
  const matches = chain ? await rankByChain(connection, labs, chain, options) : [];
  // A chain that yields no match is treated like no chain, so an empty result means that both
  // rules found nothing.
  return matches.length > 0 ? matches : rankByBatch(connection, labs, options);
}
