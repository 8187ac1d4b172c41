/*
 * Puts a picture into a ZoomView and lays a spinner over it until loading has ended. The spinner
 * is a sibling of the ZoomView, so it neither moves nor grows with the picture.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Picture } from '@/ui/Picture';
import { ZoomView } from './ZoomView';

interface ZoomablePictureProps {
  address: string;
  /**
   * Read out by screen readers; when missing or empty, the general word for a photo takes its
   * place.
   */
  name?: string;
  /** Stand in its place when it can't be shown. */
  children?: ReactNode;
}

/** A picture as large as its place. */
export function ZoomablePicture({ address, name, children }: ZoomablePictureProps) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.fill}>
      <ZoomView>
        <Picture
          address={address}
          accessibilityRole="image"
          accessibilityLabel={name || strings.wall_painter.photo}
          resizeMode="contain"
          onLoadEnd={() => setIsLoading(false)}
          style={styles.fill}
        >
          {!isLoading && children}
        </Picture>
      </ZoomView>
      {isLoading && (
        <View pointerEvents="none" style={styles.waiting}>
          <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, width: '100%' },
  waiting: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
