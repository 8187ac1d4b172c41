/*
 * Writes small libraries to database files in a temporary folder, searches them through
 * `searchLibrary` and compares what comes back, mostly as codes in order. Helpers describe the
 * products and the colour to look for, and `search` puts a code in place of each found product.
 * The databases share one folder and stay open until the tests are over, so that several cases can
 * use `greys`.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { LibraryProduct } from '../../../tools/libraries/LibraryProduct';
import { type OpenLibrary, openLibrary } from '../../../tools/libraries/openLibrary';
import { greyLibrary } from '../../../tools/libraries/products/greys';
import { writeLibrary } from '../../../tools/libraries/writeLibrary';
import { chainsOfMatrix } from './batchingChain';
import { matchPriorityMatrix } from './matchPriorityMatrix';
import { searchLibrary } from './searchLibrary';
import type { ColorTerm, SearchRequest } from './searchRequest.types';

const chains = chainsOfMatrix(matchPriorityMatrix);
const folder = mkdtempSync(join(tmpdir(), 'search-'));
/**
 * Its length names the next file, so a library has to be added before another one is written.
 */
const opened: OpenLibrary[] = [];

function libraryOf(products: readonly LibraryProduct[], batches?: string[]): OpenLibrary {
  const path = join(folder, `${opened.length}.db`);
  writeLibrary(products, path, { packageId: 1, batches });
  const library = openLibrary(path);
  opened.push(library);
  return library;
}

afterAll(() => {
  for (const library of opened) library.close();
  rmSync(folder, { recursive: true });
});

const product = (code: string, ...colors: LibraryProduct['colors']): LibraryProduct => ({
  uuid: `uuid of ${code}`,
  attributes: { name: `Colour ${code}`, code },
  filters: {},
  colors,
});

const grey = (L: number, ...batches: string[]) => ({
  lab: { L, a: 0, b: 0 },
  batches: batches.length > 0 ? batches : undefined,
});

const colorTerm = (L: number, model: string, ...batches: string[]): ColorTerm => ({
  batchedLabs: batches.map((batch) => ({
    L,
    a: 0,
    b: 0,
    batch,
    model,
    illuminant: 'D50',
    observer: 'TWO_DEGREE',
  })),
  model,
});

async function search(library: OpenLibrary, request: SearchRequest, usedChains = chains) {
  const results = await searchLibrary(library, request, usedChains);
  return results.map(({ product: { product_attributes }, ...match }) => ({
    ...match,
    code: product_attributes.find(({ k }) => k === 'code')?.v,
  }));
}

const codes = async (library: OpenLibrary, request: SearchRequest) =>
  (await search(library, request)).map(({ code }) => code);

const greys = libraryOf(greyLibrary());
/**
 * Its lightness is that of T-2, which therefore comes first with a difference of 0.
 */
const greyTerm = colorTerm(52.9495, '11.1', 'bx1-2');

