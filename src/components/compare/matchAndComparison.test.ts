/*
 * Checks that the difference a search reports for its match is the one that a comparison of the
 * same pair gives, in the expected batch. Small libraries with one grey each are written to a
 * temporary folder, and the app's search is wired to the engine that reads them. Each case scans
 * once with a simulated instrument, then searches and compares in one library after the other
 * under two lights.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { type Conditions, standardConditions } from '@/color-science/conditions';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { provideQuilletColor } from '@/platform/nativeModules';
import { type Instrument, newInstrument } from '@/platform/simulator/Instrument';
import { scanColor } from '@/platform/simulator/scan';
import { createProductSearch } from '@/search/createProductSearch';
import { chainsOfMatrix } from '@/search/engine/batchingChain';
import { matchPriorityMatrix } from '@/search/engine/matchPriorityMatrix';
import { searchLibrary } from '@/search/engine/searchLibrary';
import { toResultRow } from '@/search/quilletColor/toResultRow';
import { toSearchRequest } from '@/search/quilletColor/toSearchRequest';
import { allBatches, usualBatches } from '../../../tools/libraries/batches';
import type { LibraryColor } from '../../../tools/libraries/LibraryProduct';
import { type OpenLibrary, openLibrary } from '../../../tools/libraries/openLibrary';
import { writeLibrary } from '../../../tools/libraries/writeLibrary';
import { CompareDeltaHelper } from './CompareDeltaHelper';

const { M0, M1, M2, M3, SCI, SCE } = MeasurementMode;
const deltaEType = 'de_76';
const daylight: Conditions = { illuminant: 'D65', observer: 'TEN_DEGREE' };

/** An instrument sees another grey in each batch: the difference tells in which one it was compared. */
const surface = {
  surface: 0.9,
  batches: Object.fromEntries(allBatches.map((batch, index) => [batch, 0.21 + index / 100])),
};

/**
 * Made once for the whole run and removed in afterAll.
 */
const folder = mkdtempSync(join(tmpdir(), 'match-'));

/**
 * Writes a library of one product with one color and opens it. The name becomes the file name, the
 * uuid and the product's name, so each library needs its own.
 */
function libraryOf(name: string, color: LibraryColor, batches?: readonly string[]): OpenLibrary {
  const path = join(folder, `${name}.db`);
  const product = { uuid: name, attributes: { name }, filters: {}, colors: [color] };
  writeLibrary([product], path, { packageId: 1, batches });
  return openLibrary(path);
}

/**
 * The same reflectance at all 31 points makes a neutral grey, so that only the lightness can
 * differ.
 */
const grey = { curve: Array(31).fill(0.2) };
/**
 * The order counts: the first batch in a row of the table belongs to the first library, and so on.
 * The third has no curve, but a lab of the same grey: 116 · ∛0.2 − 16 = 51.84.
 */
const libraries = [
  libraryOf('usual', grey, usualBatches),
  libraryOf('measured in all batches', grey, allBatches),
  libraryOf('without curves', { lab: { L: 51.84, a: 0, b: 0 }, batches: ['95', 'bx1-2', 'cz2-2'] }),
];

/**
 * The search reads this variable at each call, so a new value switches the library without wiring
 * the search again.
 */
let library = libraries[0];

beforeAll(() => {
  joinApp();
  provideTestEnvironment();
  const chains = chainsOfMatrix(matchPriorityMatrix);
  // Requests and results pass through the converters on both sides of the engine, so that these
  // are tested along with it.
  const search = async (request: unknown) =>
    (await searchLibrary(library, toSearchRequest(request), chains)).map(toResultRow);
  provideQuilletColor(() => ({ search, addListener: () => {} }) as never);
});

// The databases are closed first, as some systems refuse to delete a file that is open.
afterAll(() => {
  for (const { close } of libraries) close();
  rmSync(folder, { recursive: true });
});

/**
 * The target batch is read from the app's state at the time of the call, so the mode, the device
 * and the batches of the scan have to be set before.
 */
