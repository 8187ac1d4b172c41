/*
 * Lists the values of one filter key with a search field, and lets several be switched on or off.
 * Each press changes the local selection and also calls the toggle that the opening section left
 * in filterKeyDetailParamsRegistry, so the filters page hears of it before the apply button is
 * pressed. That button only waits for the last change to finish and then goes back. The route
 * parameters give the starting selection; from then on useSelectedValues holds it.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { NothingFound } from '@/components/productViews/SearchStatus';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import type { RouteParams } from '@/navigation/RouteParams';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';
import { findBrandPrefixToStrip, sectionTitle, valueText } from './filterKeys';
import { filterKeyDetailParamsRegistry } from './filterParams';
import { PopularFilters } from './quickAccess/PopularFilters';
import { QuickAccessHeader } from './quickAccess/QuickAccessSection';
import { useQuickAccessFilters } from './quickAccess/useQuickAccessFilters';
import { SearchBar } from './SearchBar';

type Params = RouteParams['FilterKeyDetail'];

/**
 * One shared array, so a missing parameter keeps the same identity at each render; a fresh []
 * would look like a change to hooks that compare it.
 */
const none: never[] = [];

/** What is chosen under a key. Each change reaches the filters page below at once. */
function useSelectedValues(filterKey: string, selectedBefore: FilterDescriptor[]) {
  // Missing when nothing is stored under the key; toggling then changes the local selection only.
  const page = filterKeyDetailParamsRegistry.get(filterKey);
  const [selected, setSelected] = useState(selectedBefore);
  /** The page works the changes off in their order, so the last one ends last. */
  const lastChange = useRef<unknown>(undefined);
  // Takes a promise or a plain value, undefined included. A rejected change is swallowed here, so
  // waiting for it can't fail and hold the user on the page.
  const remember = (change: unknown) => {
    lastChange.current = Promise.resolve(change).catch(() => {});
  };
  const isSelected = ({ v }: FilterDescriptor) => selected.some((filter) => filter.v === v);

  // With a and b selected, a press on b leaves a, and a press on c gives a, b, c. The page is told
  // which filter was pressed, not whether it went on or off.
  function toggle(filter: FilterDescriptor) {
    setSelected(isSelected(filter) ? selected.filter(({ v }) => v !== filter.v) : [...selected, filter]);
    remember(page?.onToggleFilter(filter));
  }

  function clear() {
    // One call clears the key where the page offers it. Otherwise each selected value is toggled
    // off in turn; the loop reads the selection of this render.
    if (page?.onClearFiltersForKey) remember(page.onClearFiltersForKey(filterKey));
    else for (const filter of selected) remember(page?.onToggleFilter(filter));
    setSelected([]);
  }

  // The ref is read when waitForChanges is called, so it yields the newest change and not the one
  // known at render.
  return { selected, isSelected, toggle, clear, waitForChanges: async () => lastChange.current };
}

