import type { ReactNode } from 'react';
import { type ColorValue, Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { dialogs } from '@/platform/dialogs';
import { scale, verticalScale } from '@/theme/scaling';
import { ColorMatchRatingStyle } from '@/theme/Theme';
import { themeProvider } from '@/theme/themeManager';
import type { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { getShadowedCardStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';
import { ratingStyle } from './SearchResultStarRating';

// What the three forms of a result row are made of.

interface ProductSearchResultWrapperProps extends ViewProps {
  onPress?: () => void;
}

/** The card of a row, which can be pressed. */
export const ProductSearchResultWrapper = ({ style, ...props }: ProductSearchResultWrapperProps) => (
  <Pressable
    accessibilityRole="button"
    {...props}
    style={[
      getShadowedCardStyle(),
      styles.card,
      { backgroundColor: themeProvider.colors.card.background },
      style,
    ]}
  />
);

export const PreviewColumn = (props: ViewProps) => <View {...props} style={styles.preview} />;

export const ContentColumn = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.content, style]} />
);

export const Title = ({ style, ...props }: TextProps) => (
  <Text bold huge color={themeProvider.colors.card.content} {...props} style={[styles.title, style]} />
);

interface SubtitlesProps {
  lines: readonly string[];
  color?: ColorValue;
}

export const Subtitles = ({ lines, color = themeProvider.colors.card.contentSubtle }: SubtitlesProps) =>
  lines.map((line) => (
    <Text key={line} medium color={color}>
      {line}
    </Text>
  ));

export const MatchQualityHeaderText = ({ style, ...props }: TextProps) => (
  <Text
    {...props}
    textSize={themeProvider.textSizes.medium * 0.9}
    fontWeight="600"
    color={themeProvider.colors.card.content}
    style={[styles.quality, style]}
  />
);

interface DeltaContainerProps {
  quality: SimpleDeltaHelper;
  isUnderlined?: boolean;
  /** A press says in words what the rating means. */
  isExplained?: boolean;
  children: ReactNode;
}

/** A rating over a line in the colour that stands for it. */
export const DeltaContainer = ({ quality, isUnderlined, isExplained, children }: DeltaContainerProps) => (
  <Pressable
    // The row around it is a button, in which there can't be another.
    accessibilityRole={isExplained ? 'link' : undefined}
    // Where a bar tells the rating, the line itself has no words.
    accessibilityLabel={
      isExplained && ratingStyle() === ColorMatchRatingStyle.AccuracyIndicator ? quality.titleText : undefined
    }
    disabled={!isExplained}
    onPress={() => dialogs.alert(quality.titleText, quality.descriptiveText)}
    hitSlop={scale(8)}
    style={isUnderlined && [styles.underline, { borderBottomColor: quality.legendColor }]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    minHeight: verticalScale(115),
    marginHorizontal: scale(9),
    marginVertical: verticalScale(4),
    overflow: 'hidden',
  },
  preview: { width: '30%' },
  content: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
  },
  title: { flexShrink: 1 },
  quality: { letterSpacing: 1 },
  underline: { borderBottomWidth: 2, paddingTop: scale(4) },
});
