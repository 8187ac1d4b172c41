/*
 * Lays a picture into a zooming scroll view and a spinner over it until the picture reports the
 * end of its loading. The spinner takes no touches, so gestures reach the picture below.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { Picture } from '@/ui/Picture';

/** A picture as large as its place; iOS lets two fingers enlarge it. */
export function ZoomablePicture({ address }: { address: string }) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.fill}>
      <ScrollView
        minimumZoomScale={0.75}
        maximumZoomScale={4}
        centerContent
        style={styles.fill}
        contentContainerStyle={styles.fill}
      >
        <Picture
          address={address}
          resizeMode="contain"
          onLoadEnd={() => setIsLoading(false)}
          style={styles.fill}
        />
      </ScrollView>
      {isLoading && (
        <View pointerEvents="none" style={styles.waiting}>
          <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
        </View>
      )}
    </View>
  );
}

/**
 * The fill style is needed on each level down to the picture: the content of a scroll view is only
 * as high as its children unless it is told to grow.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, width: '100%' },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
