import { batchesOfType, type InstrumentModel, instrumentModels } from '@/color-science/instrumentCatalog';
import type { MatchPriorityMatrix, MatrixEntry } from './batchingChain';

/**
 * Per batch of a reading, best first: which batches meet, as "reading's batch > library's batch" or one name
 * for both. Every chain ends with the colours that depend on no instrument. Comparisons follow it in `sharedBatch`.
 */
const pairs: Record<string, string[]> = {
  '95': ['95', '99'],
  '99': ['99', '95'],
  'cz2-2': ['cz2-2', '95', '99'],
  // The last pairs are for scans without M2: some instruments measure one mode at a time.
  'cz2-0': ['cz2-0', 'cz2-2', 'cz2-0 > cz2-2'],
  'cz2-1': ['cz2-1', 'cz2-2', 'cz2-1 > cz2-2'],
  'cz2-3': ['cz2-3', 'cz2-2', 'cz2-3 > cz2-2'],
  'bx1-1': ['bx1-1'],
  'bx1-2': ['bx1-2', 'bx1-2 > bx1-3'],
  'bx1-3': ['bx1-3', 'bx1-3 > bx1-2', '95', '99'],
};

function prioritiesOf(batch: string): MatrixEntry[] {
  return [...pairs[batch], 'adjusted'].map((pair, index) => {
    const [inputBatch, libraryBatch = inputBatch] = pair.split(' > ');
    return {
      type: 'match',
      priority: index + 1,
      batch: libraryBatch,
      model: null,
      input_batch: inputBatch,
      input_model: null,
    };
  });
}

const configuration = (lookupKey: string, batch: string) => [
  lookupKey,
  { name: lookupKey, priorities: prioritiesOf(batch) },
];

/** A model stands for its own batch, and together with a batch for each one that it measures. */
const configurationsOfModel = ({ id, batch: ownBatch, deviceType }: InstrumentModel) => [
  configuration(id, ownBatch),
  ...batchesOfType(deviceType)
    .filter((batch) => batch in pairs)
    .map((batch) => configuration(`${id}_${batch}`, batch)),
];

/** The app's built-in copy, and the document that the local content store serves. */
export const matchPriorityMatrix: MatchPriorityMatrix = {
  version: 1,
  updated_at: '2026-12-24T00:00:00.000Z',
  v1: Object.fromEntries([
    ...Object.keys(pairs).map((batch) => configuration(batch, batch)),
    ...instrumentModels.flatMap(configurationsOfModel),
  ]),
};
