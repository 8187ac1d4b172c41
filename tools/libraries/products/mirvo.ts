import type { LibraryProduct } from '../LibraryProduct';
import { shortColors, spread } from './colorNames';
import { sampleProduct } from './sampleProduct';
import { testProducts } from './testProducts';

const steels = ['Plendor QRF200 Ultra', 'Plendor Lucenta', 'Standard'];
const availabilities = ['Standard', 'Feasible', 'Almanor'];
const colorCategories = ['Solid', 'Metallic'];

/** Coated steel in its own colours and in those of a colour standard. */
export const steelLibrary = (count: number): LibraryProduct[] => [
  ...testProducts({ vendor: 'Mirvo Steel', brand: 'Mirvo', category: 'Interior', codePrefix: 'P' }),
  ...spread(shortColors(), count).map(({ name, hex }, index) => {
    const isStandardColor = index % 4 === 3;
    return sampleProduct(
      {
        name,
        code: isStandardColor ? `RAL ${1000 + index * 7}` : `P${100 + index}`,
        vendor: isStandardColor ? 'RAL COLOR' : 'Mirvo Steel',
        brand: isStandardColor ? 'RAL' : 'Mirvo',
        collection: isStandardColor ? 'RAL Classic' : 'Mirvo Range',
        category: index % 2 ? 'Exterior' : 'Interior',
        product: steels[index % steels.length],
        'colour availability': availabilities[Math.floor(index / 5) % availabilities.length],
        'colour category': colorCategories[Math.floor(index / 7) % colorCategories.length],
      },
      [{ hex }],
    );
  }),
];
