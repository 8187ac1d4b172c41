/*
 * Checks the parts of the editions that compute something: first filters, words for color
 * differences, a policy link that depends on the host, and derived colors. Filters are written as
 * short texts, turned into descriptors for the filter set and back into text for comparison. The
 * environment and the host are shared module state, so each test sets what it needs before it
 * reads an edition.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { type FilterService, ProductFilterSet } from '@/color/ProductFilterSet';
import { initTranslations } from '@/i18n/translate';
import { setHost } from '@/platform/host';
import { settings } from '@/platform/settings';
import { provideThemeEnvironment } from '../environment';
import type { ThemeId } from '../identity';
import { editions } from './editions';

/**
 * Turns 'vendor=oak, brand=elm' into two descriptors, split at the comma with its space. Values
 * may hold spaces, as in 'vendor=by Mirvo', but no second equals sign, since the rest would be
 * dropped.
 */
const filters = (text: string): FilterDescriptor[] =>
  text.split(', ').map((filter) => {
    const [k, v] = filter.split('=');
    return { k, v };
  });

const texts = (list: FilterDescriptor[]) => list.map(({ k, v }) => `${k}=${v}`).join(', ');

/**
 * The names come from the settings, so the rows below hold when the list changes, as long as it
 * has two entries.
 */
const [popular, lessPopular] = settings.popularBrands;

describe('first choice of filters', () => {
  // In the `chosen` column, undefined stands for a user who never chose and an empty list for one
  // who wants no brand. The popular row lists the library in reverse, which proves that the order
  // comes from the names and not from the library.
  it.each<[name: string, ThemeId, chosen: string[] | undefined, all: string, selected: string]>([
    ['brands of the user, in any case', 'quillet', ['Oak'], 'vendor=oak, brand=OAK, brand=elm', 'brand=OAK'],
    ['no brand, as the user wishes', 'quillet', [], `brand=${popular}`, ''],
    [
      'popular brands, in their order',
      'quillet',
      undefined,
      `brand=${lessPopular}, brand=${popular}`,
      `brand=${popular}, brand=${lessPopular}`,
    ],
    ['nothing before the user chose', 'colorZephor', undefined, `brand=${popular}`, ''],
    ['brands of the user', 'colorZephor', ['Elm', 'Oak'], 'brand=oak, brand=elm', 'brand=elm, brand=oak'],
    ['its own brand', 'horvane', undefined, 'brand=oak, brand=Horvane', 'brand=Horvane'],
    [
      'vendors that begin with its name',
      'mirvo',
      undefined,
      'vendor=Mirvo A, vendor=by Mirvo',
      'vendor=Mirvo A',
    ],
    ['its own collection', 'pelmont', undefined, 'brand=oak, Collection=Vandrel', 'Collection=Vandrel'],
  ])('%s (%s)', async (_, edition, chosen, all, selected) => {
    const getBrands = async () => chosen;
    // The cast lets the two brand lookups stand in for a whole environment. They are the only
    // members that the `defaultFilters` methods under test ask for.
    provideThemeEnvironment({
      getBrantixSelectedBrands: getBrands,
      getColorZephorSelectedBrands: getBrands,
    } as Parameters<typeof provideThemeEnvironment>[0]);
    const allFilters = filters(all);
    const service = {
      fetchAllFilters: async () => ({ availableFilters: allFilters, allFilters }),
      // Answers with the one filter as the whole selection. The pelmont row depends on this,
      // because that edition selects through the service instead of assigning the list.
      selectFilter: async (filter, { availableFilters }) => ({ availableFilters, selectedFilters: [filter] }),
    } as Partial<FilterService> as FilterService;
    const set = new ProductFilterSet({ availableFilters: allFilters }, allFilters, service);
    // Starts from nothing, so the expected text holds just what the edition selects.
    set.selectedFilters = [];

    await editions[edition]().options.defaultFilters?.(set);

    expect(texts(set.selectedFilters)).toBe(selected);
  });
});

// With no 'vandrel' in the list the edition never calls `selectFilter`, so an empty service will
// do. 'category=old' stays because the check looks at the key 'collection' alone.
it('drops the collections that the Pelmont edition does not sell', async () => {
  const all = filters('collection=Designer Color, collection=old, category=old');
  const set = new ProductFilterSet({ availableFilters: all }, all, {} as FilterService);
  await editions.pelmont().options.defaultFilters?.(set);
  expect(texts(set.allFilters)).toBe('collection=Designer Color, category=old');
  expect(texts(set.availableFilters)).toBe(texts(set.allFilters));
});

describe('words for a color difference', () => {
  beforeAll(initTranslations);

  // The values sit on or just below a limit, and a limit belongs to the next band: 1.5 is not
  // below 1.5, so Kelvor moves on to the band that ends at 2.
  it.each([
    ['kelvor', 1.49, 'Great Match'],
    ['kelvor', 1.5, 'Good Match'],
    ['norvette', 2.25, 'Inspect Match'],
    ['norvette', 3.5, 'Bad Match'],
  ] as const)('%s: %s', (edition, deltaE, text) => {
    expect(editions[edition]().options.comparePage?.colorDiffTexts?.(deltaE)).toBe(text);
  });
});

it('leads Kelvor users to the privacy policy of their country', () => {
  const { options } = editions.kelvor();
  // Read before the host changes; the second read on the same object must then give another
  // address, which works only while the property is a getter.
  const elsewhere = options.privacyPolicyURL;
  setHost({ china: true });
  expect(options.privacyPolicyURL).not.toBe(elsewhere);
});

it('gives the dark editions one ground and their own accent', () => {
  const [quillet, kestrin, colorZephor] = [editions.quillet(), editions.kestrin(), editions.colorZephor()];
  expect(kestrin.colors).toEqual(quillet.colors);
  expect(quillet.colors.darkBackground).toEqual(quillet.colors.primary);
  // The palettes of the two editions differ in gold alone, so one field of the primary role may
  // differ and no other.
  expect(colorZephor.colors.primary).toEqual({ ...quillet.colors.primary, contentImportant: '#F6A04D' });
  expect(colorZephor.colors.primaryButton).toMatchObject({ background: '#3D7DB7', content: '#FFFFFF' });
});
