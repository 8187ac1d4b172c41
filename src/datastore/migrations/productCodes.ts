import { generateProductCodeIdentifier } from '@/color/items/generateProductCodeIdentifier';
import { toList, toRecord, toText } from '@/platform/json';
import type { Migration } from './Migration';

/** An attribute is stored as {"Code": "X1"}, or with its key and key text (`k`, `kt`), value and value text (`v`, `vt`). */
function readAttribute(stored: unknown) {
  const { k, kt, v, vt, ...named } = toRecord(stored);
  const [[name, value] = []] = Object.entries(named);
  return {
    names: [k, kt, name].map((key) => toText(key)?.toLowerCase()),
    value: toText(vt) ?? toText(v) ?? toText(value),
  };
}

export function productCodeOf(attributesJSON: string): string | null {
  const attributes = toList(JSON.parse(attributesJSON)).map(readAttribute);
  const firstValue = (...keys: string[]) =>
    attributes.find(({ names }) => names.some((name) => name && keys.includes(name)))?.value;
  return generateProductCodeIdentifier(firstValue('code'), firstValue('vendor', 'brand'));
}

/** Only the attributes leave the database: the JSON of all items together is large. */
export const fillsProductCodes: Migration = async (transaction) => {
  const { rows } = await transaction.run(`
    SELECT uuid, CASE WHEN json_valid(json) THEN
      coalesce(json -> '$.product.attrs', json -> '$._product.attrs', '[]')
    END AS attributes
    FROM PaletteItems
    WHERE isDeleted = 0`);
  const codes = rows.flatMap(({ uuid, attributes }) =>
    typeof attributes === 'string' ? [{ uuid, code: productCodeOf(attributes) }] : [],
  );
  await transaction.run(
    `UPDATE PaletteItems SET product_code = item.value ->> 'code'
    FROM json_each(?) AS item
    WHERE uuid = item.value ->> 'uuid' AND product_code IS NOT item.value ->> 'code'`,
    [JSON.stringify(codes)],
  );
};
