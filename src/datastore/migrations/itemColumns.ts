import { addsColumns, inTurn, type Migration, tries } from './Migration';

const adds = (column: string): Migration =>
  inTurn(
    addsColumns(['PaletteItems'], `${column} TEXT`),
    tries(`CREATE INDEX pitem_${column} ON PaletteItems (${column})`),
  );

/** Takes the first value that stands at one of the paths in the JSON of an item, where it can be read. */
function fills(column: string, paths: readonly string[]): Migration {
  const values = paths.map((path) => `nullif(trim(json ->> '$.${path}'), '')`);
  return (transaction) =>
    transaction.run(`
      UPDATE PaletteItems SET ${column} = found.value
      FROM (
        SELECT uuid, CASE WHEN json_valid(json) THEN coalesce(${values.join(', ')}) END AS value
        FROM PaletteItems
        WHERE isDeleted = 0 AND coalesce(${column}, '') = ''
      ) AS found
      WHERE found.uuid = PaletteItems.uuid AND found.value IS NOT NULL`);
}

export const addsScanUuid = adds('scan_uuid');
/** Readings were saved in several forms. */
export const fillsScanUuid = fills('scan_uuid', [
  'spectrumReading.extra_data.scan_uuid',
  'chromaReading.extra_data.scan_uuid',
  'spectrumReading._id',
  'chromaReading._id',
  'spectrumReading.uuid',
  'chromaReading.uuid',
]);

export const addsProductCode = adds('product_code');

export const addsProductUuid = inTurn(
  adds('product_uuid'),
  fills('product_uuid', ['product.uuid', '_product.uuid']),
);
