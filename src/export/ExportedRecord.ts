import type { ColorReading } from '@/color/ColorReading';
import type { ColorContainer, ColorWrapper } from '@/color/ColorWrapper';
import type { Scan } from '@/color/Scan';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { getPropForObject } from './getPropForObject';

/** What exports read of a saved scan, a colour of a folder or a product; each has a part of it. */
export interface ExportedRecord extends ColorContainer {
  readonly colorReading?: ColorReading;
  readonly scan?: Scan | null;
  readonly _product?: object | null;
  displayStrings?(): string[];
}

/** A colour of a folder is its own wrapper; its name and notes are those that the user gave it. */
export const recordOf = (wrapper?: ColorWrapper | null): ExportedRecord | undefined =>
  (wrapper instanceof PaletteItem ? wrapper : wrapper?.product) ?? undefined;

export const attributesText = (record: ExportedRecord): string => record.displayStrings?.().join(', ') ?? '';

export const onOneLine = (text: string): string => text.trim().replace(/\r\n|\n|\r/g, ', ');

/** The serial number of the instrument that measured the colour. */
export function serialOf(wrapper: ColorWrapper): string {
  const record = recordOf(wrapper);
  for (const source of [record, record?.scan, record?.scan?.colorReading, record?._product]) {
    const serial = getPropForObject('serial', source);
    if (serial) return serial;
  }
  return wrapper.selectedColor()?.serial ?? '';
}
