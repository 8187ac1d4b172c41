/*
 * Passes downloads and filter choices to the native colour library and wraps its filter answers in
 * ProductFilterSet objects. Sets are not changed in place: selecting or deselecting sends a copy
 * to the library and builds a new set from the answer. A finished download is announced to the
 * rest of the app, and a stored marker remembers which packages staging has loaded.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { type OnlineMode, ProductFilterSet } from '@/color/ProductFilterSet';
import { fetch } from '@/platform/fetch';
import { keyValue } from '@/platform/keyValue';
import { nativeModules } from '@/platform/nativeModules';
import type { NativeFilterSet, QuilletColorEvents } from '@/platform/nativeModules/QuilletColor.types';
import { filtersWithChoice } from '../engine/filtersWithChoice';
import {
  downloadSQLiteDatabase,
  getSQLiteDatabaseInfo,
  isSQLiteDownloadRequired,
  isSQLiteSearchAvailable,
} from '../sqlite/sqliteDownload';
import { announceLibrary } from './libraryArrivals';

interface Library {
  /** Addresses of the library's archive, tried in their order. */
  urls: string[];
  package_id: string | number;
  subscription_id: string | number;
}

interface FilterOptions {
  isInspirationFilterSet: boolean;
  online_mode: OnlineMode;
  package_id?: string;
  subscription_id?: string;
}

interface BrandRequest {
  searchServiceURL: string;
  sessionToken: string;
  subscription: { id: string | number };
}

/**
 * The check for a download gets both ids as text, so 12 becomes "12".
 */
const withTextIds = ({ urls, package_id, subscription_id }: Library) => ({
  urls,
  package_id: String(package_id),
  subscription_id: String(subscription_id),
});

/**
 * One marker for each package id; the number 7 and the text "7" share theirs.
 */
const stagingMarker = (packageId: string | number) => `staging_package_${packageId}`;

/** The product libraries of the native colour library: their download and their filters. */
class ProductManagerSingleton {
  // A package can also have a database that the app searches itself.
  readonly downloadSQLite = downloadSQLiteDatabase;
  readonly isSQLiteDownloadRequired = isSQLiteDownloadRequired;
  readonly isSQLiteSearchAvailable = isSQLiteSearchAvailable;
  readonly getSQLiteDatabaseInfo = getSQLiteDatabaseInfo;

  /**
   * Resolves when the native download is done and rejects when it fails; progress arrives through
   * the callback in between.
   */
  async download(
    onProgress: (event: QuilletColorEvents['productDownloadDidUpdate']) => void,
    library: Library,
  ): Promise<void> {
    // Listening starts before the download, so that its first progress events are not missed.
    const subscription = nativeModules.QuilletColor.addListener('productDownloadDidUpdate', onProgress);
    try {
      await nativeModules.QuilletColor.download(library);
      // Reached only after success. A failed download leaves the count of arrivals as it was, and
      // answers found earlier stay valid.
      announceLibrary();
    } finally {
      // Runs after a failure too; otherwise the callback would go on receiving the events of later
      // downloads.
      subscription.remove();
    }
  }

  cancelDownload(): Promise<void> {
    return nativeModules.QuilletColor.cancelDownload();
  }

  async isDownloadRequired(library: Library): Promise<boolean> {
    return (await nativeModules.QuilletColor.isDownloadRequired(withTextIds(library))).should_update;
  }

  /**
   * Inspirations are fetched without options; for products the whole options object is handed on,
   * package and subscription included.
   */
  async fetchAllFilters(options: FilterOptions): Promise<ProductFilterSet> {
    const { isInspirationFilterSet, online_mode } = options;
    const { QuilletColor } = nativeModules;
    const answer = await (isInspirationFilterSet
      ? QuilletColor.fetchInspirationsFilterSet()
      : QuilletColor.fetchProductsFilterSet(options));
    // The same list serves as the filters on offer and as the full list that later choices are
    // checked against.
    const availableFilters = filtersWithChoice(answer.availableFilters);
    // online_mode and the kind of set are written after the spread, so they override fields of the
    // same name in the answer.
    const source = {
      ...answer,
      availableFilters,
      online_mode,
      isInspirationsFilterSet: isInspirationFilterSet,
    };
    return new ProductFilterSet(source, availableFilters, this);
  }

  /**
   * Gives a new set and leaves the one passed in untouched, so callers have to go on with the
   * result.
   */
  async selectFilter(filter: FilterDescriptor, set: ProductFilterSet): Promise<ProductFilterSet> {
    return this.changed(set, await nativeModules.QuilletColor.selectFilter(filter, structuredCopy(set)));
  }

  async deselectFilter(filter: FilterDescriptor, set: ProductFilterSet): Promise<ProductFilterSet> {
    return this.changed(set, await nativeModules.QuilletColor.deselectFilter(filter, structuredCopy(set)));
  }

  /** Editions leave out values, which the library names again. */
  private changed(set: ProductFilterSet, answer: NativeFilterSet): ProductFilterSet {
    // Compared with the full list and not with the current offer, so a value that an earlier
    // choice had hidden can come back. If the full list has only "collection::House", a
    // "collection::Garden" in the answer is dropped.
    const known = new Set(set.allFilters.map(identity));
    const availableFilters = answer.availableFilters.filter((filter) => known.has(identity(filter)));
    return new ProductFilterSet(
      { ...answer, availableFilters, online_mode: set.online_mode },
      set.allFilters,
      this,
    );
  }

  /** In the staging environment each package is loaded once more. */
  async isStagingDownloadRequired(packageId: string | number): Promise<boolean> {
    // Null means that no marker has been stored for this package.
    return (await keyValue.get(stagingMarker(packageId))) === null;
  }

  /** The brands of any package, not only of the active one. */
  async fetchFiltersOnline({ searchServiceURL, sessionToken, subscription }: BrandRequest): Promise<unknown> {
    const answer = await fetch(`${searchServiceURL}/filters3`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'Session-Token': sessionToken,
        'Cas-Sub-Id': String(subscription.id),
      },
      body: JSON.stringify({ lang: 'en', filter: {}, attributes: {} }),
    });
    // An HTTP error status does not make fetch reject, so it is turned into an error here, before
    // the body is read.
    if (!answer.ok) throw new Error(`Brand filter request failed (${answer.status})`);
    return answer.json();
  }

  /**
   * Belongs after a finished staging download: until the marker is stored,
   * isStagingDownloadRequired keeps answering true.
   */
  onStagingDownloadComplete(packageId: string | number): Promise<void> {
    return keyValue.set(stagingMarker(packageId), 'true');
  }
}

/**
 * Key and value alone make two descriptors equal; their display texts kt and vt are not compared.
 */
const identity = ({ k, v }: FilterDescriptor) => `${k}::${v}`;

/**
 * The round trip through JSON leaves plain data without methods, detached from the set.
 */
const structuredCopy = (set: ProductFilterSet) => JSON.parse(JSON.stringify(set));

export const ProductManager = new ProductManagerSingleton();
