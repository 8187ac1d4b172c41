import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { FlatList, type ListViewToken, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { strings } from '@/i18n/strings';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { useComponentSize } from '@/ui/useComponentSize';
import { markTolvaneWelcomeAsSeen } from './tolvaneWelcomeSeen';
import { WelcomePage } from './WelcomePage';
import { WhatsNewPage } from './WhatsNewPage';

export {
  markTolvaneWelcomeAsSeen,
  resetTolvaneWelcomeSeen,
  shouldShowTolvaneWelcome,
} from './tolvaneWelcomeSeen';

const pages = [
  { id: 'welcome', Page: WelcomePage },
  { id: 'coming-soon', Page: WhatsNewPage },
];
const halfVisible = { itemVisiblePercentThreshold: 50 };

/** Greets the users of the Pelmont edition until they close it. */
export function TolvaneWelcomeScreen() {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const [page, onPagerLayout] = useComponentSize();
  const pageWidth = page?.width ?? 0;
  const pager = useRef<FlatList>(null);
  const [current, setCurrent] = useState(0);
  const isLast = current === pages.length - 1;

  // The list refuses another function once it is shown.
  const followPager = useCallback(({ viewableItems: [first] }: { viewableItems: ListViewToken[] }) => {
    if (typeof first?.index === 'number') setCurrent(first.index);
  }, []);

  async function close() {
    await markTolvaneWelcomeAsSeen();
    navigation.goBack();
  }

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <FlatList
        ref={pager}
        data={pages}
        keyExtractor={({ id }) => id}
        renderItem={({ item: { Page } }) => (
          <View style={page}>
            <Page />
          </View>
        )}
        getItemLayout={(_, index) => ({ length: pageWidth, offset: pageWidth * index, index })}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentInsetAdjustmentBehavior="never"
        viewabilityConfig={halfVisible}
        onViewableItemsChanged={followPager}
        onLayout={onPagerLayout}
        style={styles.pager}
      />
      <View style={styles.dots}>
        {pages.map(({ id }, index) => (
          <View key={id} testID={`dot-${id}`} style={[styles.dot, index === current && styles.currentDot]} />
        ))}
      </View>
      <SolidButton
        color="#000000"
        onPress={isLast ? close : () => pager.current?.scrollToIndex({ index: current + 1, animated: true })}
        style={styles.button}
      >
        {isLast ? strings.pelmont.button_close : strings.pelmont.button_next}
      </SolidButton>
    </View>
  );
}

export default TolvaneWelcomeScreen;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  pager: { flex: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: scale(8), paddingVertical: scale(12) },
  dot: { width: scale(8), height: scale(8), borderRadius: 4, backgroundColor: '#CCC' },
  currentDot: { backgroundColor: colorDefs.tolvaneTeal },
  button: { marginHorizontal: scale(16), marginBottom: scale(16) },
});
