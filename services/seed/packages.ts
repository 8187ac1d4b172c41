import type { ServiceSettings } from '../settings';

export interface PackageDescription {
  name: string;
  brand: string;
  /** Who holds it gets it as if it came with the app. */
  isPlatformDefault?: boolean;
  tags?: string[];
  /** Below "pages"; else "about". */
  aboutPage?: string;
  colors?: { splashBackgroundColor: string; splashTextColor: string };
  /** Files of `services/seed/theme`. */
  pictures?: { splash?: string; banner?: string };
}

const dark = { splashBackgroundColor: '#1d2b3a', splashTextColor: '#ffffff' };
const warm = { splashBackgroundColor: '#f3e9dc', splashTextColor: '#3a2a1d' };

/** What the sample libraries are called. Lists go by the brand: from S on come those that only tests need. */
export const seedPackages: Record<number, PackageDescription> = {
  571: {
    name: 'Color Library',
    brand: 'Quillet',
    colors: dark,
    pictures: { splash: 'splash.png', banner: 'banner.png' },
  },
  765: { name: 'Steel Range', brand: 'Mirvo' },
  1478: { name: 'Store Samples', brand: 'Quillet' },
  1773: { name: 'Steel Range Plus', brand: 'Mirvo' },
  1963: { name: 'Orvik 2050', brand: 'Orvik' },
  2131: {
    name: 'Paint and Coatings',
    brand: 'Quillet',
    colors: dark,
    pictures: { splash: 'splash.png', banner: 'paints-banner.png' },
  },
  2133: { name: 'Most Popular Paints', brand: 'Quillet' },
  2267: { name: 'RAL Colors', brand: 'RAL' },
  2416: { name: 'RAL Colors', brand: 'Falcrest' },
  2671: { name: 'Designer Colors', brand: 'Pelmont-Oster' },
  9001: {
    name: 'Grey Test',
    brand: 'Test',
    aboutPage: 'about.pdf',
    colors: warm,
    pictures: { splash: 'splash.png' },
  },
  9002: { name: '40 000 Paints', brand: 'Test' },
  9003: { name: '40 001 Paints', brand: 'Test' },
  9004: { name: 'Archive of 20 MB', brand: 'Test' },
  9005: { name: 'Archive above 20 MB', brand: 'Test' },
  9006: { name: 'Filter Test', brand: 'Test' },
  9007: { name: 'Paint Standards', brand: 'Standards', isPlatformDefault: true },
  9008: { name: 'Metal Standards', brand: 'Standards', isPlatformDefault: true },
  9009: { name: 'Textiles', brand: 'Textiles', isPlatformDefault: true },
  // Lists show packages of the same name once, whatever its letters and blanks.
  9010: { name: 'textiles ', brand: 'Textiles', isPlatformDefault: true },
  9011: { name: 'Trade', brand: 'Test', tags: ['Interior', 'Exterior'] },
  9012: { name: 'Stock', brand: 'Test', tags: ['Other'] },
};

type EditionId = keyof ServiceSettings['platformIds'];

const packagesOfEdition: Partial<Record<EditionId, number[]>> = {
  quillet: [571, 1963],
  colorZephor: [2131, 2133, 2267],
  horvane: [2131, 2133, 2267],
  pelmont: [2671],
  mirvo: [765, 1773],
  falcrest: [2131, 2416],
};

/** The packages that come with an app, its main one first. */
export function packagesOfPlatform({ platformIds }: ServiceSettings, platformId: string): number[] {
  const edition = (Object.keys(platformIds) as EditionId[]).find((id) => platformIds[id] === platformId);
  return (edition && packagesOfEdition[edition]) ?? [2131, 2133];
}
