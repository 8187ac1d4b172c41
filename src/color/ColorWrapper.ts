import type { ColorProvider } from './ColorProvider';
import type { FilterDescriptor } from './FilterDescriptor';

/** What holds colours: a product, a reading, a saved scan or a palette item. */
export interface ColorContainer {
  readonly uuid?: string;
  colors(): ColorProvider[];
  title(): string | undefined;
  name?(): string | undefined;
  attributes(): FilterDescriptor[];
  images(): string[];
  hasImage(): boolean;
}

/** A colour container with one of its colours selected: a `ProductWithSelectedColor`, or a palette item itself. */
export interface ColorWrapper {
  readonly product?: ColorContainer | null;
  readonly selectedIndex: number;
  readonly productWithSelectedColor: ColorWrapper;
  /** Instrument model of the colour. Whoever opens the exact-match page sets it. */
  device_model?: string;
  selectedColor(): ColorProvider | undefined;
  withSelectedIndex(index?: number | null): ColorWrapper;
}