describe('search by colour', () => {
  it('ranks by difference and stops at the largest one asked for', async () => {
    const found = await search(greys, { colorTerm: greyTerm, maxDeltaE: 30 });
    expect(found.map(({ code }) => code)).toEqual(['T-2', 'T-1', 'T-3', 'T-4']);
    [0, 1.0938, 2.0409, 19.1391].forEach((deltaE, place) => {
      expect(found[place].deltaE).toBeCloseTo(deltaE, 2);
    });
    // T-4 is 19.1391 away: within 30, but not within 10.
    expect(await codes(greys, { colorTerm: greyTerm, maxDeltaE: 10 })).toEqual(['T-2', 'T-1', 'T-3']);
  });

  it.each<[string, { k: string; v: string }[], string[]]>([
    [
      'values of one key are alternatives, keys must all hold',
      [
        { k: 'brand', v: 'Alpha' },
        { k: 'brand', v: 'Beta' },
        { k: 'finish', v: 'Matte' },
      ],
      ['T-1', 'T-3'],
    ],
    ['letter case does not matter', [{ k: 'Brand', v: 'alpha' }], ['T-2', 'T-1']],
    ['a value that the library lacks lets nothing pass', [{ k: 'brand', v: 'Omega' }], []],
  ])('filters: %s', async (_, filters, expected) => {
    // Alpha alone gives T-2 and T-1. With Matte asked for as well T-2 drops out, and Beta lets T-3
    // in.
    expect(await codes(greys, { colorTerm: greyTerm, filters })).toEqual(expected);
  });

  it('prefers the better batch to the smaller difference', async () => {
    const library = libraryOf([product('A', grey(53, '95'), grey(51, '99'))]);
    // Both Labs are at 50, so batch 95 is 3 off in lightness and batch 99 only 1. Still 95 has to
    // decide; it is the first colour, hence index 0.
    const [match] = await search(library, { colorTerm: colorTerm(50, '4.0', '95', '99') });
    expect(match).toMatchObject({ matchingBatch: '95', matchedColorIndex: 0, matchPriorityValue: 1 });
    expect(match.deltaE).toBeGreaterThan(2);
  });

  it('does so also when a worse batch is the close one', async () => {
    const library = libraryOf([
      product('A', grey(53, '95'), grey(56, 'cz2-2')),
      product('B', grey(51, 'cz2-2')),
    ]);
    // The scan's 95 hits A's exactly at 53, but cz2-2 goes first: there A is 6 off in lightness
    // (56 against 50) and B only 1. Even when a single match is needed, A must not be ranked by
    // its close 95.
    const scan = colorTerm(50, '16.0', 'cz2-2');
    scan.batchedLabs.push(...colorTerm(53, '16.0', '95').batchedLabs);
    expect(await codes(library, { colorTerm: scan, limit: 1 })).toEqual(['B']);
  });

  it('finds the closest by a chain that names models, too', async () => {
    const entry = { type: 'match', batch: '95', model: null };
    const priorities = [
      { ...entry, priority: 1, input_batch: '95', input_model: '4.0' },
      { ...entry, priority: 2, input_batch: 'cz2-2', input_model: null },
    ];
    const library = libraryOf([product('A', grey(52, '95')), product('B', grey(54, '95'))]);
    const scan = colorTerm(50, '16.0', 'cz2-2');
    // By this Lab B is an exact hit at 54; by the one at 50, A would win, 2 off against 4. B in
    // front shows that the first entry applies to a Lab without a model, too.
    scan.batchedLabs.push({ ...scan.batchedLabs[0], L: 54, batch: '95', model: null });
    const namingModels = chainsOfMatrix({ v1: { '16.0': { name: '', priorities } } });
    expect(await search(library, { colorTerm: scan, limit: 1 }, namingModels)).toMatchObject([{ code: 'B' }]);
  });

  it.each([
    ['the asked light', { curve: Array(31).fill(0.2) }, 'F2 TEN_DEGREE'],
    ['D50 and 2° where the library knows nothing else', grey(51.84, 'cz2-2'), 'D50 TWO_DEGREE'],
  ])('compares under %s', async (_, color, expected) => {
    const lab = { L: 50, a: 0, b: 0, batch: 'cz2-2' };
    // A curve can be turned into a Lab for F2 and 10°, a Lab under D50 can't, so the second case
    // falls back to the scan's D50 Lab. The small "f2" also checks that the asked light is put in
    // capitals.
    const [match] = await search(libraryOf([product('A', color)]), {
      colorTerm: {
        batchedLabs: [
          { ...lab, illuminant: 'D50', observer: 'TWO_DEGREE' },
          { ...lab, illuminant: 'F2', observer: 'TEN_DEGREE' },
        ],
        model: '16.0',
      },
      colorSearchOpts: { illuminant: 'f2', observer: 'TEN_DEGREE' },
    });
    for (const matched of [match.inputLab, match.matchingLab]) {
      expect(`${matched?.lab.illuminant} ${matched?.lab.observer}`).toBe(expected);
    }
  });

  it('lists colours that the library knows under D50 and 2° only among the others', async () => {
    // A flat curve of 0.2 has a lightness of 116 · ∛0.2 − 16 ≈ 51.8, one of 0.3 about 61.7. Seen
    // from 50.5 they follow the exact grey in this order, while the one at 90 ends up just beyond
    // 30.
    const reflecting = (share: number) => ({ curve: Array(31).fill(share) });
    const library = libraryOf([
      product('near', reflecting(0.2)),
      product('exact', grey(50.5, 'cz2-2')),
      product('far', reflecting(0.3)),
      product('too far', grey(90, 'cz2-2')),
    ]);
    const lab = { L: 50.5, a: 0, b: 0, batch: 'cz2-2', model: '16.0' };
    const request = {
      colorTerm: {
        batchedLabs: [
          { ...lab, illuminant: 'D50', observer: 'TWO_DEGREE' },
          { ...lab, illuminant: 'D65', observer: 'TEN_DEGREE' },
        ],
        model: '16.0',
      },
      colorSearchOpts: { illuminant: 'D65', observer: 'TEN_DEGREE' },
      maxDeltaE: 30,
    };
    // `rankInSteps` appends the products compared under D50 to those under D65. With "exact" in
    // front, both must have been sorted together before the page is cut.
    expect(await codes(library, request)).toEqual(['exact', 'near', 'far']);
    expect(await codes(library, { ...request, limit: 1, offset: 1 })).toEqual(['near']);
  });

  it('tells of colours that only fit without an instrument, even when these are not wanted', async () => {
    const library = libraryOf([product('A', grey(52, '99'))]);
    const request = {
      colorTerm: { ...colorTerm(50, '11.1', 'bx1-2'), auxSearchLab: { L: 50, a: 0, b: 0 } },
      colorSearchOpts: { disableAdjustedMatching: true },
    };
    // The scan's bx1-2 finds no partner in batch 99, so the first ranking is empty. `rankInSteps`
    // then repeats it with adjusted matching allowed, which compares `auxSearchLab`.
    expect(await search(library, request)).toMatchObject([{ matchingBatch: 'adjusted' }]);
  });

  it('cuts pages from one ranking, equal differences by code', async () => {
    const library = libraryOf(
      ['D', 'B', 'A', 'C', 'E'].map((code) => product(code, grey(code === 'E' ? 51 : 52))),
    );
    // E is nearest at 51; the four at 52 tie and follow by code, not in the order they were
    // written. Offset 6 lies beyond the five products and gives an empty page.
    const page = (offset: number) =>
      codes(library, { colorTerm: colorTerm(50, '16.0', 'cz2-2'), offset, limit: 2 });
    expect([await page(0), await page(2), await page(4), await page(6)]).toEqual([
      ['E', 'A'],
      ['B', 'C'],
      ['D'],
      [],
    ]);
  });
});

