import type { BatchedSpectrum } from '@/color/BatchedSpectrum';
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getScan } from '@/color/items/getScan';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import type { DateLike } from '@/i18n/dates';
import { reduxTargetBatch } from '@/instrument/modes/reduxTargetBatch';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { recordOf } from '../ExportedRecord';
import { nameOfColor, nameOfSide } from '../nameOfSide';
import { colorReadingCanExportCurve, curveOf } from './curvePermission';
import { readExportedPair } from './readExportedPair';

// All take the batch in which the running export reads its colours.

/** One curve to write, without its scan, which takes a hundred times as much memory. */
export interface ExportedCurve {
  /** May be empty. */
  name: string;
  createdAt: DateLike;
  /** Fractions from 400 nm on, each 10 nm. */
  spectrum: readonly number[];
  /** The number of the instrument; empty for a product. */
  serial: string;
  model: string;
  batch: string;
  uuid: string;
}

export interface ComparedCurve extends ExportedCurve {
  /** To the standard. */
  dE2000: number;
}

/** A standard and what has been compared with it. */
export interface ExportableItem {
  standard: ExportedCurve;
  samples?: readonly ComparedCurve[];
}

export interface ExportedPair {
  standard?: ColorWrapper | null;
  sample?: ColorWrapper | null;
}

const exportableOf = ({ curve, model, batch }: BatchedSpectrum) => ({
  createdAt: new Date(),
  spectrum: curve,
  serial: '',
  model: model ?? '',
  batch: batch ?? '',
});

/** A saved comparison holds the reading of a saved scan without the record around it. */
const idOf = (reading: Scan | ColorReading): string | undefined =>
  reading.extra_data_scan_id || (reading instanceof Scan ? reading.uuid : undefined);

/** Nothing when the curve may not leave the app. */
export function spectralReadingToExportable(
  reading: Scan | ColorReading,
  uuid?: string,
  batch = reduxTargetBatch(),
): ExportedCurve | undefined {
  const curve = colorReadingCanExportCurve(reading, batch) && curveOf(reading, batch);
  if (!curve) return undefined;
  const exportable = exportableOf(curve);
  return {
    ...exportable,
    name: reading.name(),
    serial: reading.serial ?? '',
    model: exportable.model || (reading.model ?? ''),
    uuid: uuid ?? idOf(reading) ?? CreateUUID(),
  };
}

export function productColorToExportable(
  color: ColorProvider | null | undefined,
  name = '',
  uuid?: string,
  batch = reduxTargetBatch(),
): ExportedCurve | undefined {
  const curve = curveOf(color, batch);
  return curve && { ...exportableOf(curve), name, uuid: uuid ?? CreateUUID() };
}

export function productToExportable(product: Product, batch = reduxTargetBatch()): ExportedCurve[] {
  if (isCorvaneProduct(product)) return [];
  const name = product.name();
  return product.colors().flatMap((color) => productColorToExportable(color, name, undefined, batch) ?? []);
}

/** Nothing for what can have no curve: a picture, a colour of the web, a product that may not be exported. */
export function paletteItemToExportables(
  item: PaletteItem,
  batch = reduxTargetBatch(),
): ExportableItem[] | undefined {
  const { scan, _product: product, itemName, locallyCreatedAt: createdAt } = item;
  if (isCorvaneProduct(item)) return undefined;
  if (scan) {
    const standard = spectralReadingToExportable(scan, undefined, batch);
    return standard && [{ standard: { ...standard, name: itemName, createdAt } }];
  }
  if (!product) return undefined;
  return productToExportable(product, batch).map((standard) => ({ standard: { ...standard, createdAt } }));
}

function wrapperToExportable(wrapper: ColorWrapper, batch: string): ExportedCurve | undefined {
  const reading = getScan(recordOf(wrapper));
  if (!reading) return productColorToExportable(wrapper.selectedColor(), '', undefined, batch);
  const curve = spectralReadingToExportable(reading, undefined, batch);
  return curve && { ...curve, name: nameOfColor(wrapper) };
}

function pairToExportables(
  { standard, sample }: ExportedPair,
  wantedBatch: string,
): { standard?: ExportedCurve; samples?: ComparedCurve[] } {
  if (!standard || isCorvaneProduct(standard) || isCorvaneProduct(sample)) return {};
  const { batch, hasCurves, dE2000 } = readExportedPair(sample, standard, wantedBatch);
  if (!sample || !hasCurves) return { standard: wrapperToExportable(standard, wantedBatch) };
  const standardCurve = wrapperToExportable(standard, batch);
  const sampleCurve = wrapperToExportable(sample, batch);
  return {
    standard: standardCurve && { ...standardCurve, name: nameOfSide('standard', standard) },
    samples: sampleCurve && [{ ...sampleCurve, name: nameOfSide('sample', sample), dE2000 }],
  };
}

/** Each comparison gives an id of its own to a scan that was never saved by itself, and to a product's colour. */
function originOf(wrapper: ColorWrapper, { uuid, spectrum }: ExportedCurve): string {
  const reading = getScan(recordOf(wrapper));
  const origin = reading
    ? [reading.serial, reading.created_at, ...spectrum]
    : [wrapper.product?.uuid ?? uuid, wrapper.selectedIndex];
  return origin.join();
}

/** What has been compared with the same colour comes together. */
export function wrappersToExportables(
  pairs: readonly (ExportedPair | null | undefined)[],
  batch = reduxTargetBatch(),
): ExportableItem[] {
  // A colour has another curve in each batch.
  const items = new Map<string, { standard: ExportedCurve; samples: ComparedCurve[] }>();
  const idOfOrigin = new Map<string, string>();
  for (const pair of pairs) {
    const { standard, samples = [] } = pair ? pairToExportables(pair, batch) : {};
    if (!pair?.standard || !standard) continue;
    const origin = originOf(pair.standard, standard);
    const id = idOfOrigin.get(origin) ?? standard.uuid;
    idOfOrigin.set(origin, id);
    const key = `${id} ${standard.batch}`;
    const item = items.get(key) ?? { standard, samples: [] };
    items.set(key, item);
    item.samples.push(...samples);
  }
  return [...items.values()];
}
