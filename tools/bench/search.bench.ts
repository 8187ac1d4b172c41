/*
 * Times searches in the large sample library by colour, by text and for its filters, next to a
 * plain loop over lists of numbers. `open` prepares the library and reads its colours one time for
 * all benchmarks, so whichever runs first also waits for that. Each colour search takes another
 * colour through the counter behind `nextOf`. What the searches find is thrown away; only the time
 * they take matters.
 */
import { once } from '../../src/lib/once';
import { chainsOfMatrix } from '../../src/search/engine/batchingChain';
import { readFilterIndex } from '../../src/search/engine/filterIndex';
import { matchPriorityMatrix } from '../../src/search/engine/matchPriorityMatrix';
import { searchLibrary } from '../../src/search/engine/searchLibrary';
import { selectRows } from '../../src/search/engine/selectRows';
import { openLibrary } from '../libraries/openLibrary';
import { libraryFiles } from '../libraries/sampleFiles';
import { ensureSampleLibraries } from '../libraries/sampleLibraries';

const chains = chainsOfMatrix(matchPriorityMatrix);

/** The library with colours from all over it. */
const open = once(async () => {
  await ensureSampleLibraries();
  const library = openLibrary(libraryFiles(9002).database);
  const colors = await selectRows<{ L: number; a: number; b: number }>(
    library,
    'SELECT d50_l AS L, d50_a AS a, d50_b AS b FROM product_colors WHERE batch_id = 1',
  );
  // One typed array per coordinate, in the order of `colors`: the same place in all three lists is
  // the same colour.
  const [Ls, as, bs] = (['L', 'a', 'b'] as const).map((key) =>
    Float64Array.from(colors, (color) => color[key]),
  );
  return { library, colors, lists: { Ls, as, bs } };
});

let searches = 0;
/**
 * Strides through the list instead of walking it: of 40 000 items the first call takes place 7919,
 * the second 15 838, and the sixth wraps round to 7514. As 7919 is prime, no place repeats before
 * all have had their turn, unless the length is a multiple of it.
 */
const nextOf = <Item>(items: readonly Item[]) => items[(++searches * 7919) % items.length];

interface Origin {
  model?: string;
  batches: string[];
}

const scan: Origin = { model: '16.0', batches: ['cz2-2', '95', '99'] };
const product: Origin = { batches: ['95', '99', 'cz2-2', 'bx1-1', 'bx1-2'] };

const searchByColor =
  (illuminant: string, observer: string, { model, batches }: Origin) =>
  async () => {
    const { library, colors } = await open();
    const lab = { ...nextOf(colors), illuminant, observer, model };
    // The same colour is asked for once per batch, so `scan` makes three labs and `product`, which
    // has no model, five.
    const batchedLabs = batches.map((batch) => ({ ...lab, batch }));
    await searchLibrary(
      library,
      {
        colorTerm: { batchedLabs, auxSearchLab: lab, model },
        colorSearchOpts: { illuminant, observer },
        maxDeltaE: 10,
        limit: 20,
      },
      chains,
    );
  };

export const benchmarks = [
  {
    name: 'search 40 000 products by colour, D65 10° (limit: 25 ms)',
    run: searchByColor('D65', 'TEN_DEGREE', scan),
  },
  {
    name: 'search 40 000 products by colour, D50 2° (limit: 25 ms)',
    run: searchByColor('D50', 'TWO_DEGREE', scan),
  },
  {
    name: 'search 40 000 products by the colour of a product, D50 2° (limit: 25 ms)',
    run: searchByColor('D50', 'TWO_DEGREE', product),
  },
  {
    name: 'search: nearest of the same colours in plain lists of numbers, for comparison',
    run: async () => {
      const { colors, lists } = await open();
      const { Ls, as, bs } = lists;
      const { L, a, b } = nextOf(colors);
      let nearest = Number.POSITIVE_INFINITY;
      for (let place = 0; place < Ls.length; place++) {
        const distance = (Ls[place] - L) ** 2 + (as[place] - a) ** 2 + (bs[place] - b) ** 2;
        // Squares are enough to compare by, so no root is taken. A distance of 0 is the colour
        // itself or its equal, which would otherwise win each time.
        if (distance > 0 && distance < nearest) nearest = distance;
      }
      if (nearest === Number.POSITIVE_INFINITY) throw new Error('The library has one colour only');
    },
  },
  {
    name: 'search 40 000 products by text (limit: 200 ms)',
    run: async () =>
      void (await searchLibrary((await open()).library, { textTerm: 'blue', limit: 20 }, chains)),
  },
  {
    name: 'search: filters of 40 000 products (limit: 200 ms)',
    run: async () => void (await readFilterIndex((await open()).library)),
  },
];
