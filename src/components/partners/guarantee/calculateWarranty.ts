import type { ThemedAttrHelper } from '@/search/ThemedAttrHelper';

/** What the maker says of a steel, in lower case. */
interface Steel {
  category: string;
  availability: string;
  name: string;
}

interface GuaranteeRow {
  applies(steel: Steel): boolean;
  /** By zone, then area, then application: inland roof, inland wall, coastal roof, coastal wall; zone 1 first. */
  years: readonly number[];
}

const category =
  (word: string) =>
  (steel: Steel): boolean =>
    steel.category.includes(word);
const isAlmanor = ({ availability }: Steel) => availability.includes('almanor');
const isMattAnthracite = (steel: Steel) => category('matt')(steel) && steel.name.includes('anthracite');

// The first row that applies holds.
const lucenta: readonly GuaranteeRow[] = [
  { applies: category('metallic'), years: [35, 40, 25, 30, 25, 30, 20, 25] },
  { applies: category('solid'), years: [35, 40, 25, 30, 25, 30, 20, 25] },
  { applies: category('elements'), years: [25, 30, 20, 25, 20, 25, 15, 20] },
  { applies: isAlmanor, years: [35, 40, 25, 30, 25, 30, 20, 25] },
  { applies: category('matt'), years: [35, 40, 25, 30, 25, 30, 20, 25] },
  { applies: category('textured'), years: [35, 40, 25, 30, 25, 30, 20, 25] },
];
const qrf: readonly GuaranteeRow[] = [
  { applies: isMattAnthracite, years: [40, 40, 30, 30, 30, 30, 20, 25] },
  { applies: isAlmanor, years: [30, 40, 25, 30, 20, 30, 15, 20] },
  { applies: category('matt'), years: [30, 40, 25, 30, 20, 30, 15, 20] },
  { applies: category('classic'), years: [30, 40, 25, 30, 20, 30, 15, 20] },
  { applies: category('signature'), years: [40, 40, 30, 30, 30, 30, 20, 25] },
];

/** Years of guarantee for a building; every index is 0 for the first choice. "??" for a steel of no known kind. */
export function calculateWarranty(
  attrHelper: ThemedAttrHelper | null | undefined,
  zoneIndex: number,
  areaIndex: number,
  applicationIndex: number,
): number | '??' | '' {
  if (!attrHelper) return '';
  const value = (key: string) => attrHelper.valForAttr(key)?.toLowerCase() ?? '';
  const steel = {
    category: `${value('product')} ${value('colour category')}`,
    availability: value('colour availability'),
    name: attrHelper.name()?.toLowerCase() ?? '',
  };
  const family = value('product').includes('lucenta') ? lucenta : qrf;
  const row = family.find(({ applies }) => applies(steel));
  const position = (zoneIndex && 4) + (areaIndex && 2) + (applicationIndex && 1);
  return row ? row.years[position] : '??';
}
