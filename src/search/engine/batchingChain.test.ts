/*
 * Checks how a chain is found in the built-in matrix and how its entries are sorted. Pairs are
 * compared as one string, reading's batch first, so their order counts too.
 */
import { chainsOfMatrix, findBatchingChain } from './batchingChain';
import { matchPriorityMatrix } from './matchPriorityMatrix';

const chains = chainsOfMatrix(matchPriorityMatrix);

it.each([
  ['model and condition', '17.0', 'cz2-1', 'cz2-1>cz2-1 cz2-2>cz2-2 cz2-1>cz2-2 adjusted>adjusted'],
  ['a condition that the model lacks', '11.1', '95', 'bx1-2>bx1-2 bx1-2>bx1-3 adjusted>adjusted'],
  ['no condition', '12.0', undefined, 'bx1-3>bx1-3 bx1-3>bx1-2 95>95 99>99 adjusted>adjusted'],
  ['any model', '*', '95', undefined],
  ['no model', undefined, '95', undefined],
])('finds the chain for %s', (_, model, batch, expected) => {
  // Without a chain the optional calls give undefined, which is what the last two rows expect.
  const pairs = findBatchingChain(chains, model, batch)?.priorities.map(
    (entry) => `${entry.inputBatch}>${entry.batch}`,
  );
  expect(pairs?.join(' ')).toBe(expected);
});

it('sorts a chain by priority and keeps the order of equal ones', () => {
  const entry = (priority: number, batch: string) => ({
    type: 'match',
    priority,
    batch,
    model: null,
    input_batch: batch,
    input_model: null,
  });
  // Priorities come as 2, 1, 1: "a" and "b" must move ahead of "c" without changing places.
  const matrix = { v1: { key: { name: 'Key', priorities: [entry(2, 'c'), entry(1, 'a'), entry(1, 'b')] } } };
  expect(
    chainsOfMatrix(matrix)
      .get('key')
      ?.priorities.map(({ batch }) => batch),
  ).toEqual(['a', 'b', 'c']);
});
