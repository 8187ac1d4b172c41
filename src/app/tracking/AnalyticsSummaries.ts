/*
 * Describes, with types alone, how records become event properties. Summaries that mix texts and
 * numbers come as a pair, the others as one set of properties. The Tracked types name just the
 * fields needed here, so any object of that shape will do.
 */
import type { CurrentUser } from '@/account/CurrentUser';
import type { ColorReading } from '@/color/ColorReading';
import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { ProductSubscription } from '../state/ProductSubscription';
import type { Properties } from './analyticsEvent';

/** Texts first, then numbers. */
export type Summary = [Properties, Properties];

/** What events tell of the records they are about. A missing record gives empty properties. */
export interface AnalyticsSummaries {
  userSummary(user?: typeof CurrentUser): Properties;
  /**
   * The one summary that has to be awaited.
   */
  deviceInfoSummary(): Promise<Summary>;
  colorimeterSummary(device?: TrackedInstrument | null): Summary;
  colorReadingSummary(reading: ColorReading): Summary;
  productSummary(product?: ColorContainer | null): Properties;
  productSearchSummary(search: TrackedSearch, results?: readonly TrackedSearchResult[]): Summary;
  subscriptionSummary(subscription: ProductSubscription): Properties;
}

export interface TrackedInstrument {
  /** Device type, such as "color_zephor_3". */
  deviceModel: string;
  /** Model code, such as "16.2". */
  model: string;
  serial: string;
  battery_voltage: number;
}

export interface TrackedSearch {
  /**
   * Of unknown type, so it must be narrowed before use.
   */
  color_term?: unknown;
  text_term?: string | null;
  filter_descriptors: readonly FilterDescriptor[];
  online_mode: string;
  skip: number;
  limit: number;
}

export interface TrackedSearchResult {
  productWithSelectedColor: ColorWrapper;
  /**
   * May be missing, so a result without a colour difference has to be handled.
   */
  delta_e?: number;
}
