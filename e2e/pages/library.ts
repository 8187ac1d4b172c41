/*
 * Puts the library stores and a seeding function on globalThis.library, so that code run in the
 * page can fill them without using the screens. saveLibrary saves the product group first and then
 * its products in batches, each with the same grey reading. The app is exported from here too, so
 * loading it as LibraryPage also sets the global.
 */
import { ColorReading } from '@/color/ColorReading';
import { LibraryDataStore } from '@/datastore/library/LibraryDataStore';
import { ProductCompositionDetail } from '@/datastore/library/ProductCompositionDetail';
import { readProductGroup } from '@/datastore/library/ProductGroup';
import { QPSyncMan } from '@/datastore/library/QPSyncMan';

/** As a Brantix 1 measures a grey. */
const measuredGrey = () => {
  // 31 points in steps of 10 from 400 end at 700.
  const curve = { start: 400, step: 10, curve: Array(31).fill(0.2) };
  const reading = ColorReading.fromJSON({
    model: '11.0',
    batch: 'bx1-1',
    serial: 'test',
    ...curve,
    batched_curves: [{ batch: 'bx1-1', curve }],
  });
  return ProductCompositionDetail.FromColorReading(reading, 'owner@example.com');
};

/** Stores a library of so many products, all of them measured. */
async function saveLibrary(dbid: string, count: number): Promise<void> {
  const updated_at = new Date().toISOString();
  const group = readProductGroup({ dbid, name: dbid, product_count: count, updated_at });
  if (group) await LibraryDataStore.saveProductGroup(group);
  // The trip through JSON turns the detail into plain data. It is made once, and all documents
  // share the array.
  const composition_details = [JSON.parse(JSON.stringify(measuredGrey()))];
  const toDocument = (number: number) => {
    // Numbers count from 1 and sort_order from 0: product 1 is Grey 1 with code A1 and sort_order
    // "0".
    const [name, code] = [`Grey ${number}`, `A${number}`];
    const attributes = { name, code, vendor: 'Example Coatings', sort_order: String(number - 1) };
    return {
      dbid: `${dbid}-${number}`,
      collection_uuids: [dbid],
      composition_details,
      updated_at,
      product_attributes: Object.entries(attributes).map(([attr_key, attr_value]) => ({
        attr_key,
        attr_value,
      })),
      sorts: { name, code, vendor_order: number },
    };
  };
  // 2500 products go in as 1000, 1000 and 500. A count of 0 saves the group alone.
  for (let start = 0; start < count; start += 1000) {
    const length = Math.min(1000, count - start);
    const documents = Array.from({ length }, (_, index) => toDocument(start + index + 1));
    await LibraryDataStore.saveProducts(dbid, documents);
  }
}

const facilities = { LibraryDataStore, QPSyncMan, saveLibrary };

declare global {
  var library: typeof facilities;
}
globalThis.library = facilities;

/** The app itself, with the store of product libraries on the page. */
export { App as LibraryPage } from '@/start/App';
