import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { textSizes } from '@/theme/textSizes';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { HideChartButton, hideIconSize } from './HideChartButton';

export interface ChartBannerProps {
  title: string;
  onTitlePress?: () => void;
  onHide?: () => void;
}

const chevronSize = scale(16);
/** Longer ones don't fit into one line of a narrow phone. */
const longTitle = 30;

/** The title of a chart, with what can be done with the chart. */
export function ChartBanner({ title, onTitlePress, onHide }: ChartBannerProps) {
  const iconsWidth = (onTitlePress ? chevronSize : 0) + (onHide ? hideIconSize : 0);
  const content = (
    <>
      <View style={{ width: iconsWidth }} />
      <Text
        primary
        bold
        center
        numberOfLines={2}
        // Two lines of it are as high as one of the others.
        textSize={title.length > longTitle ? textSizes.small : textSizes.large}
        style={styles.title}
      >
        {title}
      </Text>
      {onHide && <HideChartButton onPress={onHide} />}
      {onTitlePress && (
        <View style={styles.chevron}>
          <FontAwesome
            name="angle-right"
            size={chevronSize}
            color={themeProvider.colors.primary.contentSubtle}
          />
        </View>
      )}
    </>
  );
  if (!onTitlePress) return <View style={styles.banner}>{content}</View>;
  return (
    <Pressable role="button" onPress={onTitlePress} style={styles.banner}>
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // As high as the tooltip that takes its place.
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    height: verticalScale(18) + 1.15 * textSizes.large,
    paddingHorizontal: scale(8),
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#FFFFFF14',
  },
  title: { flex: 1 },
  chevron: { width: chevronSize, alignItems: 'flex-end' },
});
