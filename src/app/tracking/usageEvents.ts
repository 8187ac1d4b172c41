/*
 * Reports product views and saves, folder events, searches, button presses, setting changes and
 * shares. Small helpers fix the event type and build the properties in a callback, which
 * trackEvent runs where errors are caught, so a summary that throws does not disturb the caller.
 * Some methods here are shorthands that only choose the subtype for a helper.
 */
import type { ColorContainer } from '@/color/ColorWrapper';
import { isScan } from '@/color/items/isScan';
import type { Properties } from './analyticsEvent';
import { EventType, ProductEventType, SavedFolderEventType } from './eventTypes';
import { productSearchSummary } from './summaries/productSearchSummary';
import { productSummary } from './summaries/productSummary';
import { trackEvent } from './trackEvent';
import type { TrackedSearch, TrackedSearchResult } from './trackedRecords';

/**
 * The given properties override the product's summary, and the subtype comes last so that neither
 * can replace it.
 */
const trackProductEvent = (
  productEventType: ProductEventType,
  product: ColorContainer | undefined,
  properties: Properties = {},
): void =>
  trackEvent(EventType.ProductEvent, () => ({
    ...productSummary(product),
    ...properties,
    productEventType,
  }));

const trackSavedFolderEvent = (
  savedFolderEventType: SavedFolderEventType,
  properties: Properties = {},
): void => trackEvent(EventType.SavedFolderEvent, () => ({ ...properties, savedFolderEventType }));

const trackButtonPress = (buttonID: string, properties: Properties = {}): void =>
  trackEvent(EventType.ButtonPress, () => ({ ...properties, buttonID }));

/**
 * Text goes first: a search with both a text and a scan counts as "Text Search".
 */
function searchTypeOf({ text_term, color_term }: TrackedSearch): string {
  if (text_term) return 'Text Search';
  return isScan(color_term) ? 'Scan' : 'Color Search';
}

/** What the user looks at, searches, saves, shares and sets. */
export const usageEvents = {
  trackProductEvent,
  productViewed: (product: ColorContainer) => trackProductEvent(ProductEventType.ProductViewed, product),
  productSaved: (item: ColorContainer, properties?: Properties) =>
    trackProductEvent(ProductEventType.ProductSaved, item, properties),

  trackSavedFolderEvent,
  onPaletteCreated: () => trackSavedFolderEvent(SavedFolderEventType.SavedFolderCreated),

  trackProductSearch(search: TrackedSearch, results?: readonly TrackedSearchResult[]): void {
    // An empty text counts as none, so a search by filters alone is browsing and sends nothing.
    const isBrowsing = !search.text_term && !search.color_term;
    if (isBrowsing) return;
    trackEvent(EventType.ProductSearchCompleted, () => {
      const [texts, numbers] = productSearchSummary(search, results);
      return { ...texts, ...numbers, searchType: searchTypeOf(search) };
    });
  },

  trackButtonPress,
  onButtonClick: trackButtonPress,
  // The value becomes text whatever its type: false is sent as "false" and null as "null".
  onSettingChanged: ({ settingName, settingValue }: { settingName: string; settingValue: unknown }) =>
    trackEvent(EventType.AppSettingChanged, () => ({ settingName, settingValue: String(settingValue) })),
  // Takes share_type from the caller but sends it as shareType.
  onShare: ({ share_type }: { share_type: string }) =>
    trackEvent(EventType.ContentShare, () => ({ shareType: share_type })),
};
