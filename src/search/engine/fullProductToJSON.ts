/*
 * Builds the JSON of one product from its database rows. Colour rows are grouped by composition
 * position, and each group becomes one entry: the adjusted row gives the entry's own Lab, the
 * others are grouped again by batch into measured colours. Optional keys are left out where there
 * is no value, rather than written as null.
 */
import { BATCH_ADJUSTED } from '@/color/BatchedLabColor';
import { groupBy } from '@/lib/groupBy';
import type { ColorRow, CurveRow, ProductRowSet } from './library.types';

/** The names mislead: the Lab stands under its own illuminant and observer. */
interface ProductLabJson {
  d50L: number;
  d50a: number;
  d50b: number;
  illuminant: string;
  observer: string;
}

interface MeasuredColorJson {
  batch: string;
  model?: string;
  lab: ProductLabJson;
  /**
   * Present only when a batch has several rows; it then repeats the one in `lab` as its first.
   */
  spectrum_labs?: ProductLabJson[];
  spectrum?: { start: number; step: number; curve: number[] };
}

export interface ProductColorJson {
  name?: string;
  hex?: string;
  lab?: ProductLabJson;
  mcs?: MeasuredColorJson[];
  comp?: number;
}

interface AttributeJson {
  k: string;
  kt: string;
  v: string;
  vt: string;
}

/** A product as the search service and the native search answer it. */
export interface ProductJson {
  uuid: string;
  filters: AttributeJson[];
  colors: ProductColorJson[];
  imgs: Record<string, string>[];
  product_attributes: AttributeJson[];
}

const labOf = (row: ColorRow): ProductLabJson => ({
  d50L: row.d50_l,
  d50a: row.d50_a,
  d50b: row.d50_b,
  illuminant: row.illuminant,
  observer: row.observer,
});

/** Colorimeter batches are numbered ("95", "99"); all others come from instruments that measure curves. */
const isSpectralBatch = (batch: string) => !/^\d/.test(batch);

/**
 * The rows must not be empty, which holds for groups made by groupBy. The first gives the model
 * and the main Lab, so the order of the rows matters.
 */
function measuredColor(batch: string, rows: ColorRow[], curve: CurveRow | undefined): MeasuredColorJson {
  const [first] = rows;
  return {
    batch,
    ...(first.model !== null && { model: first.model }),
    lab: labOf(first),
    ...(rows.length > 1 && { spectrum_labs: rows.map(labOf) }),
    ...(curve &&
      isSpectralBatch(batch) && {
        spectrum: { start: curve.start, step: curve.step, curve: JSON.parse(curve.curve) },
      }),
  };
}

function productColor(
  rows: ColorRow[],
  productHex: string | null,
  curve: CurveRow | undefined,
): ProductColorJson {
  // Only the first adjusted row is set apart; another one would be listed among the measured
  // batches.
  const adjusted = rows.find((row) => row.batch === BATCH_ADJUSTED);
  const measured = groupBy(
    rows.filter((row) => row !== adjusted),
    (row) => row.batch,
  );
  // Name and hex fall back separately: an adjusted row with a name but no hex keeps its name and
  // takes the hex of the first row, then that of the product.
  const name = adjusted?.name ?? rows[0].name;
  const hex = adjusted?.hex ?? rows[0].hex ?? productHex;
  return {
    ...(name !== null && { name }),
    ...(hex !== null && { hex }),
    ...(adjusted && { lab: labOf(adjusted) }),
    ...(measured.size > 0 && {
      mcs: [...measured].map(([batch, group]) => measuredColor(batch, group, curve)),
    }),
    comp: adjusted?.comp ?? 1,
  };
}

export function fullProductToJSON({
  product,
  colors,
  filters,
  attributes,
  images,
  curves = [],
}: ProductRowSet): ProductJson {
  // Rows without a position count as position 0 and meet the curve stored for 0. Every batch of a
  // position is offered the same curve.
  const colorEntries = [...groupBy(colors, (row) => row.composition_position ?? 0)].map(([position, rows]) =>
    productColor(
      rows,
      product.hex,
      curves.find((curve) => curve.composition_position === position),
    ),
  );
  // A product without colour rows still shows its hex, in an entry with no Lab, measurements or
  // comp.
  if (colorEntries.length === 0 && product.hex) colorEntries.push({ hex: product.hex });

  const product_attributes = attributes.map(({ key, val, val_translated }) => ({
    k: key,
    kt: key,
    v: val ?? '',
    vt: val_translated ?? val ?? '',
  }));
  // Runs after the attributes are mapped, so a library's own name or code wins. The key must match
  // exactly, and an empty or null value adds nothing.
  for (const key of ['name', 'code'] as const) {
    const value = product[key];
    if (value && !product_attributes.some(({ k }) => k === key)) {
      product_attributes.push({ k: key, kt: key, v: value, vt: value });
    }
  }

  // Each image becomes an object with a single key, so two images under the same key are both
  // kept.
  return {
    uuid: product.uuid,
    filters: filters.map(({ key, val, key_translated, val_translated }) => ({
      k: key,
      kt: key_translated ?? key,
      v: val,
      vt: val_translated ?? val,
    })),
    colors: colorEntries,
    imgs: images.map(({ key, url }) => ({ [key]: url })),
    product_attributes,
  };
}
