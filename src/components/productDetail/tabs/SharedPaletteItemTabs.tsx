/*
 * Lays out the page of a palette item that is only looked at: a header above, tabs below. The item
 * and the selected index come in with the wrapper, the component works out which tabs apply, and
 * each screen gets the same wrapper. The tab view is the one from ui/tabs, which speaks in keys
 * and takes its bar from outside, so SharedItemTabBar translates between it and the index-based
 * TabBar.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppDims, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useShouldShowCurves } from '@/app/hooks/useShouldShowCurves';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import type { ProductWithSelectedColor } from '@/color/ProductWithSelectedColor';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { useHidesColorValues } from '@/ui/color/useHidesColorValues';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { CustomTabView, type TabViewBarProps } from '@/ui/tabs/CustomTabView';
import { UneditableNotes } from '@/ui/UneditableNotes';
import { CmykAttributeList } from '../attributes/CmykAttributeList';
import { ColorAttrHelper } from '../attributes/ColorAttrHelper';
import { DisplayableAttributesList } from '../attributes/DisplayableAttributesList';
import { CoordinatingColorsTab } from '../coordinating/wheel/CoordinatingColorsTab';
import { TitleText, TopSection } from '../header/bannerParts';
import { ProductHeader } from '../header/ProductHeader';
import { ProductImages } from '../ProductImages';
import { ProductVisualizations } from './ProductVisualizations';
import { TabBar } from './TabBar';

interface SharedPaletteItemTabsProps {
  wrapper: ProductWithSelectedColor<PaletteItem>;
  /**
   * No selection is kept here: the index comes from the wrapper, so the caller has to pass a
   * changed wrapper after this call.
   */
  onColorSelected: (index: number) => void;
}

/** A saved color of somebody else: nothing of it can be changed. */
export function SharedPaletteItemTabs({ wrapper, onColorSelected }: SharedPaletteItemTabsProps) {
  const { product: paletteItem, selectedIndex } = wrapper;
  const { isAuthed } = useCurrentUser();
  const shouldShowCurves = useShouldShowCurves();
  const batch = useTargetBatch();
  const colors = paletteItem.colors();
  // Judged by the first color, whichever is selected. An item without colors gives undefined here
  // and so gets no curve tab.
  const hasCurve = shouldShowCurves && Boolean(colors.at(0)?.spectrum({ batch }));
  const { content, background } = themeProvider.colors.primary;
  // A tab that doesn't apply becomes false and is filtered out. The filter compares with false
  // exactly, so each condition must be a boolean: colors.length without the comparison would leave
  // a 0 in the list. A signed-in user sees 'details' and 'coord' for an item with one color and no
  // curve.
  const routes = [
    { key: 'details', title: 'Details', screen: () => <Details wrapper={wrapper} /> },
    hasCurve && { key: 'viz', title: 'Vizualizations', screen: () => <Visualizations wrapper={wrapper} /> },
    // Without an account there is no package to search in.
    isAuthed &&
      colors.length > 0 && {
        key: 'coord',
        title: 'Coordinating Colors',
        screen: () => <CoordinatingColorsTab wrapper={wrapper} />,
      },
  ].filter((route) => route !== false);
  return (
    <View style={styles.fill}>
      {colors.length > 0 ? (
        <ProductHeader
          standardWrapper={wrapper}
          selectedColorIndex={selectedIndex}
          onColorSelected={onColorSelected}
        />
      ) : (
        <TopSection color={background}>
          <TitleText color={content} style={styles.title}>
            {paletteItem.name()}
          </TitleText>
        </TopSection>
      )}
      <CustomTabView routes={routes} Bar={SharedItemTabBar} />
    </View>
  );
}

/**
 * Translates keys to indexes and back. With the tabs details, viz and coord, the key 'coord'
 * becomes 2, and a press on 1 is passed on as 'viz'. An unknown key gives -1, which selects no
 * tab.
 */
const SharedItemTabBar = ({ routes, selectedKey, onTabPress }: TabViewBarProps) => (
  <TabBar
    routes={routes}
    selectedIndex={routes.findIndex(({ key }) => key === selectedKey)}
    onTabPress={(index) => onTabPress(routes[index].key)}
  />
);

interface SharedItemProps {
  wrapper: ProductWithSelectedColor<PaletteItem>;
}

/**
 * ProductVisualizations returns a bare fragment, so the scrolling has to come from here. No sample
 * is passed, hence no metamerism chart.
 */
const Visualizations = ({ wrapper }: SharedItemProps) => (
  <ScrollView>
    <ProductVisualizations standardWrapper={wrapper} />
  </ScrollView>
);

/**
 * Shows either the image or the attribute rows, never both; notes appear in both cases unless they
 * are empty.
 */
function Details({ wrapper }: SharedItemProps) {
  const { height } = useAppDims();
  const [illuminant, observer] = useIlluminantAndObserver();
  // The index is also the key of the CMYK list, so choosing another color mounts that list anew
  // and drops its state.
  const { product: item, selectedIndex } = wrapper;
  const color = wrapper.selectedColor();
  const areValuesHidden = useHidesColorValues(item);
  // Hiding the values removes the color rows and the CMYK list together, while the item's own
  // attributes stay.
  const shownColor = areValuesHidden ? undefined : color;
  const colorRows = shownColor ? new ColorAttrHelper(shownColor, illuminant, observer).attributes() : [];
  return (
    <ScrollView contentContainerStyle={styles.details}>
      {item.hasImage() && <ProductImages standardWrapper={wrapper} height={0.4 * height} />}
      {item.notes !== '' && (
        <>
          <SectionHeader title={strings.palettes.notes} />
          <View style={styles.notes}>
            <UneditableNotes notes={item.notes} />
          </View>
        </>
      )}
      {!item.hasImage() && (
        <>
          <SectionHeader title={strings.products.details_section_header} />
          <DisplayableAttributesList attributes={[...item.attributes(), ...colorRows]} />
          {shownColor && <CmykAttributeList key={selectedIndex} colorProvider={shownColor} />}
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { marginLeft: '7.5%' },
  details: { paddingBottom: verticalScale(40) },
  notes: { paddingHorizontal: scale(18), paddingVertical: verticalScale(12) },
});
