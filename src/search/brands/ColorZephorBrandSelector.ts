/*
 * Loads the brand lists of two paint packages, offers them as lists and filters, and carries out
 * the user's choice. buildBrandSelector() fetches both answers, and the getters work the brands
 * out of them at each access. The choice ends in finalizeBrandSelections(), which stores it,
 * changes the active subscription and restarts at the account check, in that order.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { findPackage } from '@/account/packageChoice';
import { appEnvironment } from '@/app/environment';
import { setColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { type OnlineMode, ProductFilterSet } from '@/color/ProductFilterSet';
import { ProductManager } from '../packages/ProductManager';
import { brandsFromFilters, sortBrands } from './brandsFromFilters';
import {
  cz2_paints_and_coatings_most_popular_pkg,
  cz2_paints_and_coatings_pkg,
  fetchPackageBrandFilters,
} from './packageBrands';

/** The paint brands that the user can match against, and the choice among them. */
export class ColorZephorBrandSelector {
  /**
   * Starts empty and is filled from outside. finalizeBrandSelections() takes its brands as an
   * argument and does not read this list.
   */
  selectedBrands: string[] = [];

  /** Both are answers of the search service. */
  constructor(
    readonly allPaintFilters: unknown,
    readonly popularPaintFilters: unknown,
  ) {}

  /**
   * Rejects without a session, and also if either package can't be fetched, so a selector has both
   * answers or doesn't come to be.
   */
  static async buildBrandSelector(): Promise<ColorZephorBrandSelector> {
    if (!CurrentUser.session_token) throw new Error('Missing Color Zephor session');
    const [all, popular] = await Promise.all([
      fetchPackageBrandFilters(cz2_paints_and_coatings_pkg),
      fetchPackageBrandFilters(cz2_paints_and_coatings_most_popular_pkg),
    ]);
    return new ColorZephorBrandSelector(all, popular);
  }

  /**
   * Parses and sorts the answer anew each time, and throws if it holds no usable brands. Callers
   * that need the list repeatedly should keep it.
   */
  get allBrands(): string[] {
    return brandsFromFilters(this.allPaintFilters);
  }

  get popularBrands(): string[] {
    return brandsFromFilters(this.popularPaintFilters);
  }

  /**
   * The rest of the brands, for a list below the popular ones. The popular brands are read once,
   * outside the filter, to avoid parsing them again for each brand.
   */
  get unpopularBrands(): string[] {
    const popular = this.popularBrands;
    return sortBrands(this.allBrands.filter((brand) => !popular.includes(brand)));
  }

  get allBrandsKVs(): FilterDescriptor[] {
    return this.kvsForBrands(this.allBrands);
  }

  get selectedBrandsKVs(): FilterDescriptor[] {
    return this.kvsForBrands(this.selectedBrands);
  }

  /**
   * The translated fields repeat the plain ones, because brand names are shown as they are:
   * 'Alpha' gives both v and vt 'Alpha'.
   */
  kvsForBrands(brands: readonly string[]): FilterDescriptor[] {
    return brands.map((brand) => ({ k: 'Brand', kt: 'Brand', v: brand, vt: brand }));
  }

  /**
   * Offers all brands, whatever is selected here.
   */
  asFilterSet(online_mode: OnlineMode = 'online'): ProductFilterSet {
    const availableFilters = this.allBrandsKVs;
    return new ProductFilterSet({ online_mode, availableFilters }, availableFilters, ProductManager);
  }

  /** Keeps the choice and starts the app anew with the library that holds all brands. */
  async finalizeBrandSelections(brands: readonly string[]): Promise<void> {
    // Saved before the package is looked up, so the choice is kept even if the account lacks that
    // package and the method stops below.
    await setColorZephorSelectedBrands([...brands]);
    const paints = findPackage(CurrentUser.subscriptions, cz2_paints_and_coatings_pkg.package_id);
    if (!paints) return;
    // Must be complete before the reset, so that the app starts again with this subscription
    // active.
    await CurrentUser.setActiveSubscription(paints);
    appEnvironment().resetToAuthCheckScreen();
  }
}
