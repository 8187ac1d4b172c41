/*
 * Draws the finishes as a row of equally wide bars, on request with their names below. Each band
 * compares its index with activeIndex, and that decides the colors and the style of its name. The
 * gauges lay their markers over this row and count on the equal widths.
 */
import { StyleSheet, View } from 'react-native';
import { moderateScale, scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../../text/Text';
import { activeSegmentColor, segmentColors } from './glossColors';
import { sheenMappings } from './sheenBand';

interface GlossSegmentsProps {
  /**
   * Index into sheenMappings; -1 lights no band.
   */
  activeIndex: number;
  barHeight: number;
  /** Six digits; takes the place of the edition's colors. */
  tintColor?: string;
  withNames?: boolean;
}

/** On a narrow screen a longer word must be small and reach into the gaps beside it. */
const longestLargeWord = 11;
/**
 * Looks at single words, as a name can break between them: "Flat / Matte" has 12 characters, but
 * no word longer than 5.
 */
const isLong = (name: string) => name.split(' ').some((word) => word.length > longestLargeWord);

/** The five finishes side by side. */
export const GlossSegments = ({ activeIndex, barHeight, tintColor, withNames }: GlossSegmentsProps) => (
  <View style={styles.segments}>
    {sheenMappings.map(({ start, name }, index) => {
      const isActive = index === activeIndex;
      // The two added digits are the alpha, which is why a tint must have six: 50 is 80 of 255,
      // about 31 percent.
      const barColor = tintColor
        ? `${tintColor}${isActive ? '' : '50'}`
        : isActive
          ? activeSegmentColor()
          : segmentColors[index];
      // Alpha 90 is about 56 percent, so names stay stronger than their bars.
      const nameColor = tintColor
        ? `${tintColor}${isActive ? '' : '90'}`
        : themeProvider.colors.primary.contentSubtle;
      return (
        <View key={start} style={styles.segment}>
          <View style={[styles.bar, { height: barHeight, backgroundColor: barColor }]} />
          {withNames && (
            <Text
              center
              color={nameColor}
              style={[
                isActive ? styles.activeName : styles.name,
                isActive && isLong(name) && styles.longName,
              ]}
            >
              {name}
            </Text>
          )}
        </View>
      );
    })}
  </View>
);

/**
 * In the list of styles longName follows activeName, so it takes back the size but leaves the bold
 * weight and the wide margins.
 */
const styles = StyleSheet.create({
  segments: { flexDirection: 'row', gap: scale(1), width: '100%' },
  segment: { flex: 1 },
  bar: { borderRadius: 2 },
  name: {
    marginTop: moderateScale(2),
    marginHorizontal: scale(-2),
    fontSize: moderateScale(8),
    fontWeight: 'normal',
  },
  activeName: {
    marginTop: moderateScale(4),
    marginHorizontal: scale(-6),
    fontSize: moderateScale(10),
    fontWeight: 'bold',
  },
  longName: { fontSize: moderateScale(8) },
});
