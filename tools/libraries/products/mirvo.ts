/*
 * Builds a steel library by running sample colours through several cycles of different length, so
 * that coatings, standards and availabilities meet in many combinations. `rangeSteel` chooses the
 * attributes and `steel` turns them into a product with fewer filters. One fixed product comes
 * first and counts towards the requested total, so that must be at least 1.
 */
import type { LibraryProduct } from '../LibraryProduct';
import { type NamedColor, sampleColors } from './sampleColors';
import { type SampleAttributes, sampleProduct } from './sampleProduct';

/** A coating and a category of its colours: the guarantee depends on both. */
const ranges = [
  ['Plendor QRF200 Ultra', 'Classic'],
  ['Plendor Lucenta', 'Solid'],
  ['Plendor QRF200 Ultra', 'Signature'],
  ['Plendor Lucenta', 'Metallic'],
  ['Plendor QRF200 Ultra', 'Matt'],
  ['Plendor Lucenta', 'Elements'],
  ['Standard', 'Solid'],
  ['Plendor Lucenta', 'Matt'],
  ['Plendor Lucenta', 'Textured'],
];
const availabilities = ['Standard', 'Almanor', 'Technically feasible'];

/**
 * Each `code` gets the index of the colour: 3 gives "RAL 1021" and 7 gives "BS 24 C 38".
 */
const colorStandards = [
  {
    code: (number: number) => `RAL ${1000 + number * 7}`,
    vendor: 'RAL COLOR',
    brand: 'RAL',
    collection: 'RAL Classic',
  },
  {
    code: (number: number) => `BS ${10 + (number % 12) * 2} C ${31 + number}`,
    vendor: 'British Standard',
    brand: 'British Standard',
    collection: 'BS 4800',
  },
];

/** Names and references tell colours apart; nobody filters by them. */
function steel(attributes: SampleAttributes, hex: string): LibraryProduct {
  // The name is repeated under a key of its own, which stays among the attributes although its
  // filter is removed below.
  const product = sampleProduct({ ...attributes, 'colour name': attributes.name }, [{ hex }]);
  // Keys such as "colour category" pass, as only those that begin with "colour name" or "colour
  // ref" are dropped.
  const filters = Object.entries(product.filters).filter(([key]) => !/^colour (name|ref)/.test(key));
  return { ...product, filters: Object.fromEntries(filters) };
}

function rangeSteel({ name, hex }: NamedColor, index: number): LibraryProduct {
  const [product, category] = ranges[index % ranges.length];
  // Every fourth colour belongs to a standard, and the two take turns: 3 is RAL, 7 is BS, 11 is
  // RAL again. These indexes are odd, so the RAL reference below, given at multiples of 6, falls
  // on Mirvo's own colours only.
  const standard =
    index % 4 === 3 ? colorStandards[Math.floor(index / 4) % colorStandards.length] : undefined;
  // `code` is taken out because it is a function; the rest goes into the attributes as it is.
  const { code, ...maker } = standard ?? {
    code: (number: number) => `P${100 + number}`,
    vendor: 'Mirvo Steel',
    brand: 'Mirvo',
    collection: 'Mirvo Range',
  };
  return steel(
    {
      name,
      code: code(index),
      ...maker,
      category: index % 2 ? 'Exterior' : 'Interior',
      product,
      'colour category': category,
      'colour availability': availabilities[Math.floor(index / 5) % availabilities.length],
      ...(index % 6 === 0 && { 'colour ref 1': `RAL ${1000 + index * 7}` }),
    },
    hex,
  );
}

/** The guarantee of this one is longer than that of its range. */
const anthracite = steel(
  {
    name: 'Anthracite',
    code: 'P99',
    vendor: 'Mirvo Steel',
    brand: 'Mirvo',
    collection: 'Mirvo Range',
    category: 'Exterior',
    product: 'Plendor QRF200 Ultra',
    'colour category': 'Matt',
    'colour availability': 'Standard',
    'colour ref 1': 'RAL 7016',
  },
  '#383e42',
);

/** Coated steel in its own colours and in those of color standards. */
export const steelLibrary = (count: number): LibraryProduct[] => [
  anthracite,
  ...sampleColors(count - 1).map(rangeSteel),
];
