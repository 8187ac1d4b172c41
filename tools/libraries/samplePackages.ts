import settings from '../../services/settings.development.json';
import { allBatches } from './batches';
import type { LibraryProduct } from './LibraryProduct';
import { filterTestLibrary } from './products/filterTest';
import { greyLibrary } from './products/greys';
import { inspirations } from './products/inspirations';
import { steelLibrary } from './products/mirvo';
import { orvikLibrary } from './products/orvik';
import { paints } from './products/paints';
import { pelmontLibrary } from './products/pelmont';
import { ralLibrary } from './products/ral';
import { sampleColors } from './products/sampleColors';
import { swatches } from './products/swatches';

interface SamplePackage {
  products(): LibraryProduct[];
  batches?: readonly string[];
  /** Size that the archive must have. */
  archiveBytes?: number;
}

const isPopular = ({ attributes }: LibraryProduct) => settings.popularBrands.includes(attributes.brand);

/** Products of the sample packages by package id. */
export const samplePackages: Record<number, SamplePackage> = {
  571: { products: () => paints(sampleColors(5000)), batches: allBatches },
  765: { products: () => steelLibrary(40) },
  1478: { products: () => paints(sampleColors(60)) },
  1773: { products: () => steelLibrary(120) },
  1963: { products: orvikLibrary },
  2131: {
    products: () => [...paints(sampleColors(30_000)), ...inspirations(45)],
  },
  2133: { products: () => paints(sampleColors(30_000)).filter(isPopular) },
  2267: { products: ralLibrary },
  2416: { products: ralLibrary },
  2671: { products: pelmontLibrary },
  9001: { products: greyLibrary },
  // Libraries up to 40 000 products are searched on the phone, larger ones online.
  9002: { products: () => paints(sampleColors(40_000)) },
  9003: { products: () => paints(sampleColors(40_001)) },
  // Above 20 000 000 bytes the app asks before it downloads.
  9004: { products: greyLibrary, archiveBytes: 20_000_000 },
  9005: { products: greyLibrary, archiveBytes: 20_000_001 },
  9006: { products: filterTestLibrary },
  9007: { products: () => swatches('Standards', 'Paint') },
  9008: { products: () => swatches('Standards', 'Metal') },
  9009: { products: () => swatches('Textiles', 'Cotton') },
  9010: { products: () => swatches('Textiles', 'Wool') },
  9011: { products: () => swatches('Test', 'Trade') },
  9012: { products: () => swatches('North', 'Stock') },
};
