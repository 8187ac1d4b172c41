import { rmSync } from 'node:fs';
import Database from 'libsql';
import { observers } from '@/color-science/conditions';
import { isColorimeterBatch, modelOfBatch, usualBatches } from './batches';
import type { LibraryProduct } from './LibraryProduct';
import { illuminants, type MeasuredLibraryColor, measureColor } from './measureColor';
import { indexes, tables } from './schema';

export interface LibraryOptions {
  packageId: number;
  /** Instrument batches that colours with a curve are measured in. */
  batches?: readonly string[];
}

interface Entry {
  id: number;
  product: LibraryProduct;
  colors: MeasuredLibraryColor[];
}

type Row = Record<string, string | number | null>;

const batchNames = ['adjusted', ...Object.keys(modelOfBatch)];
const batchesOfLab = ['95', 'bx1-2', 'cz2-2'];

/** Ids of the name tables are places in their lists, from 1. */
const idIn = (names: readonly string[], name: string) => names.indexOf(name) + 1;
const nameRows = (names: readonly string[]) => names.map((name) => ({ id: idIn(names, name), name }));

/** Key texts that are more than the key in other letters. */
const keyTexts: Record<string, string> = { finish: 'Surface finish' };

const translated = (key: string) =>
  keyTexts[key] ?? key.charAt(0).toUpperCase() + key.slice(1).replaceAll('_', ' ');

function productRow({ id, product, colors: [color] }: Entry): Row {
  const hsb = color?.rgb.toHSB();
  return {
    id,
    uuid: product.uuid,
    is_inspiration: product.isInspiration ? 1 : 0,
    name: product.attributes.name ?? null,
    code: product.attributes.code ?? null,
    hex: color?.hex ?? null,
    vendor_order: id,
    saturation: hsb?.saturation ?? null,
    brightness: hsb?.brightness ?? null,
    hue: hsb?.hue ?? null,
  };
}

const filterRows = ({ id, product }: Entry): Row[] =>
  Object.entries(product.filters).map(([key, val]) => ({
    product_id: id,
    key,
    val,
    key_translated: translated(key),
    val_translated: val,
    kv_hash: `${key.trim()}$$${val.trim()}$$f`,
  }));

const attributeRows = ({ id, product }: Entry): Row[] =>
  Object.entries(product.attributes).map(([key, val]) => ({ product_id: id, key, val, val_translated: val }));

const imageRows = ({ id, product }: Entry): Row[] =>
  (product.images ?? []).map(({ kind, url }) => ({ product_id: id, key: kind, url }));

const curveRows = ({ id, colors }: Entry): Row[] =>
  colors.flatMap(({ spectrum }, composition_position) =>
    spectrum
      ? [
          {
            product_id: id,
            composition_position,
            start: spectrum.start,
            step: spectrum.step,
            curve: JSON.stringify(spectrum.curve),
          },
        ]
      : [],
  );

/** The Labs of a colour, each once. A colour without a curve names the batches that know it. */
const labRows = ({ id, colors }: Entry): Row[] =>
  colors.flatMap(({ source, hex, spectrum, labs }, composition_position) =>
    labs.map((lab) => ({
      product_id: id,
      composition_position,
      illuminant_id: idIn(illuminants, lab.illuminant),
      observer_id: idIn(observers, lab.observer),
      l: lab.L,
      a: lab.a,
      b: lab.b,
      hex,
      name: source.name ?? null,
      comp: source.part ?? 1,
      only_batches: spectrum ? null : `,adjusted,${('lab' in source && source.batches) || batchesOfLab},`,
    })),
  );

const measuredBatchRows = (batches: readonly string[]): Row[] => [
  { id: 1, name: 'adjusted', model: null, all_conditions: 0, with_curves: 1 },
  ...Object.entries(modelOfBatch).map(([name, model]) => ({
    id: idIn(batchNames, name),
    name,
    model,
    all_conditions: isColorimeterBatch(name) ? 0 : 1,
    with_curves: batches.includes(name) ? 1 : 0,
  })),
];

/**
 * The batches of a colour differ in nothing but their conditions, so the database multiplies its Labs, which
 * makes the large libraries twice as fast. D50 with 2° comes first: readers take it as the batch's Lab.
 */
const writeColors = `
  INSERT INTO product_colors (product_id, composition_position, batch_id, model, illuminant_id, observer_id,
    d50_l, d50_a, d50_b, hex, name, comp)
  SELECT lab.product_id, lab.composition_position, batch.id, batch.model, lab.illuminant_id, lab.observer_id,
    lab.l, lab.a, lab.b, iif(batch.id = 1, lab.hex, NULL), iif(batch.id = 1, lab.name, NULL),
    iif(batch.id = 1, lab.comp, NULL)
  FROM temp.labs lab CROSS JOIN temp.measured_batches batch
  WHERE (batch.all_conditions OR (lab.illuminant_id = 1 AND lab.observer_id = 1))
    AND iif(lab.only_batches IS NULL, batch.with_curves, instr(lab.only_batches, ',' || batch.name || ','))`;

/** Writes a product database in place of an earlier one. */
export function writeLibrary(
  products: readonly LibraryProduct[],
  path: string,
  { packageId, batches = usualBatches }: LibraryOptions,
): void {
  rmSync(path, { force: true });
  const database = new Database(path);
  const insert = (table: string, rows: readonly Row[]) => {
    if (rows.length === 0) return;
    const columns = Object.keys(rows[0]);
    const marks = columns.map(() => '?');
    const statement = database.prepare(`INSERT INTO ${table} (${columns}) VALUES (${marks})`);
    for (const row of rows) statement.run(...Object.values(row));
  };

  // A half-written file is made again from the start, so nothing has to survive a crash.
  database.exec('PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF; BEGIN');
  database.exec(tables);
  database.exec(`
    CREATE TEMP TABLE measured_batches (id, name, model, all_conditions, with_curves);
    CREATE TEMP TABLE labs (product_id, composition_position, illuminant_id, observer_id, l, a, b, hex, name,
      comp, only_batches);`);
  const productCount = products.filter(({ isInspiration }) => !isInspiration).length;
  insert('metadata', [
    { key: 'package_id', value: String(packageId) },
    { key: 'product_count', value: String(productCount) },
    { key: 'version', value: '1' },
  ]);
  insert('enum_batch', nameRows(batchNames));
  insert('enum_illuminant', nameRows(illuminants));
  insert('enum_observer', nameRows(observers));
  insert('temp.measured_batches', measuredBatchRows(batches));

  const entries = products.map((product, index) => ({
    id: index + 1,
    product,
    colors: product.colors.map(measureColor),
  }));
  insert('products', entries.map(productRow));
  insert('product_filters', entries.flatMap(filterRows));
  insert('product_attributes', entries.flatMap(attributeRows));
  insert('product_images', entries.flatMap(imageRows));
  insert('product_curves', entries.flatMap(curveRows));
  insert('temp.labs', entries.flatMap(labRows));
  database.exec(writeColors);
  database.exec(`
    INSERT INTO product_attributes_fts (product_attributes_fts) VALUES ('rebuild');
    INSERT INTO product_attributes_fts (product_attributes_fts) VALUES ('optimize');`);
  database.exec(indexes);
  database.exec('COMMIT');
  database.close();
}
