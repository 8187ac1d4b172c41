import { isRecord } from '@/platform/json';

/** A product attribute, a filter value of a library, or a row of an attribute table. */
export interface FilterDescriptor {
  k: string;
  /** Translated key. */
  kt?: string;
  v?: string;
  /** Translated value. */
  vt?: string;
  /** Sub-values, shown as columns of the row. */
  vals?: { k: string; v: string }[];
}

export const isFilterDescriptor = (value: unknown): value is FilterDescriptor =>
  isRecord(value) && typeof value.k === 'string';
