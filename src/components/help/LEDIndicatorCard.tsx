/*
 * Shows a picture with a title and a description below it. The state starts as loading and follows
 * the events of the Image: a spinner while it loads, the picture when it has arrived, a short text
 * when it fails. The three share one box of fixed size, so the text below doesn't move.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { getOptimizedImageUrl } from './content/getOptimizedImageUrl';

interface LEDIndicatorCardProps {
  imageUrl: string;
  title: string;
  description: string;
}

/** One state of an instrument's light. */
export function LEDIndicatorCard({ imageUrl, title, description }: LEDIndicatorCardProps) {
  // The Image is mounted in each state and merely made transparent until it has loaded. Mounting
  // it only when loaded would never work, as its own onLoad is what sets that state.
  const [state, setState] = useState<'loading' | 'loaded' | 'error'>('loading');
  const { primary } = themeProvider.colors;
  return (
    <View style={[styles.card, { backgroundColor: primary.background }]}>
      <View style={styles.picture}>
        {state === 'loading' && <ActivityIndicator size="small" color={primary.contentSubtle} />}
        {state === 'error' && (
          <Text textSize={themeProvider.textSizes.mini} color={primary.contentSubtle}>
            Image unavailable
          </Text>
        )}
        <Image
          source={{ uri: getOptimizedImageUrl(imageUrl) }}
          accessibilityLabel={title}
          resizeMode="contain"
          onLoad={() => setState('loaded')}
          onError={() => setState('error')}
          style={[StyleSheet.absoluteFill, state !== 'loaded' && styles.hidden]}
        />
      </View>
      <Text medium center primary fontWeight="600">
        {title}
      </Text>
      <Text center textSize={themeProvider.textSizes.small} color={primary.contentSubtle}>
        {description}
      </Text>
    </View>
  );
}

/**
 * The picture's box is 140 by 50 without scaling. The Image fills it absolutely and therefore
 * takes no part in centring the spinner or the text.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: verticalScale(6),
    marginHorizontal: scale(24),
    marginBottom: verticalScale(12),
    padding: scale(16),
    borderRadius: scale(12),
  },
  picture: { width: 140, height: 50, alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
});
