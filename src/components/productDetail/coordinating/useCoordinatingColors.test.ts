/*
 * Tests how findCoordinatingColors fills its seven slots, with findProducts replaced by prepared
 * answers. The other helpers of that module stay real, so the search objects are built as usual.
 */
import { Product } from '@/color/Product';
import { Lab } from '@/color-science/Lab';
import { findProducts } from '../similar/findProducts';
import { findCoordinatingColors } from './useCoordinatingColors';

jest.mock('../similar/findProducts', () => ({
  ...jest.requireActual('../similar/findProducts'),
  findProducts: jest.fn(),
}));

const product = (uuid: string) => Product.fromJSON({ uuid, colors: [{}] }).asWrapper();
const asked = {
  source: product('source'),
  baseLab: new Lab({ L: 60, a: 30, b: 0 }),
  conditions: { illuminant: 'D50', observer: 'TWO_DEGREE', deltaEType: 'de_2000', targetBatch: null },
  filterSet: null,
} as const;
/**
 * Gives one answer for each call, in order: a string becomes a product with that uuid, an Error is
 * thrown, and undefined means nothing was found.
 */
const answerWith = (...answers: (string | Error | undefined)[]) => {
  const next = answers.values();
  jest.mocked(findProducts).mockImplementation(async () => {
    const answer = next.next().value;
    if (answer instanceof Error) throw answer;
    return answer ? [product(answer)] : [];
  });
};

it('leaves out the color itself, repeats and turns without a product', async () => {
  // In slot order: a is new, source is the color itself, b is new, a repeats, undefined finds
  // nothing, c is new, b repeats.
  answerWith('a', 'source', 'b', 'a', undefined, 'c', 'b');
  const slots = await findCoordinatingColors(asked, () => {});
  expect(slots.map(({ wrapper, hide }) => (hide ? '-' : wrapper?.product.uuid))).toEqual(
    'a - b - - c -'.split(' '),
  );
});

it('shows what it has found when a search fails, but gives no answer to keep', async () => {
  answerWith('a', new Error('No network'), 'b', 'c', 'd', 'e', 'f');
  const show = jest.fn();
  await expect(findCoordinatingColors(asked, show)).rejects.toThrow('No network');
  // The failed second slot stays without a wrapper, while the searches after it still fill theirs.
  expect(
    show.mock.lastCall?.[0].map(({ wrapper }: { wrapper?: typeof asked.source }) => wrapper?.product.uuid),
  ).toEqual(['a', undefined, 'b', 'c', 'd', 'e', 'f']);
});
