import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { Scan } from '@/color/Scan';

/** What reflects the same share of all light, as a Brantix 1 sees it; of another model when `more` says so. */
export const greyScan = (reflectance: number, id: string, more: object = {}): Scan =>
  new Scan({
    _id: id,
    colorReading: ColorReading.fromJSON({
      model: '11.0',
      serial: 'B1-7',
      batch: 'bx1-1',
      start: 400,
      step: 10,
      curve: Array(31).fill(reflectance),
      raw_color: [1],
      ...more,
    }),
    locallyCreatedAt: '2025-01-01T23:30:00.600Z',
  });

/** With one colour for each reflectance. */
export const greyProduct = (
  reflectances: readonly number[],
  attributes: Record<string, string> = {},
): Product =>
  Product.fromAppDataJSON({
    uuid: 'p1',
    attrs: Object.entries(attributes).map(([key, value]) => ({ [key]: value })),
    colors: reflectances.map((reflectance) => ({
      mcs: [{ batch: 'bx1-1', spectrum: { start: 400, step: 10, curve: Array(31).fill(reflectance) } }],
    })),
  });
