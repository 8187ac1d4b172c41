/*
 * Fills a page, or a card, with a centered text above a large spinner in the same color. The
 * spinner is hidden from screen readers, so they get the text alone.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from './ActivityIndicator';
import { OuterWrapper } from './pagePrimitives';
import { Text } from './text/Text';

interface PageLoadingViewProps {
  text?: string;
  /** For use on a card. */
  cardMode?: boolean;
}

export function PageLoadingView({ text = strings.common.loading, cardMode = false }: PageLoadingViewProps) {
  const { primary, card } = themeProvider.colors;
  // On a card the wrapper turns transparent and the card shows through, so text and spinner need
  // the card's content color.
  const color = cardMode ? card.content : primary.content;
  return (
    <OuterWrapper style={[styles.page, cardMode && styles.onCard]}>
      <Text center medium color={color}>
        {text}
      </Text>
      <View aria-hidden>
        <ActivityIndicator size="large" color={color} />
      </View>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', gap: verticalScale(12) },
  onCard: { backgroundColor: 'transparent' },
});
