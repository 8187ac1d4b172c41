/** As the input model of a search, "any model" means that no chain applies. */
export const MATCHING_PRIORITY_ANY = '*';

/** The matrix as it is served: which batch of a reading meets which batch of a library, by priority. */
export interface MatchPriorityMatrix {
  version?: unknown;
  updated_at?: unknown;
  v1: Record<string, { name: string; priorities?: MatrixEntry[] }>;
}

export interface MatrixEntry {
  type: string;
  priority: number;
  batch: string;
  /** null: any model. */
  model: string | null;
  input_batch: string;
  input_model: string | null;
}

export interface MatchingChainEntry {
  type: string;
  priority: number;
  batch: string;
  model: string | null;
  inputBatch: string;
  inputModel: string | null;
}

/** The entry that gave a product its match, with the key of its chain. */
export type UsedChainEntry = MatchingChainEntry & { lookupKey: string };

export interface BatchingChain {
  name: string;
  lookupKey: string;
  /** By ascending priority. */
  priorities: MatchingChainEntry[];
}

/** All chains by lookup key. Plain data, because searches run in a worker. */
export type BatchingChains = ReadonlyMap<string, BatchingChain>;

const toChainEntry = (entry: MatrixEntry): MatchingChainEntry => ({
  type: entry.type,
  priority: entry.priority,
  batch: entry.batch,
  model: entry.model,
  inputBatch: entry.input_batch,
  inputModel: entry.input_model,
});

/** As all searches answer it. */
export const usedChainEntryToJSON = (entry: UsedChainEntry) => ({
  priority: entry.priority,
  model: entry.model,
  batch: entry.batch,
  input_model: entry.inputModel,
  input_batch: entry.inputBatch,
  type: entry.type,
  lookup_key: entry.lookupKey,
});

export function chainsOfMatrix(matrix: MatchPriorityMatrix): BatchingChains {
  return new Map(
    Object.entries(matrix.v1).map(([lookupKey, { name, priorities = [] }]) => [
      lookupKey,
      {
        name,
        lookupKey,
        priorities: priorities.map(toChainEntry).sort((a, b) => a.priority - b.priority),
      },
    ]),
  );
}

/** The chain of a model under a measurement condition, else the model's own. */
export function findBatchingChain(
  chains: BatchingChains,
  inputModel: string | null | undefined,
  measurementConditionBatch: string | null | undefined,
): BatchingChain | null {
  if (!inputModel || inputModel === MATCHING_PRIORITY_ANY) return null;
  return chains.get(`${inputModel}_${measurementConditionBatch ?? ''}`) ?? chains.get(inputModel) ?? null;
}
