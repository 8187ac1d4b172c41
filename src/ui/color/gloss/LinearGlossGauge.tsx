import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isBrantix3Scan, isColorZephor3Scan } from '@/color/items/scanModel';
import { moderateScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '../../text/Text';
import { centeredAt } from './centeredAt';
import { computeActiveGlossSegment } from './computeActiveGlossSegment';
import { GlossSegments } from './GlossSegments';
import { activeSegmentColor } from './glossColors';
import { type GlossItem, glossOf } from './glossOf';
import { glossUnits } from './glossUnits';
import { PelmontGlossGauge } from './PelmontGlossGauge';

interface LinearGlossGaugeProps {
  wrapper?: (GlossItem & Partial<Pick<ColorWrapper, 'product'>>) | null;
  /** Six digits. For a gauge that lies on a color. */
  tintColor?: string;
  /** Around the marker: the color of the ground. */
  fillColor?: string;
  compact?: boolean;
  /** Unless the caller decides, the instruments that measure gloss well show its number. */
  showGU?: boolean;
}

const sizes = {
  compact: { bar: moderateScale(4), circle: moderateScale(12), above: moderateScale(4) },
  plain: { bar: moderateScale(6), circle: moderateScale(17), above: moderateScale(6) },
  withUnits: { bar: moderateScale(6), circle: moderateScale(17), above: moderateScale(20) },
};

const keepWithin = (position: number, margin: number) => Math.min(1 - margin, Math.max(margin, position));

/** A strip of the five finishes with a marker at the gloss of a color; nothing for a color without one. */
export function LinearGlossGauge({ wrapper, tintColor, fillColor, compact, showGU }: LinearGlossGaugeProps) {
  const gloss = glossOf(wrapper);
  if (gloss === undefined) return null;
  const { activeIndex, activeName, xPos } = computeActiveGlossSegment(wrapper);
  const units = glossUnits(gloss);
  if (themeManager.isPelmont) {
    return <PelmontGlossGauge activeIndex={activeIndex} position={xPos} title={showGU ? units : undefined} />;
  }

  const { content, background } = themeProvider.colors.primary;
  const withUnits =
    !compact && (showGU ?? (isColorZephor3Scan(wrapper?.product) || isBrantix3Scan(wrapper?.product)));
  const { bar, circle, above } = sizes[compact ? 'compact' : withUnits ? 'withUnits' : 'plain'];
  const circleTop = above + (bar - circle) / 2;
  const textColor = tintColor ?? content;
  return (
    <View style={[styles.strip, { paddingTop: above }, compact && styles.compactStrip]}>
      <GlossSegments activeIndex={activeIndex} barHeight={bar} tintColor={tintColor} withNames={!compact} />
      <View
        style={[
          centeredAt(xPos, circle),
          styles.circle,
          {
            top: circleTop,
            height: circle,
            borderRadius: circle / 2,
            backgroundColor: tintColor ?? activeSegmentColor(),
            borderColor: fillColor ?? background,
          },
        ]}
      />
      {compact && (
        <Text
          center
          numberOfLines={1}
          color={textColor}
          style={[
            styles.compactName,
            centeredAt(keepWithin(xPos, 0.15), moderateScale(100)),
            { top: circleTop + circle + moderateScale(1) },
          ]}
        >
          {activeName}
        </Text>
      )}
      {withUnits && (
        <Text
          center
          color={textColor}
          style={[
            styles.units,
            centeredAt(keepWithin(xPos, 0.08), moderateScale(60)),
            { top: circleTop - moderateScale(14) },
          ]}
        >
          {units}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%' },
  // Room for the name under the marker.
  compactStrip: { paddingBottom: moderateScale(16) },
  circle: { borderWidth: 2 },
  compactName: { fontSize: moderateScale(8), fontWeight: '600' },
  units: { fontSize: moderateScale(11), fontWeight: '400' },
});
