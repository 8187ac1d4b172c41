/*
 * Describes the records that tracking takes its properties from, with just the fields it needs;
 * there is no code to run here.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { Properties } from './analyticsEvent';

/** Texts first, then numbers. */
export type Summary = [Properties, Properties];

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
   * May hold a scan or another colour; searchTypeOf tells them apart with isScan.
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
  delta_e?: number;
}
