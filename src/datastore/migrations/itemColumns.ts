import { generateProductCodeIdentifier } from '@/color/items/generateProductCodeIdentifier';
import { toList, toRecord, toText } from '@/lib/json';
import { addsColumns, inTurn, type Migration, tries } from './Migration';

/** A value of the items' JSON that gets a column of its own, so that items can be found by it. */
export const addsItemColumn = (column: string): Migration =>
  inTurn(
    addsColumns(['PaletteItems'], `${column} TEXT`),
    tries(`CREATE INDEX pitem_${column} ON PaletteItems (${column})`),
  );

/** An attribute is stored as {"Code": "X1"}, or with key and key text (`k`, `kt`), value and value text (`v`, `vt`). */
function readAttribute(stored: unknown) {
  const { k, kt, v, vt, ...named } = toRecord(stored);
  const [[name, value] = []] = Object.entries(named);
  return {
    names: [k, kt, name].map((key) => toText(key)?.toLowerCase()),
    value: toText(vt) ?? toText(v) ?? toText(value),
  };
}

function productCodeOf(storedAttributes: unknown): string | null {
  const attributes = toList(storedAttributes).map(readAttribute);
  const firstValue = (...keys: string[]) =>
    attributes.find(({ names }) => names.some((name) => name && keys.includes(name)))?.value;
  return generateProductCodeIdentifier(firstValue('code'), firstValue('vendor', 'brand'));
}

/** Readings were saved in several forms. */
const scanUuidPaths = ['extra_data.scan_uuid', '_id', 'uuid'].flatMap((path) => [
  `$.spectrumReading.${path}`,
  `$.chromaReading.${path}`,
]);

/**
 * Rows are long, so all columns are filled at once, and only these values leave the database. Items whose JSON can't
 * be read stay as they are.
 */
export const fillsItemColumns: Migration = async (transaction) => {
  const { rows } = await transaction.run(`
    SELECT
      uuid,
      coalesce(${scanUuidPaths.map((path) => `nullif(trim(json ->> '${path}'), '')`).join(', ')}) AS scan,
      coalesce(json ->> '$.product.uuid', json ->> '$._product.uuid') AS product,
      coalesce(json -> '$.product.attrs', json -> '$._product.attrs', '[]') AS attributes
    FROM (
      SELECT uuid, iif(json_valid(json), json, '{}') AS json FROM PaletteItems
      WHERE isDeleted = 0 AND json_valid(json)
    )`);
  const items = rows.map(({ attributes, ...item }) => ({
    ...item,
    code: productCodeOf(JSON.parse(String(attributes))),
  }));
  await transaction.run(
    `UPDATE PaletteItems SET
      scan_uuid = coalesce(nullif(scan_uuid, ''), item.value ->> 'scan'),
      product_code = item.value ->> 'code',
      product_uuid = item.value ->> 'product'
    FROM json_each(?) AS item
    WHERE uuid = item.value ->> 'uuid'`,
    [JSON.stringify(items)],
  );
};
