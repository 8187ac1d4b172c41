import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Lab } from '@/color-science/Lab';
import type { BatchedLabColor } from './BatchedLabColor';
import type { BatchedSpectrum } from './BatchedSpectrum';

/** Which of the values a colour holds are wanted; a missing or empty batch asks for none in particular. */
export interface LookupOptions {
  batch?: string | null;
  model?: string | null;
}

/** A gloss measurement; `gloss` is a fraction, 1 stands for 100 gloss units. */
export interface Gloss {
  gloss: number;
  gloss_coefficients?: number[];
  sense_values?: number[];
  [detail: string]: unknown;
}

/** What a product search takes from a colour. */
export interface ColorSearchTerm {
  auxSearchLab(): Lab | undefined;
  /** Perhaps only those of the named batch: to work out all takes a while. */
  batchedLabs(wantedBatch?: string | null): BatchedLabColor[] | null | undefined;
  spectrum?(options?: LookupOptions): BatchedSpectrum | null;
  readonly batch?: string;
  readonly model?: string;
  readonly serial?: string;
}

/** A colour, whether it comes from a scan, a product or a number. */
export interface ColorProvider {
  labColor(illuminant?: Illuminant, observer?: Observer, options?: LookupOptions): BatchedLabColor;
  spectrum(options?: LookupOptions): BatchedSpectrum | null;
  toColorSearchTerm(): ColorSearchTerm;
  readonly supported_batches: string[];
  readonly gloss?: Gloss;
  readonly model?: string;
  readonly serial?: string;
}
