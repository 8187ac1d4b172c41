/*
 * Draws the strip of finishes with a triangle above it that points down at the gloss, and a title
 * on top if there is one. Band and position come ready from the caller. The sizes below are shared
 * by path, canvas and styles, so they have to change together.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { moderateScale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../../text/Text';
import { centeredAt } from './centeredAt';
import { GlossSegments } from './GlossSegments';

interface PelmontGlossGaugeProps {
  activeIndex: number;
  /** From 0 to 1. */
  position: number;
  title?: string;
}

/**
 * Room over the bars for the triangle, whose canvas ends right at their upper edge.
 */
const spaceAbove = verticalScale(11);
const outline = 1;
const shadowOffset = 1.5;
const triangle = { width: moderateScale(14), height: moderateScale(9) };
/**
 * Begins one outline in from the corner, so that the stroke isn't cut off, then runs right, down
 * to the tip and back.
 */
const trianglePath = `M${outline} ${outline}h${triangle.width}l${-triangle.width / 2} ${triangle.height}Z`;
/**
 * The shadow is the same path moved down by its offset, and its tip just reaches the lower edge.
 */
const marker = {
  width: triangle.width + 2 * outline,
  height: triangle.height + outline + shadowOffset,
};

export function PelmontGlossGauge({ activeIndex, position, title }: PelmontGlossGaugeProps) {
  const { content, contentSubtle } = themeProvider.colors.primary;
  // Only the title is held back from the ends; the triangle keeps the true position.
  const titlePosition = Math.min(0.92, Math.max(0.08, position));
  return (
    <View style={styles.column}>
      {title && (
        <Text primary style={[styles.title, { left: `${100 * titlePosition}%` }]}>
          {title}
        </Text>
      )}
      <View style={styles.strip}>
        <GlossSegments activeIndex={activeIndex} barHeight={verticalScale(10)} withNames />
        <Svg {...marker} style={[styles.marker, centeredAt(position, marker.width)]}>
          <Path d={trianglePath} y={shadowOffset} fill="#000000" fillOpacity={0.2} />
          <Path
            d={trianglePath}
            fill={content}
            stroke={contentSubtle}
            strokeWidth={outline}
            strokeLinejoin="round"
          />
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  title: {
    alignSelf: 'flex-start',
    marginLeft: moderateScale(-15),
    fontSize: moderateScale(11),
    fontWeight: '400',
  },
  strip: { paddingTop: spaceAbove },
  marker: { top: spaceAbove - marker.height },
});
