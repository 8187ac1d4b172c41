/*
 * Lists the values of the scanned color in one table and adds a CMYK row at the end when there is
 * one. Without the main rows nothing is drawn, even if the CMYK row exists.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { strings } from '@/i18n/strings';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { DisplayableAttributesList } from '../attributes/DisplayableAttributesList';
import { useCMYK } from '../attributes/useCMYK';
import { useStandardWrapperColorAttrs } from '../attributes/useStandardWrapperColorAttrs';

/** All values of the scanned color, also where the settings hide those of scans. */
export function MeasureTabColorAttributes({ searchWrapper }: { searchWrapper: ColorWrapper }) {
  const rows = useStandardWrapperColorAttrs({ standardWrapper: searchWrapper, ignoreHideScanValues: true });
  // Called before the return below to keep the order of hooks. The row is added to a copy, so the
  // list from the other hook stays as it was.
  const cmykRow = useCMYK(searchWrapper.selectedColor());
  if (!rows) return null;
  return (
    <DisplayableAttributesList
      isLastTable
      header={<SectionHeader title={strings.products.details_section_header} />}
      attributes={cmykRow ? [...rows, cmykRow] : rows}
    />
  );
}
