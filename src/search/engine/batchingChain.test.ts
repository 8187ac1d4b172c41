import { chainsOfMatrix, findBatchingChain } from './batchingChain';
import { matchPriorityMatrix } from './matchPriorityMatrix';
import { compareMatrixFreshness, getMatrixFreshness } from './matrixFreshness';

const chains = chainsOfMatrix(matchPriorityMatrix);

it.each([
  ['model and condition', '17.0', 'cz2-1', 'cz2-1>cz2-1 cz2-1>cz2-2 adjusted>adjusted'],
  ['a condition that the model lacks', '11.1', '95', 'bx1-2>bx1-2 bx1-2>bx1-3 adjusted>adjusted'],
  ['no condition', '12.0', undefined, 'bx1-3>bx1-3 bx1-3>bx1-2 95>95 99>99 adjusted>adjusted'],
  ['any model', '*', '95', undefined],
  ['no model', undefined, '95', undefined],
])('finds the chain for %s', (_, model, batch, expected) => {
  const pairs = findBatchingChain(chains, model, batch)?.priorities.map(
    (entry) => `${entry.inputBatch}>${entry.batch}`,
  );
  expect(pairs?.join(' ')).toBe(expected);
});

it('sorts a chain by priority and keeps the order of equal ones', () => {
  const entry = (priority: number, batch: string) => ({
    ...{ type: 'match', priority, batch },
    ...{ model: null, input_batch: batch, input_model: null },
  });
  const matrix = { v1: { key: { name: 'Key', priorities: [entry(2, 'c'), entry(1, 'a'), entry(1, 'b')] } } };
  expect(
    chainsOfMatrix(matrix)
      .get('key')
      ?.priorities.map(({ batch }) => batch),
  ).toEqual(['a', 'b', 'c']);
});

it.each([
  [
    'a higher version beats a later time',
    { version: 2, updated_at: '2020-01-01' },
    { version: 1, updated_at: '2026-01-01' },
  ],
  [
    'with equal versions the later time wins',
    { version: 1, updated_at: '2026-01-02' },
    { version: 1, updated_at: '2026-01-01' },
  ],
  ['a time beats none', { version: 1, updated_at: '2020-01-01' }, { version: 1, updated_at: 'soon' }],
  ['a version as text counts as none', { version: 1 }, { version: '9', updated_at: '2026-01-01' }],
])('%s', (_, newer, older) => {
  const [a, b] = [newer, older].map((document) => getMatrixFreshness({ v1: {}, ...document }));
  expect(compareMatrixFreshness(a, b)).toBeGreaterThan(0);
  expect(compareMatrixFreshness(a, a)).toBe(0);
});