async function findMatch(scan: ColorReading, conditions: Conditions) {
  const search = createProductSearch({
    searchWrapper: scan.asWrapper(),
    filters: [],
    conditions: { ...conditions, deltaEType, targetBatch: reduxTargetBatch() },
  });
  // Each library holds a single product, so the first result is the one to compare.
  return (await search.search()).results[0];
}

/** The batches are those of the libraries above; none where the search takes the closest of several. */
it.each<[string, string, MeasurementMode, (string | undefined)[], Partial<Instrument>?]>([
  ['Color Zephor 1', '4.1', M2, ['95', '95', '95']],
  ['Color Zephor 2', '16.0', M2, ['cz2-2', 'cz2-2', 'cz2-2']],
  ['Color Zephor 3', '16.2', M2, ['cz2-2', 'cz2-2', 'cz2-2']],
  ['Color Zephor 3', '16.2', SCI, ['bx1-2', 'bx1-2', 'bx1-2']],
  ['Color Zephor Pro', '12.0', SCI, ['bx1-2', 'bx1-3', 'bx1-2']],
  ['Color Zephor Pro', '12.0', M2, ['95', undefined, '95']],
  ['Brantix 1', '11.0', SCE, ['bx1-1', 'bx1-1', undefined]],
  ['Brantix 1 Pro', '11.1', SCI, ['bx1-2', 'bx1-2', 'bx1-2']],
  ['Brantix 2', '13.0', M2, ['cz2-2', 'cz2-2', 'cz2-2']],
  ['Brantix 2 without M2', '13.0', M1, ['cz2-2', 'cz2-1', 'cz2-2'], { batch: 'cz2-1', batches: ['cz2-1'] }],
  ['Brantix 3', '17.0', SCI, ['bx1-2', 'bx1-2', 'bx1-2']],
  ['Brantix 3', '17.0', SCE, ['bx1-1', 'bx1-1', undefined]],
  ['Brantix 3', '17.0', M0, ['cz2-2', 'cz2-0', 'cz2-2']],
  ['Brantix 3', '17.0', M1, ['cz2-2', 'cz2-1', 'cz2-2']],
  ['Brantix 3', '17.0', M2, ['cz2-2', 'cz2-2', 'cz2-2']],
  ['Brantix 3', '17.0', M3, ['cz2-2', 'cz2-3', 'cz2-2']],
])('%s (%s) in %s: a match differs as its comparison', async (_, model, mode, batches, changes = {}) => {
  // The library grey is 0.2, while the instrument sees 0.21 in the first of allBatches, 0.22 in
  // the second and so on. Each batch thus lies at its own distance from the library. The changes
  // come after the defaults of the model and override them.
  const instrument = { ...newInstrument(model, 'sim'), ...changes, surfaces: [surface] };
  const scan = ColorReading.fromJSON(scanColor(instrument).record);
  // Mode, device and batches come before the loop, because reduxTargetBatch takes no arguments and
  // finds them in the app's state.
  storeActions.setMeasurementMode(mode);
  storeActions.setLastConnectedDevice({ peripheral_id: 'sim', serial: 'sim', deviceModel: '', model });
  await MeasurementModeManager.updateBatchesFromScan(scan.batched_labs, model);

  for (const [index, batch] of batches.entries()) {
    library = libraries[index];
    // Without an expected batch the list of conditions is empty, and this library is passed over.
    for (const conditions of batch ? [daylight, standardConditions] : []) {
      const match = await findMatch(scan, conditions);
      MeasurementModeManager.ensureMeasurementModeForWrapper(match.productWithSelectedColor);
      const comparison = new CompareDeltaHelper({
        illuminantMode: conditions.illuminant,
        observerMode: conditions.observer,
        deltaEType,
        targetBatch: reduxTargetBatch(),
        standardWrapper: match.productWithSelectedColor,
        sampleWrapper: scan.asWrapper(),
      });
      // The two digits of closeTo allow a gap of less than 0.005. A match without a delta counts
      // as 0.
      expect(comparison).toMatchObject({ batch, deltaE: expect.closeTo(match.delta_e ?? 0, 2) });
    }
  }
});
