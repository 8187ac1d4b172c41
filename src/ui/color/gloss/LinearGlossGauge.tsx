/*
 * Draws the gloss of an item as a strip with a marker, either through PelmontGlossGauge or as
 * GlossSegments with a circle laid over them. Both ways share the segment, the units and the
 * description made by pictureOf. The plain form names every band below the strip, while the
 * compact one writes only the active name under the marker.
 */
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isBrantix3Scan, isColorZephor3Scan } from '@/color/items/scanModel';
import { moderateScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { pictureOf } from '../../pictureOf';
import { Text } from '../../text/Text';
import type { TextProps } from '../../text/themedText';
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
  /**
   * Smaller, and without units. Like both colors, it plays no part in the Pelmont gauge.
   */
  compact?: boolean;
  /** Unless the caller decides, the instruments that measure gloss well show its number. */
  showGU?: boolean;
}

/**
 * Keeps a text off both ends of the strip: with a margin of 0.08, a position of 0.025 becomes 0.08
 * and 0.9951 becomes 0.92. The margin must not exceed 0.5.
 */
const keepWithin = (position: number, margin: number) => Math.min(1 - margin, Math.max(margin, position));

const barHeight = { compact: moderateScale(4), plain: moderateScale(6) };
const markerSize = { compact: moderateScale(12), plain: moderateScale(17) };

/** A strip of the five finishes with a marker at the gloss of a color; nothing for a color without one. */
export function LinearGlossGauge({ wrapper, tintColor, fillColor, compact, showGU }: LinearGlossGaugeProps) {
  const gloss = glossOf(wrapper);
  // A gloss of 0 goes on, as only undefined means none. The segment below is read through the same
  // glossOf, so past this point its index is that of a real band, not -1.
  if (gloss === undefined) return null;
  const { activeIndex, activeName, xPos } = computeActiveGlossSegment(wrapper);
  const isMeasuredWell = isColorZephor3Scan(wrapper?.product) || isBrantix3Scan(wrapper?.product);
  // Pelmont shows the number only on request. Elsewhere compact rules it out, and the instrument
  // counts only while showGU is undefined: an explicit false hides the number even for a scan that
  // is measured well.
  const withUnits = themeManager.isPelmont ? showGU : !compact && (showGU ?? isMeasuredWell);
  const units = withUnits ? glossUnits(gloss) : undefined;
  const content = pictureOf([activeName, units]);
  if (themeManager.isPelmont) {
    return (
      <View {...content} style={styles.strip}>
        <PelmontGlossGauge activeIndex={activeIndex} position={xPos} title={units} />
      </View>
    );
  }

  const { primary } = themeProvider.colors;
  const form = compact ? 'compact' : 'plain';
  const bar = barHeight[form];
  // Taller than the bar. Half of the difference as padding above the bar centers the circle on it:
  // before scaling, (17 - 6) / 2 = 5.5. The compact form needs the same below, because no names
  // follow there.
  const marker = markerSize[form];
  const textColor = tintColor ?? primary.content;
  return (
    <View {...content} style={styles.strip}>
      {units && (
        <TextAtMarker position={keepWithin(xPos, 0.08)} color={textColor} style={styles.units}>
          {units}
        </TextAtMarker>
      )}
      <View style={{ paddingTop: (marker - bar) / 2, paddingBottom: compact ? (marker - bar) / 2 : 0 }}>
        <GlossSegments activeIndex={activeIndex} barHeight={bar} tintColor={tintColor} withNames={!compact} />
        <View
          style={[
            centeredAt(xPos, marker),
            styles.circle,
            {
              height: marker,
              borderRadius: marker / 2,
              backgroundColor: tintColor ?? activeSegmentColor(),
              borderColor: fillColor ?? primary.background,
            },
          ]}
        />
      </View>
      {compact && (
        <TextAtMarker position={keepWithin(xPos, 0.15)} color={textColor} style={styles.compactName}>
          {activeName}
        </TextAtMarker>
      )}
    </View>
  );
}

interface TextAtMarkerProps extends TextProps {
  position: number;
}

/**
 * The order of styles matters: textAtMarker must follow centeredAt to replace its absolute
 * position, while left and marginLeft go on shifting the box. The caller's style comes last.
 */
const TextAtMarker = ({ position, style, ...props }: TextAtMarkerProps) => (
  <Text
    center
    numberOfLines={1}
    {...props}
    style={[centeredAt(position, moderateScale(120)), styles.textAtMarker, style]}
  />
);

const styles = StyleSheet.create({
  strip: { width: '100%' },
  circle: { top: 0, borderWidth: 2 },
  // It takes its height from the strip, however large letters are.
  textAtMarker: { position: 'relative' },
  compactName: { fontSize: moderateScale(8), fontWeight: '600' },
  units: { fontSize: moderateScale(11), fontWeight: '400' },
});
