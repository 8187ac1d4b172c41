/*
 * Shows one filter key in one of two forms: a few short values as chips that toggle in place, or a
 * single row that names the chosen values and opens the FilterKeyDetail page. The form is chosen
 * afresh at each render from the number of values and the length of their texts. The section keeps
 * no selection of its own; it reads selectedFilters and reports chip presses through
 * onToggleFilter. For the page it leaves the handlers in filterKeyDetailParamsRegistry and passes
 * the data as route parameters.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { CountBadge, FilterSelectorItem } from './FilterSelectorItem';
import { findBrandPrefixToStrip, inEditionOrder, sectionTitle, valueText } from './filterKeys';
import { type FilterKeyDetailParams, filterKeyDetailParamsRegistry } from './filterParams';

interface FilterKeySectionProps extends FilterKeyDetailParams {
  filterKey: string;
  availableFilters: FilterDescriptor[];
  selectedFilters: FilterDescriptor[];
  selectedBrandNames: string[];
  /**
   * Puts a spinner beside the title, in both forms.
   */
  isUpdating: boolean;
  titleTransformation: TextStyle['textTransform'];
}

/**
 * Eight values still show as chips; a ninth turns the section into a row.
 */
const mostChips = 8;
/**
 * Measured after the brand prefix is cut; one text of 21 characters is enough for the row form.
 */
const longestChipText = 20;

/** The values of one key: as chips, or as a row that leads to all of them. */
export function FilterKeySection(props: FilterKeySectionProps) {
  const { filterKey, selectedFilters, selectedBrandNames } = props;
  // Also handed to the row in place of the given list, so the page gets the values in this order
  // too.
  const values = inEditionOrder(filterKey, props.availableFilters);
  const prefixLength = findBrandPrefixToStrip(values, selectedBrandNames)?.length ?? 0;
  const textOf = (value: FilterDescriptor) => valueText(value).slice(prefixLength);
  const isOffered = ({ v }: FilterDescriptor) => values.some((value) => value.v === v);
  // Chosen values that are no longer offered count as well: 7 offered and 2 such make 9, which is
  // past 8.
  const total = values.length + selectedFilters.filter((selected) => !isOffered(selected)).length;
  const isLong = total > mostChips || values.some((value) => textOf(value).length > longestChipText);
  return (
    <View style={[styles.section, { borderBottomColor: themeProvider.colors.primary.border }]}>
      {isLong ? (
        <SummaryRow {...props} availableFilters={values} />
      ) : (
        <>
          <Title {...props} />
          <View style={styles.chips}>
            {values.map((value) => (
              <FilterSelectorItem
                key={`${value.k}::${value.v}`}
                filter={value}
                displayText={textOf(value)}
                selected={selectedFilters.some(({ v }) => v === value.v)}
                onPress={() => props.onToggleFilter(value)}
              />
            ))}
          </View>
        </>
      )}
    </View>
  );
}

const Title = ({ filterKey, isUpdating, titleTransformation }: FilterKeySectionProps) => (
  <View style={styles.title}>
    <Text
      primary
      bold
      textAlign="left"
      textSize={themeProvider.textSizes.massive}
      style={{ textTransform: titleTransformation }}
    >
      {sectionTitle(filterKey)}
    </Text>
    {isUpdating && <ActivityIndicator size="small" color={themeProvider.colors.primary.content} />}
  </View>
);

function SummaryRow(props: FilterKeySectionProps) {
  const { filterKey, availableFilters, selectedFilters, selectedBrandNames } = props;
  const { onToggleFilter, onClearFiltersForKey } = props;
  const navigation = useNavigation();
  /** A second press before the page is in front again would open the key twice. */
  const isOpening = useRef(false);
  // Focus returns when the page closes, and frees the row for the next press. Without useCallback
  // the effect would run again at each render in focus and could free the row while the page is
  // still opening.
  useFocusEffect(
    useCallback(() => {
      isOpening.current = false;
    }, []),
  );

  function open() {
    if (isOpening.current) return;
    isOpening.current = true;
    // Functions go through the registry because route parameters should be serialisable. They must
    // be stored before navigating, as the page looks them up by filterKey while it renders.
    filterKeyDetailParamsRegistry.store(filterKey, { onToggleFilter, onClearFiltersForKey });
    navigation.navigate('FilterKeyDetail', {
      filterKey,
      availableFilters,
      selectedFilters,
      selectedBrandNames,
    });
  }

  // The names keep their brand prefix here and are cut off after two lines, while the badge gives
  // the full number.
  return (
    <Pressable accessibilityRole="button" onPress={open} style={styles.summary}>
      <View style={styles.texts}>
        <Title {...props} />
        {selectedFilters.length > 0 && (
          <Text medium numberOfLines={2} color={themeProvider.colors.primary.contentSubtle}>
            {selectedFilters.map(valueText).join(', ')}
          </Text>
        )}
      </View>
      {selectedFilters.length > 0 && <CountBadge count={selectedFilters.length} />}
      <FontAwesome name="angle-right" size={scale(22)} color={themeProvider.colors.primary.content} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: scale(16), paddingVertical: verticalScale(12), borderBottomWidth: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8), marginTop: verticalScale(10) },
  summary: { flexDirection: 'row', alignItems: 'center', gap: scale(10), minHeight: verticalScale(44) },
  texts: { flex: 1, gap: verticalScale(2) },
});