/** Every value of one filter key. */
export function FilterKeyDetailScreen() {
  const navigation = useNavigation();
  const filterKey = useNavigationParam<Params['filterKey']>('filterKey') ?? '';
  const available = useNavigationParam<Params['availableFilters']>('availableFilters') ?? none;
  const selectedBefore = useNavigationParam<Params['selectedFilters']>('selectedFilters') ?? none;
  const brandNames = useNavigationParam<Params['selectedBrandNames']>('selectedBrandNames') ?? none;

  const { selected, isSelected, toggle, clear, waitForChanges } = useSelectedValues(
    filterKey,
    selectedBefore,
  );
  const [searchText, setSearchText] = useState('');
  const [isApplying, setApplying] = useState(false);
  const bottom = useRoomBelow(verticalScale(28));
  const quickAccess = useQuickAccessFilters(filterKey, available);
  // How much to cut from the front of each shown text. If the prefix were 'Acme ', 5 characters,
  // 'Acme Red' would show as 'Red'; without a prefix, 0 leaves the text whole.
  const prefixLength = findBrandPrefixToStrip(available, brandNames)?.length ?? 0;
  const textOf = (filter: FilterDescriptor) => valueText(filter).slice(prefixLength);

  // Blocks the button first, so a second press can't start another way back. The wait comes before
  // going back, so the last change has settled when the filters page shows again.
  async function apply() {
    setApplying(true);
    await waitForChanges();
    goBackIfInFront(navigation);
  }

  // The header button is set anew only when the selection becomes empty or stops being so. After
  // picking a, then b, it is still the button from the first pick; the effect event lets it run
  // the newest clear, which knows both.
  const onClear = useEffectEvent(clear);
  const hasSelection = selected.length > 0;
  useEffect(() => {
    const button = () => <NavTextButton right title={strings.buttons.clear} onPress={() => onClear()} />;
    navigation.setOptions({ headerRight: hasSelection ? button : undefined });
  }, [navigation, hasSelection]);

  // A chosen value that is no longer offered goes to the end, so it can still be switched off. The
  // search looks at the full text, cut prefix included, and ignores case; an empty search text
  // keeps every value.
  const listed = [
    ...available,
    ...selected.filter(({ v }) => !available.some((filter) => filter.v === v)),
  ].filter((filter) => valueText(filter).toLowerCase().includes(searchText.toLowerCase()));

  return (
    <View style={[styles.page, { backgroundColor: themeProvider.colors.primary.background }]}>
      <FlatList
        data={listed}
        extraData={selected}
        keyExtractor={({ v }, index) => v ?? String(index)}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        renderScrollComponent={inAppScrollView}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <>
            <SearchBar searchText={searchText} onChangeText={setSearchText} />
            {quickAccess.length > 0 && !searchText && (
              <>
                <PopularFilters
                  filters={quickAccess}
                  textOf={textOf}
                  isSelected={isSelected}
                  onPress={toggle}
                />
                <View style={styles.header}>
                  <QuickAccessHeader title={`All ${sectionTitle(filterKey)}s`} />
                </View>
              </>
            )}
          </>
        }
        ListEmptyComponent={NothingFound}
        renderItem={({ item }) => (
          <ValueRow text={textOf(item)} isSelected={isSelected(item)} onPress={() => toggle(item)} />
        )}
      />
      <Pressable
        accessibilityRole="button"
        disabled={isApplying}
        onPress={() => void apply()}
        style={[
          styles.apply,
          {
            bottom,
            backgroundColor: themeProvider.colors.primaryButton.background,
            opacity: isApplying ? 0.6 : 1,
          },
        ]}
      >
        <Text bold primaryButton textSize={scale(14)}>
          {strings.buttons.apply}
        </Text>
      </Pressable>
    </View>
  );
}

interface ValueRowProps {
  text: string;
  isSelected: boolean;
  onPress: () => void;
}

export function ValueRow({ text, isSelected, onPress }: ValueRowProps) {
  const { primary, selectedContent } = themeProvider.colors;
  return (
    <Pressable
      accessibilityRole="button"
      {...pressedState(isSelected)}
      onPress={onPress}
      style={[styles.row, { borderBottomColor: primary.border }]}
    >
      <Text primary large numberOfLines={1} bold={isSelected} style={styles.text}>
        {text}
      </Text>
      {isSelected && <FontAwesome name="check" size={scale(16)} color={selectedContent.background} />}
    </Pressable>
  );
}

/**
 * The bottom padding of content lets the last row scroll clear of the apply button, which floats
 * over the list.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: verticalScale(110) },
  header: { paddingHorizontal: scale(16), paddingTop: verticalScale(8) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: verticalScale(44),
    marginHorizontal: scale(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  text: { flex: 1 },
  apply: {
    position: 'absolute',
    right: scale(16),
    width: '50%',
    height: verticalScale(44),
    borderRadius: verticalScale(22),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
