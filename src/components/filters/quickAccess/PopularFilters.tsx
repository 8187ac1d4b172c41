/*
 * Offers a given list of filters as chips under the "most popular" heading. It keeps no selection:
 * the caller says what is selected and handles the press.
 */
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { strings } from '@/i18n/strings';
import { shorten, valueText } from '../filterKeys';
import { QuickAccessChip, QuickAccessSection } from './QuickAccessSection';

interface PopularFiltersProps {
  filters: readonly FilterDescriptor[];
  /**
   * Changes only the label, which is shortened afterwards; isSelected and onPress still get the
   * whole filter.
   */
  textOf?: (filter: FilterDescriptor) => string;
  isSelected: (filter: FilterDescriptor) => boolean;
  onPress: (filter: FilterDescriptor) => void;
}

export const PopularFilters = ({ filters, textOf = valueText, isSelected, onPress }: PopularFiltersProps) => (
  <QuickAccessSection title={strings.products.most_popular}>
    {filters.map((filter) => (
      <QuickAccessChip
        key={`${filter.k}::${filter.v}`}
        label={shorten(textOf(filter), 24)}
        selected={isSelected(filter)}
        onPress={() => onPress(filter)}
      />
    ))}
  </QuickAccessSection>
);