it('finds the closest products first, however few are asked for', async () => {
  // Blues, whose differences the formula compresses most.
  const colors = Array.from({ length: 400 }, (_, index) => ({
    lab: { L: 40 + ((index * 7) % 20), a: -5 + ((index * 11) % 30), b: -60 + ((index * 13) % 50) },
  }));
  // The three remainders repeat together after 300 colours, so the last 100 products tie with the
  // first 100.
  const library = libraryOf(colors.map((color, index) => product(String(index), color)));
  const { batchedLabs } = colorTerm(50, '', '95', '99', 'cz2-2');
  const request = { colorTerm: { batchedLabs: batchedLabs.map((lab) => ({ ...lab, a: 10, b: -35 })) } };
  const all = await codes(library, { ...request, maxDeltaE: 10, limit: 400 });
  expect(all.length).toBeGreaterThan(50);
  for (const offset of [0, 5, 40]) {
    // Here the engine is told that 5, 10 or 45 matches are enough and may stop early, yet the page
    // must equal the one cut from the long ranking.
    expect(await codes(library, { ...request, maxDeltaE: 10, offset, limit: 5 })).toEqual(
      all.slice(offset, offset + 5),
    );
  }
});

describe('search without a colour', () => {
  it.each([
    ['part of a name, in any case', 'grey tw', ['T-1', 'T-2', 'T-3']],
    ['a code', 'T-4', ['T-4']],
    ['a text that is no full-text expression', 'grey (tw', []],
    ['nothing but blanks: all products', '  ', ['T-1', 'T-2', 'T-3', 'T-4']],
  ])('finds %s', async (_, textTerm, expected) => {
    expect(await codes(greys, { textTerm })).toEqual(expected);
  });

  it.each([
    ["baker's ch", "Baker's Choice"],
    ['baker ch', 'Baker’s Choice'],
    ["baker's", 'Baker’s Choice'],
    ['baker’s', "Baker's Choice"],
    ['öster', 'Österreich'],
    ['CRÈME caf', 'Café & crème'],
  ])('finds with "%s" the name "%s"', async (textTerm, name) => {
    // These attributes replace those from `product`, so no other name can be hit. Typed words may
    // stop short and change places, as in "CRÈME caf", and straight and curly apostrophes stand
    // for each other.
    const library = libraryOf([{ ...product('A', grey(50)), attributes: { name, code: 'A' } }]);
    expect(await codes(library, { textTerm })).toEqual(['A']);
  });

  it('sorts as asked and cuts the page', async () => {
    const sortDescriptors = [{ sortKey: 'Name', ascending: false }];
    // The offset counts in the sorted list: the last name of the alphabet is skipped, and the next
    // two are returned.
    expect(await codes(greys, { sortDescriptors, limit: 2, offset: 1 })).toEqual(['T-2', 'T-1']);
  });

  it('keeps products and inspirations apart', async () => {
    const library = libraryOf([product('A', grey(50)), { ...product('I', grey(50)), isInspiration: true }]);
    const term = colorTerm(50, '16.0', 'cz2-2');
    // The requests take three ways through the search: everything, by text and by colour. Without
    // a `searchType` each of them means products.
    for (const request of [{}, { textTerm: 'colour' }, { colorTerm: term }]) {
      expect(await codes(library, request)).toEqual(['A']);
      expect(await codes(library, { ...request, searchType: 'inspirations' })).toEqual(['I']);
    }
  });
});
