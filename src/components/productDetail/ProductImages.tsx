import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Picture } from '@/ui/Picture';

interface ProductImagesProps {
  standardWrapper?: ColorWrapper | null;
  height: number;
}

/** The pictures of a product, one at a time. */
export function ProductImages({ standardWrapper, height }: ProductImagesProps) {
  const { width } = useWindowDimensions();
  const [page, setPage] = useState(0);
  const addresses = [...new Set(standardWrapper?.product?.images())];
  if (addresses.length === 0) return null;
  const { contentImportant, content } = themeProvider.colors.primary;
  return (
    <View style={{ height }}>
      <FlatList
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={addresses}
        keyExtractor={(address) => address}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        scrollEventThrottle={100}
        renderItem={({ item }) => (
          <View style={[styles.page, { width }]}>
            <Picture address={item} resizeMode="contain" style={styles.picture} />
          </View>
        )}
      />
      {addresses.length > 1 && (
        <View style={styles.dots}>
          {addresses.map((address, index) => (
            <View
              key={address}
              style={[styles.dot, { backgroundColor: index === page ? contentImportant : content }]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: scale(22) },
  picture: { flex: 1 },
  dots: {
    position: 'absolute',
    bottom: scale(8),
    flexDirection: 'row',
    alignSelf: 'center',
    gap: scale(6),
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
