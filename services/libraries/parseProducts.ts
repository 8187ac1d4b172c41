/*
 * Turns the JSON of a test into library products. With a "near" the whole list is left to
 * productsNear; otherwise each entry is checked field by field and given to sampleProduct, with
 * "Test" for the descriptive fields it leaves out.
 */
import type { JsonRecord } from '@/lib/json';
import type { ColorSource, LibraryProduct } from '../../tools/libraries/LibraryProduct';
import { sampleProduct } from '../../tools/libraries/products/sampleProduct';
import { asList, asNumber, asObject, asText, optional } from '../server/input';
import { asLab, productsNear } from './productsNear';

function parseColor({ reflectance, curve, lab, batches }: JsonRecord): ColorSource {
  // Lab values win over a curve or a reflectance sent with them, and batches are read only here.
  if (lab) return { lab: asLab(lab), batches: optional(batches, asList)?.map(asText) };
  // A single reflectance stands for a flat curve: 0.5 becomes 31 values of 0.5.
  return { curve: curve ? asList(curve).map(asNumber) : Array(31).fill(asNumber(reflectance)) };
}

function parseProduct(json: unknown): LibraryProduct {
  // What is left in "further" is spread after the defaults and so replaces them: a vendor in the
  // JSON takes the place of "Test". Each of these values must be a text.
  const { name, code, reflectance, curve, lab, batches, pictures, ...further } = asObject(json);
  return sampleProduct(
    {
      name: asText(name),
      code: asText(code),
      vendor: 'Test',
      brand: 'Test',
      collection: 'Test',
      category: 'Test',
      ...Object.fromEntries(Object.entries(further).map(([key, value]) => [key, asText(value)])),
    },
    [parseColor({ reflectance, curve, lab, batches })],
    optional(pictures, asList)?.map((url) => ({ kind: 'main', url: asText(url) })),
  );
}

/** The products that a test describes: one by one, or by their distance from a colour. */
export const parseProducts = (json: JsonRecord): LibraryProduct[] =>
  json.near ? productsNear(json) : asList(json.products).map(parseProduct);
