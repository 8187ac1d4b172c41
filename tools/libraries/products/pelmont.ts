import { curveForLab } from '@/color-science/curveForColor';
import { Lab } from '@/color-science/Lab';
import { Rgb } from '@/color-science/Rgb';
import catalogue from '@/edition-features/pelmontCatalogue/colors.json';
import type { LibraryColor, LibraryProduct } from '../LibraryProduct';
import { paints } from './paints';
import { sampleColors } from './sampleColors';
import { sampleProduct } from './sampleProduct';

const firm = { vendor: 'Pelmont-Oster', brand: 'Pelmont-Oster', category: 'Interior' };

/** The catalogue names colours as the edition shows them, so under D65 and 10°. */
const colorShownAs = (rgb: Rgb): LibraryColor => ({
  curve: curveForLab(Lab.fromRGB(rgb, 'D65', 'TEN_DEGREE')).curve,
  hex: rgb.toHex(),
});

/** The edition's own colours, and those of other brands that it can be told to show. */
export const pelmontLibrary = (): LibraryProduct[] => [
  ...catalogue.map(({ colorNumber, name, red, green, blue, brandedCollectionNames }, index) =>
    sampleProduct(
      {
        name,
        // Some were sold under another code before.
        code: index % 12 === 5 ? `PO ${colorNumber}, DC ${colorNumber}` : `PO ${colorNumber}`,
        ...firm,
        category: index % 2 ? 'Exterior' : 'Interior',
        collection: brandedCollectionNames[0],
      },
      [colorShownAs(new Rgb(red, green, blue))],
    ),
  ),
  ...paints(sampleColors(5000)),
];
