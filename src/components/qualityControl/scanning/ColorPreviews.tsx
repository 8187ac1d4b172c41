/*
 * Lays the scans out as numbered circles that wrap into rows, with an empty one at the end if
 * asked for. The width is known only after the first layout, so until then the row is drawn
 * without circles; afterwards the width and the number of slots give one size for all. A slot
 * without a scan gets neither colour nor handler, and its circle then takes the theme's background
 * and ignores presses.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ColorReading } from '@/color/ColorReading';
import { contrastingHex } from '@/color/contrastingHex';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pressedState } from '@/ui/pressedState';
import { Text } from '@/ui/text/Text';

interface ColorPreviewsProps {
  /** Null for a slot that waits for its scan. */
  scans: readonly (ColorReading | null)[];
  selectedScanIndex?: number;
  onScanPress: (index: number) => void;
  showEmptyNextScan: boolean;
  compactTop?: boolean;
  hexOf: (scan: ColorReading) => string;
}

/** More than these go into further rows. */
const mostInRow = 7;
/** In a wide window. */
const largest = scale(60);

/** The scans as numbered circles, each in its colour. */
export function ColorPreviews({
  scans,
  selectedScanIndex,
  onScanPress,
  showEmptyNextScan,
  compactTop = false,
  hexOf,
}: ColorPreviewsProps) {
  const [width, setWidth] = useState(0);
  const slots = scans.length + (showEmptyNextScan ? 1 : 0);
  // If scale changes nothing, 10 slots in a width of 350 give max(min(40, 35), min(50, 60)) = 50:
  // seven in a row, three below. In a width of 210, 5 slots give max(min(40, 42), min(30, 60)) =
  // 40, so few circles may be larger than a seventh.
  const size = Math.max(Math.min(scale(40), width / slots), Math.min(width / mostInRow, largest));
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.circles, compactTop && styles.compact]}
    >
      {width > 0 &&
        [...Array(slots).keys()].map((index) => (
          <ColorPreviewCircle
            key={index}
            hex={scans[index] ? hexOf(scans[index]) : undefined}
            index={index}
            size={size}
            highlighted={index === selectedScanIndex}
            onPress={scans[index] ? () => onScanPress(index) : undefined}
          />
        ))}
    </View>
  );
}

interface ColorPreviewCircleProps {
  /** None of an empty slot. */
  hex?: string;
  index: number;
  /** The width of its place in the row. */
  size: number;
  highlighted?: boolean;
  onPress?: () => void;
}

function ColorPreviewCircle(props: ColorPreviewCircleProps) {
  const { index, size, highlighted = false, onPress } = props;
  const { hex = themeProvider.colors.primary.background } = props;
  const contrast = contrastingHex(hex);
  // The size includes the margin on both sides: a place of 50 holds a circle of 44, so margins
  // don't push the seventh into the next row.
  const diameter = size - 2 * gap;
  // The digits 66 appended to the colour are its opacity, 40 %, which works only on a hex colour
  // of six digits.
  const border = highlighted
    ? ({ borderColor: contrast, borderStyle: 'solid' } as const)
    : ({ borderColor: `${contrast}66`, borderStyle: 'dashed' } as const);
  return (
    <Pressable
      role={onPress && 'button'}
      {...(onPress && pressedState(highlighted))}
      disabled={!onPress}
      onPress={onPress}
      hitSlop={gap}
      style={[
        styles.circle,
        border,
        { width: diameter, height: diameter, borderRadius: diameter / 2, backgroundColor: hex },
      ]}
    >
      <Text medium color={`${contrast}99`}>
        {index + 1}
      </Text>
    </Pressable>
  );
}

/**
 * Both margin and hitSlop, so the touch areas of neighbours meet halfway between their circles.
 */
const gap = 3;

const styles = StyleSheet.create({
  circles: { flexDirection: 'row', flexWrap: 'wrap', marginTop: verticalScale(10) },
  compact: { marginTop: 0 },
  circle: { margin: gap, borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
});
