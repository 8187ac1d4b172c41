import { ColorDelta } from '../../src/color-science/ColorDelta';
import { once } from '../../src/color-science/once';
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
  return { library, colors };
});

let searches = 0;
const nextOf = <Item>(items: readonly Item[]) => items[(++searches * 7919) % items.length];

const searchByColor = (illuminant: string, observer: string) => async () => {
  const { library, colors } = await open();
  const lab = { ...nextOf(colors), illuminant, observer, model: '16.0' };
  const batchedLabs = ['cz2-2', '95', '99'].map((batch) => ({ ...lab, batch }));
  await searchLibrary(
    library,
    {
      colorTerm: { batchedLabs, auxSearchLab: lab, model: '16.0' },
      colorSearchOpts: { illuminant, observer },
      maxDeltaE: 10,
      limit: 20,
    },
    chains,
  );
};

export const benchmarks = [
  {
    name: 'search 40 000 products by colour, D65 10° (limit: 50 ms)',
    run: searchByColor('D65', 'TEN_DEGREE'),
  },
  {
    name: 'search 40 000 products by colour, D50 2° (limit: 50 ms)',
    run: searchByColor('D50', 'TWO_DEGREE'),
  },
  {
    name: 'search: the same colours ranked in memory, for comparison',
    run: async () => {
      const { colors } = await open();
      const color = nextOf(colors);
      const differences = colors.map((other) => ColorDelta.compare('de_2000', color, other));
      differences.sort((a, b) => a - b);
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
