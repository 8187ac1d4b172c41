/*
 * Draws one row above a result list: a title, an optional search button, and a round button whose
 * badge counts the filters that are on. Title and filter button share one handler, which opens the
 * filters page with the set and onUpdate. The state of the row follows from the set: while it is
 * missing the filter button is dimmed and blocked, with filters it is live, and without any the
 * row may vanish. The search button needs no handler, as it only emits on textSearchEvents.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useUseSQLiteSearch } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { strings } from '@/i18n/strings';
import { textSearchEvents } from '@/search/textSearchEvents';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';
import type { FilterBarProps } from './FilterBar';
import { useOpenFilters } from './useOpenFilters';

interface FilterHeaderBarProps extends FilterBarProps {
  /**
   * Null counts as missing too, and brings the default heading.
   */
  title?: ReactNode;
  /**
   * Has an effect only while the set offers a category; otherwise chosen categories stay out of
   * the count.
   */
  countCategoryFilters?: boolean;
  /**
   * Also keeps the row when there are no filters, and stops the title from being centred.
   */
  showSearchButton?: boolean;
}

/**
 * Ignores case, so 'Category' and 'category' are the same key.
 */
const isCategory = ({ k }: FilterDescriptor) => k.toLowerCase() === 'category';

/** One row: a title, and a button with the number of filters that are on. */
export function FilterHeaderBar(props: FilterHeaderBarProps) {
  const { filterSet, onUpdate, hideMoreFilters = false, countCategoryFilters, showSearchButton } = props;
  const openFilters = useOpenFilters(props.filterContext);
  const { isColorZephor, isNorvette, isBrenlo, isBrantix, hasPlainHeadings } = themeManager;
  // These editions show the button for a loaded set even if it offers nothing.
  const staysWhenEmpty = isColorZephor || isNorvette || isBrenlo;
  // Falsy for a missing set as well as for an empty one, so isLoading has to tell the two apart.
  const hasFilters = filterSet && (staysWhenEmpty || filterSet.availableFilters.length > 0);
  const isLoading = !filterSet;
  // A library without filters can still be searched by name.
  if (!isLoading && !hasFilters && !showSearchButton) return null;

  const countsCategories = countCategoryFilters && filterSet?.availableFilters.some(isCategory);
  const selected = filterSet?.selectedFilters ?? [];
  // Three chosen filters, one of them a category, show 3 when categories count and 2 when they
  // don't.
  const counted = countsCategories ? selected : selected.filter((filter) => !isCategory(filter));
  // Reached only with a set: until then the title has no handler and the button is disabled.
  const open = () => openFilters({ filterSet, onUpdate, hideMoreFilters });
  const isCentered = !isBrantix && !hasPlainHeadings && !showSearchButton;
  return (
    <View style={styles.row}>
      {/* The button says what it does; the title is only easier to hit. */}
      <TapArea onPress={hasFilters ? open : undefined} style={[styles.title, isCentered && styles.centered]}>
        {props.title ?? <DefaultTitleLeftComponent />}
      </TapArea>
      {showSearchButton && <SearchButton />}
      {(hasFilters || isLoading) && (
        <Pressable
          disabled={isLoading}
          accessibilityRole="button"
          accessibilityLabel={strings.page_titles.filters}
          hitSlop={scale(4)}
          onPress={open}
          style={isLoading && styles.waiting}
        >
          <FilterButton filterCount={counted.length} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The badge appears only when all three hold: a developer, the developer options on, and the
 * SQLite search in use.
 */
export function DefaultTitleLeftComponent() {
  const { is_developer, developerOptionsEnabled } = useCurrentUser();
  const usesSQLite = useUseSQLiteSearch();
  return (
    <>
      <SectionHeader hideBorder title={strings.products.closest_matches_header} />
      {is_developer && developerOptionsEnabled && usesSQLite && <SQLiteIndicator />}
    </>
  );
}

export const SQLiteIndicator = () => (
  <View style={[styles.badge, { backgroundColor: themeProvider.colors.primaryButton.background }]}>
    <Text textSize={themeProvider.textSizes.small} primaryButton>
      SQLite
    </Text>
  </View>
);

const Circle = ({ name }: { name: ComponentProps<typeof FontAwesome>['name'] }) => {
  const { content, border } = themeProvider.colors.primary;
  return (
    <View style={[styles.circle, { borderColor: border }]}>
      <FontAwesome name={name} size={scale(16)} color={content} />
    </View>
  );
};

export const SearchButton = () => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={strings.common.search}
    hitSlop={scale(4)}
    onPress={() => textSearchEvents.emit()}
  >
    <Circle name="search" />
  </Pressable>
);

/**
 * Takes no press itself; that is up to the Pressable around it. At zero the badge is left out.
 */
export const FilterButton = ({ filterCount }: { filterCount: number }) => (
  <View>
    <Circle name="sliders" />
    {filterCount > 0 && (
      <View style={[styles.count, { backgroundColor: themeProvider.colors.primaryButton.background }]}>
        <Text bold primaryButton textSize={scale(10)}>
          {filterCount}
        </Text>
      </View>
    )}
  </View>
);

/**
 * Named because the row and the centred title must agree: 10 + 36 + 12 makes 58 before scaling,
 * left empty at one side as the gap, the button and the edge fill it at the other.
 */
const gap = scale(10);
const sideSpace = scale(12);
const circleSize = scale(36);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    width: '100%',
    paddingRight: sideSpace,
    paddingVertical: scale(4),
  },
  waiting: { opacity: 0.4 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // As much as the button takes at the other side.
  centered: { paddingLeft: gap + circleSize + sideSpace },
  badge: { borderRadius: scale(6), paddingHorizontal: scale(6) },
  circle: {
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: {
    position: 'absolute',
    top: -scale(4),
    right: -scale(4),
    width: scale(18),
    height: scale(18),
    borderRadius: scale(9),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
