import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { DudururItem } from './DudururItem';
import { useInspirations } from './useInspirations';

const noFilters: FilterDescriptor[] = [];

/** A few pictures with the color of a page. */
export function DudururTabContent({ standardWrapper }: { standardWrapper?: ColorWrapper | null }) {
  const { inspirations } = useInspirations({ wrapper: standardWrapper, filters: noFilters, limit: 10 });
  if (!inspirations) {
    return (
      <ActivityIndicator size="large" color={themeProvider.colors.primary.content} style={styles.waiting} />
    );
  }
  return (
    <View style={styles.cards}>
      {inspirations.map((inspiration) => (
        <DudururItem key={inspiration.product.uuid} inspiration={inspiration} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { marginTop: verticalScale(150) },
  cards: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: scale(10), paddingTop: scale(6) },
});
