/*
 * Fetches the brand filters of the built-in paint packages and remembers the popular brands for
 * the present scope. A fetch needs a session and a subscription to the package, and passes on an
 * answer only after brandsFromFilters() accepts it. The cache is one module-wide entry, which
 * counts only while account, service and subscription are those it was fetched for.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { findPackage, PAINT_AND_COATINGS_PACKAGE_ID } from '@/account/packageChoice';
import { store } from '@/app/state/store';
import { ProductManager } from '../packages/ProductManager';
import { brandsFromFilters } from './brandsFromFilters';

interface BuiltInPackage {
  package_id: number;
}

export const cz2_paints_and_coatings_pkg: BuiltInPackage = { package_id: PAINT_AND_COATINGS_PACKAGE_ID };
export const cz2_paints_and_coatings_most_popular_pkg: BuiltInPackage = { package_id: 2133 };

/** The brands to choose from come from these packages. */
export const hasBrandPackages = (): boolean =>
  [cz2_paints_and_coatings_pkg, cz2_paints_and_coatings_most_popular_pkg].every(
    ({ package_id }) => findPackage(CurrentUser.subscriptions, package_id) !== undefined,
  );

/**
 * Read at each call, since the environment can change while the app runs.
 */
const searchService = () => store.getState().app.serviceURLs.search_service;

/** Another account, session or environment can have other popular brands. */
const currentScope = () => {
  // Without this package the last part of the scope is empty, which still differs from the scope
  // of an account that has it.
  const popular = findPackage(CurrentUser.subscriptions, cz2_paints_and_coatings_most_popular_pkg.package_id);
  return [CurrentUser.session_token, searchService(), popular?.id].join('|');
};

/**
 * Holds one scope at a time; a later fetch replaces it. An outdated entry is not deleted, only
 * ignored by its reader.
 */
let cache: { scope: string; brands: string[] } | undefined;

/** The service's answer for a package, once it is known to hold brands. */
export async function fetchPackageBrandFilters({ package_id }: BuiltInPackage): Promise<unknown> {
  const { session_token, subscriptions } = CurrentUser;
  const subscription = findPackage(subscriptions, package_id);
  // Checked up front, so that the error names the package instead of coming from a request that
  // can't succeed.
  if (!session_token || !subscription) {
    throw new Error(`Missing Color Zephor session or subscription for package ${package_id}`);
  }
  const response = await ProductManager.fetchFiltersOnline({
    searchServiceURL: searchService(),
    sessionToken: session_token,
    subscription,
  });
  // Called only for its exception: the list is discarded and the raw answer returned, from which
  // callers derive the brands themselves.
  brandsFromFilters(response);
  return response;
}

export async function fetchColorZephorPopularBrands(): Promise<string[]> {
  // Taken before the request and compared after it. If the user changes account meanwhile, the
  // caller still gets the brands, but they aren't stored under the new scope.
  const scope = currentScope();
  const brands = brandsFromFilters(await fetchPackageBrandFilters(cz2_paints_and_coatings_most_popular_pkg));
  if (scope === currentScope()) cache = { scope, brands };
  // A copy, so that a caller who sorts or changes the list leaves the cache as it is.
  return [...brands];
}

/**
 * Undefined means that nothing is known for this scope and a fetch is needed; it does not mean an
 * empty list.
 */
export const getCachedColorZephorPopularBrands = (): string[] | undefined =>
  cache?.scope === currentScope() ? [...cache.brands] : undefined;
