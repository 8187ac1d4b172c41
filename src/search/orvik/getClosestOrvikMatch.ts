/*
 * Finds the notation closest to a scan along two paths. The library path loads filters, selects
 * the notation collection and lets the product search rank the matches; the dataset path measures
 * the colour difference to each entry itself. The second takes over when the filters or the
 * collection are missing, or when the first fails without a connection.
 */
import { CurrentUser } from '@/account/CurrentUser';
import type { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorReading } from '@/color/ColorReading';
import { ColorDelta } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import { type OrvikDatasetEntry, orvikDataset } from '@/color-science/orvik/orvikData';
import { Spectrum } from '@/color-science/Spectrum';
import { network } from '@/platform/network';
import { themeManager } from '@/theme/themeManager';
import { loadOrvikFilterSet, ORVIK_BRANTIX_PACKAGE } from '../filters/libraryFilterSets';
import { ProductSearch } from '../ProductSearch';
import type { ProductSearchResult } from '../ProductSearchResult';
import { ProductManager } from '../packages/ProductManager';
import { productForNotation } from './productForNotation';

/**
 * In lower case, because the names in the library are lowered before they are looked up here.
 */
const orvikCollections = ['orvik 1950', 'orvik 2050'];

/** The Brantix edition has a package of its own for the notations; elsewhere they are part of the active one. */
async function loadFilters() {
  if (!themeManager.isBrantix) {
    const filters = await ProductManager.fetchAllFilters({
      isInspirationFilterSet: false,
      online_mode: 'offline',
    });
    return { filters, library: undefined };
  }
  const library = CurrentUser.subscriptions.find(
    ({ package_id }) => package_id === ORVIK_BRANTIX_PACKAGE.package_id,
  );
  // Without a subscription to the package the filters stay undefined, which sends the caller to
  // the dataset.
  return { filters: library && (await loadOrvikFilterSet(library)), library };
}

/** How notations look to the instruments that measure curves: with their gloss or without it. */
const curveOfBatch = [
  ['bx1-1', 'bx1-1'],
  ['cz2-2', 'bx1-1'],
  ['bx1-2', 'bx1-2'],
  ['bx1-3', 'bx1-2'],
] as const;

/**
 * Falls back to the first Lab when none has both the light and the observer, and gives undefined
 * only for an empty list.
 */
const labUnder = (labs: BatchedLabColor[], light: Illuminant, eye: Observer) =>
  labs.find(({ illuminant, observer }) => illuminant === light && observer === eye) ?? labs.at(0);

/** What to compare with each notation: the same light, and the same kind of instrument, as in the reading. */
function comparableLabs({
  batched_labs,
}: ColorReading): [BatchedLabColor, (entry: OrvikDatasetEntry) => Lab] | undefined {
  const labsOf = (wanted: string) => batched_labs.filter(({ batch }) => batch === wanted);
  // A colorimeter Lab takes precedence over curves, even if the reading has both.
  const colorimeterLab = labUnder(labsOf('95'), 'D50', 'TWO_DEGREE');
  if (colorimeterLab) return [colorimeterLab, ({ lab }) => lab];

  // The order of the table decides: a reading with "bx1-2" and "bx1-1" is compared through
  // "bx1-1".
  for (const [batch, curve] of curveOfBatch) {
    const lab = labUnder(labsOf(batch), 'D65', 'TEN_DEGREE');
    if (!lab) continue;
    // The curve is worked out under the conditions of the Lab that was found, not under D65 and
    // ten degrees, so both sides match even when labUnder fell back to another light.
    return [lab, ({ curves }) => new Spectrum(400, 10, curves[curve]).toLab(lab.illuminant, lab.observer)];
  }
  return undefined;
}

/**
 * Goes through the whole dataset and keeps the smallest difference; of two equal ones the earlier
 * entry stays. A reading without a comparable batch gives undefined.
 */
function closestOfDataset(reading: ColorReading): ProductSearchResult | undefined {
  const comparable = comparableLabs(reading);
  if (!comparable) return undefined;
  const [lab, labOf] = comparable;
  let closest: { notation: string; delta_e: number } | undefined;
  for (const entry of orvikDataset()) {
    const delta_e = ColorDelta.cie2000Lab(lab, labOf(entry));
    if (!closest || delta_e < closest.delta_e) closest = { notation: entry.orvik.notation, delta_e };
  }
  const product = closest && productForNotation(closest.notation);
  return product && { productWithSelectedColor: product.asWrapper(), delta_e: closest?.delta_e };
}

async function closestOfLibrary(reading: ColorReading): Promise<ProductSearchResult | undefined> {
  const { filters, library } = await loadFilters();
  const collection = filters?.availableFilters.find(({ v = '' }) =>
    orvikCollections.includes(v.toLowerCase()),
  );
  if (!filters || !collection) return closestOfDataset(reading);

  // Has to finish before selectedFilters is read below, or the search would not be narrowed to the
  // notations.
  await filters.selectFilter(collection);
  const search = ProductSearch.ProductSearch(filters.online_mode);
  // Points the search at the notation package, which need not be the active one.
  if (library) {
    search.color_search_opts.subscription_id = String(library.id);
    search.color_search_opts.package_id = String(library.package_id);
  }
  search.colorSearchTerm = reading.toColorSearchTerm();
  search.limit = 30;
  search.filter_descriptors = filters.selectedFilters;
  // Relies on the order of the results; an empty answer gives undefined and does not lead to the
  // dataset.
  return (await search.search()).results[0];
}

/**
 * The notation closest to a scan, as a product: from the user's library where it has them, else, and without a
 * network, from our own data.
 */
export async function getClosestOrvikMatch(reading: ColorReading): Promise<ProductSearchResult | undefined> {
  try {
    // The await keeps a rejection inside the try; a bare return would pass it by the catch.
    return await closestOfLibrary(reading);
  } catch (error) {
    // With a connection the failure is reported to the caller and not covered by an answer from
    // the dataset.
    if ((await network.state()).isConnected) throw error;
    return closestOfDataset(reading);
  }
}
