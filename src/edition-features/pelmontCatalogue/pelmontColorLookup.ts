import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import { ProductAttributeHelper } from '@/color/ProductAttributeHelper';
import { ProductSearch } from '@/search/ProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { searchLibrary } from '@/search/searchLibrary';
import { loadCatalogue, type PelmontColor } from './loadCatalogue';

interface LookupOptions {
  wrapper: ColorWrapper;
  /** Takes the closest color of the firm for a scan or another brand's paint. */
  useClosestColorOnMissing?: boolean;
  matchByName?: boolean;
}

/** Begins the codes of the firm's products. */
const prefix = 'PO';

const codeOf = (product?: ColorContainer | null): string => new ProductAttributeHelper(product).code() ?? '';

async function fetchPelmontColorByCode(code: string): Promise<PelmontColor | undefined> {
  const wanted = code.replace(prefix, '').trim();
  const colors = await loadCatalogue();
  return colors.find(({ colorNumber, ignore }) => colorNumber === wanted && !ignore);
}

/** Other firms have paints of the same names. */
async function fetchPelmontColorByName(product?: ColorContainer | null): Promise<PelmontColor | undefined> {
  const attributes = new ProductAttributeHelper(product);
  const vendor = attributes.vendor();
  if (vendor && vendor !== prefix && !attributes.isPelmontProduct()) return undefined;
  const wanted = attributes.name();
  const colors = await loadCatalogue();
  return colors.find(({ name, ignore }) => name === wanted && !ignore);
}

async function fetchClosestPelmontColor(wrapper: ColorWrapper): Promise<PelmontColor | undefined> {
  const search = ProductSearch.ProductSearch('offline');
  search.color_term = wrapper.selectedColor()?.toColorSearchTerm();
  search.limit = 10;
  const { results } = await searchLibrary(search);
  const codes = results.map(({ productWithSelectedColor }) => codeOf(productWithSelectedColor.product));
  const closest = codes.find((code) => code.startsWith(prefix));
  return closest ? fetchPelmontColorByCode(closest) : undefined;
}

async function fetchPelmontColor({ wrapper, useClosestColorOnMissing, matchByName }: LookupOptions) {
  // Products can have codes of several firms.
  const codes = codeOf(wrapper.product).split(',');
  const ownCode = codes.filter((code) => code.startsWith(prefix)).join('');
  return (
    (await fetchPelmontColorByCode(ownCode)) ??
    (matchByName ? await fetchPelmontColorByName(wrapper.product) : undefined) ??
    (useClosestColorOnMissing ? await fetchClosestPelmontColor(wrapper) : undefined)
  );
}

/** The colors as products of the active package, without those that it doesn't have. */
async function findInPackage(ids: readonly (string | undefined)[]): Promise<ProductSearchResult[]> {
  const colors = await loadCatalogue();
  const found = await Promise.all(
    ids.map(async (id) => {
      const color = colors.find((other) => other.id === id);
      if (!color) return [];
      const search = ProductSearch.ProductSearch('offline');
      search.text_term = `${prefix} ${color.colorNumber}`;
      search.limit = 1;
      return (await searchLibrary(search)).results.slice(0, 1);
    }),
  );
  return found.flat();
}

/** Finds colors in the firm's own catalogue, and what the firm says goes with them. */
export const pelmontColorLookup = {
  fetchPelmontColor,

  async fetchCoordinatingColors({ wrapper }: { wrapper: ColorWrapper }): Promise<ProductSearchResult[]> {
    const color = await fetchPelmontColor({ wrapper, useClosestColorOnMissing: true });
    const { coord1ColorId, coord2ColorId, whiteColorId } = color?.coordinatingColors ?? {};
    return findInPackage([coord1ColorId, coord2ColorId, whiteColorId]);
  },

  async fetchSimilarColors({ wrapper }: { wrapper: ColorWrapper }): Promise<ProductSearchResult[]> {
    const color = await fetchPelmontColor({ wrapper, useClosestColorOnMissing: true });
    return findInPackage(color?.similarColors ?? []);
  },

  /** Null for a color that is on no strip. */
  async fetchColorStripColors({ wrapper }: { wrapper: ColorWrapper }) {
    const locator = (await fetchPelmontColor({ wrapper }))?.storeStripLocator;
    if (!locator) return null;
    const colorStrip = locator.slice(0, -1);
    const chips = (await loadCatalogue())
      .flatMap(({ id, storeStripLocator = '', ignore }) =>
        storeStripLocator.startsWith(colorStrip) && !ignore ? { id, storeStripLocator } : [],
      )
      .sort((a, b) => a.storeStripLocator.localeCompare(b.storeStripLocator));
    return { colorStrip, colors: await findInPackage(chips.map(({ id }) => id)) };
  },
};
