/*
 * Answers the calls of the print-quality service from a fixed list of products, whose objects have
 * tracks. Handlers return plain text or JSON as text, and a failed check leaves as a
 * `ServiceError`. Only an upload writes: it is checked against that list first, so a file that
 * fails is not kept.
 */
import type { JsonRecord } from '@/lib/json';
import { wavelengths } from '@/platform/simulator/surfaceSamples';
import { printProducts } from '../seed/printQuality';
import { asNumber, asObject, asText } from '../server/input';
import { ServiceError } from '../server/ServiceError';
import { keepEvent } from '../store/events';
import type { ServiceDatabase } from '../store/openDatabase';

/**
 * Turns a lookup without a result into `qi-not-found`, so that callers can go from product to
 * object to track without checks of their own.
 */
function found<Item>(item: Item | undefined): Item {
  if (!item) throw new ServiceError('qi-not-found');
  return item;
}

const findProduct = (id: unknown) => found(printProducts.find(({ ProductID }) => ProductID === id));

const texts = ['Created', 'Illuminant', 'Observer', 'Name'];
const numbers = ['L', 'A', 'B'];

function checkMeasurement(file: JsonRecord): void {
  const { objects } = findProduct(file.ProductID);
  const { Tracks } = found(objects.find(({ ObjectID }) => ObjectID === file.ObjectID));
  found(Tracks.find(({ TrackID }) => TrackID === file.TrackID));

  const spectral = asObject(file.Spectral);
  const values = [
    ...numbers.map((name) => file[name]),
    ...wavelengths.map((wavelength) => spectral[`NM_${wavelength}`]),
  ];
  // The numbers arrive as text. `parseFloat` makes 52.1 of "52.1" and NaN of a word, and
  // `asNumber` gets either. The result is dropped, as the file is stored the way it came.
  for (const value of values) asNumber(Number.parseFloat(asText(value)));
  if (texts.some((name) => asText(file[name]) === '')) throw new ServiceError('qi-bad-request');
}

/** What the print-quality service can do, with the text of each result. */
export const operations: Record<string, (database: ServiceDatabase, input: unknown) => string> = {
  TestConnection: () => 'Connected',

  GetProducts: () =>
    JSON.stringify(printProducts.map(({ ProductID, ProductName }) => ({ ProductID, ProductName }))),

  GetObjects: (_database, input) =>
    JSON.stringify(findProduct(asObject(asObject(input).Product).ProductID).objects),

  UploadMeasurement(database, input) {
    const file = asObject(asObject(input).File);
    checkMeasurement(file);
    keepEvent(database, 'measurement', file);
    return 'File Uploaded';
  },
};
