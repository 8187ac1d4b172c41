/*
 * Fills the sample owner's color libraries, which one member shares. `seedColorLibrary` makes a
 * small library with some measured colors, an empty one and one of 2500 products;
 * `addLargeLibrary` adds the largest later and notes it in the `seeds` table, so that it is made
 * once.
 */
import { ColorReading } from '@/color/ColorReading';
import { curveForHex } from '@/color-science/curveForColor';
import { recompute } from '@/search/quilletColor/recompute';
import { makeGroup, setColors } from '../colorLibrary/editGroups';
import { nominalColor } from '../colorLibrary/products';
import type { ServiceSet } from '../store/ServiceSet';

const owner = 'owner@example.com';
const members = ['member@example.com'];
const at = '2026-01-05T09:00:00.000Z';

/** A colour of a product, as an instrument has measured it. */
function measuredDetail(hex: string) {
  const { curve } = curveForHex(hex);
  // The last value goes in twice, as instruments send it: a curve that ends in 0.4, 0.5 ends in
  // 0.4, 0.5, 0.5 here.
  const raw_colors = [...curve, curve[curve.length - 1]];
  const reading = ColorReading.fromJSON({ ...recompute({ serial: 'sim-11.1', raw_colors }), created_at: at });
  const lab = reading.labColor('D50', 'TWO_DEGREE');
  const { L, c, h } = lab.toLCH();
  return {
    percent_composition: 0,
    lch: { L, C: c, H: h },
    hex: lab.toHex(),
    rgb: lab.toRGB().toInteger(),
    entered_by: owner,
    created_at: at,
    updated_at: at,
    adjusted_lab: { d50L: lab.L, d50a: lab.a, d50b: lab.b },
    measured_colors: reading.toMeasuredColors(owner),
  };
}

/** Libraries of products, of which some are measured. */
export function seedColorLibrary({ database }: ServiceSet): void {
  // The accounts must be there already: an UPDATE that finds no row changes nothing and raises no
  // error.
  for (const email of [owner, ...members]) {
    database.run("UPDATE accounts SET cloud_access = 'full' WHERE email = ?", email);
  }
  const common = { owner, members };
  makeGroup(database, { ...common, id: 'test-library', name: 'Test Library', products: 3 });
  const measure = (...products: number[]) =>
    products.map((number) => measuredDetail(nominalColor(number).hex));
  setColors(database, 'test-library-00002', measure(2));
  // This product gets four colors, the nominal ones of products 3 to 6.
  setColors(database, 'test-library-00003', measure(3, 4, 5, 6));
  makeGroup(database, { ...common, id: 'empty-library', name: 'Empty Library', products: 0 });
  makeGroup(database, { ...common, id: 'medium-library', name: '2500 Products', products: 2500 });
}

const largeLibrary = 'large color library';

/** Takes longer than the rest of the server's start, so it is made when somebody looks for libraries. */
export function addLargeLibrary({ database, settings }: ServiceSet): void {
  // A quick look that spares the transaction once the library is there. Without the sample
  // accounts it isn't made, as its owner and member are two of them.
  if (!settings.seedAccounts || database.get('SELECT 1 FROM seeds WHERE name = ?', largeLibrary)) return;
  // The name goes into `seeds` before the library is made, and an insert that changes 0 rows ends
  // the work. Both steps share the transaction, so a failure in `makeGroup` doesn't leave the name
  // behind without its library.
  database.transaction(() => {
    // Another server may have been faster.
    if (database.run('INSERT OR IGNORE INTO seeds (name) VALUES (?)', largeLibrary) === 0) return;
    makeGroup(database, { id: 'large-library', name: '50 000 Products', owner, members, products: 50_000 });
  });
}
