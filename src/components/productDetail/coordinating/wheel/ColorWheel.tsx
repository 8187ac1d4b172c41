/*
 * Draws a wheel on which a color and its coordinating colors sit at their hues, each joined to the
 * center by a spoke. The circle and spokes are SVG, while the swatches are views laid over it so
 * that they can be pressed. Both take their positions from placeOf, in percent of the same square,
 * and so line up at any size. The parent holds the selected index and learns of a press through
 * onColorSelected.
 */
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { Lab } from '@/color-science/Lab';
import { themeProvider } from '@/theme/themeManager';
import type { CoordinatingColors } from '@/ui/color/extractCoordinatingColors';
import { pressedState } from '@/ui/pressedState';

interface ColorWheelProps {
  originColor: Lab;
  colors: CoordinatingColors;
  selectedIndex: number;
  onColorSelected(index: number): void;
}

const center = 50;
const radius = 35;

/** In percent of the square. A hue of 0° is at the top, larger ones follow clockwise. */
function placeOf(hue: number) {
  // Hue 0 gives x 50 and y 15, hue 90 gives x 85 and y 50. The cosine is subtracted because y
  // grows downward.
  const angle = (hue * Math.PI) / 180;
  return { x: center + radius * Math.sin(angle), y: center - radius * Math.cos(angle) };
}

/** A color and those that go with it, at their hues. */
export function ColorWheel({ originColor, colors, selectedIndex, onColorSelected }: ColorWheelProps) {
  const { border, background, content, contentSubtle } = themeProvider.colors.primary;
  const originHue = originColor.toLCH().h;
  // The hues of a grey are all the same.
  const swatches = colors.values.map((value, place) => ({
    place,
    hue: value.h,
    hex: Lab.fromLCH(value).hex(),
    borderColor: place === selectedIndex ? content : border,
  }));
  // Later children lie on top: the small origin swatch covers the spokes, and a coordinating
  // swatch of the same hue covers the origin.
  return (
    <View style={styles.square}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Circle cx="50%" cy="50%" r={`${radius}%`} fill={background} stroke={border} strokeWidth={2} />
        <Spoke hue={originHue} color={content} />
        {swatches.map(({ place, hue, borderColor }) => (
          <Spoke key={place} hue={hue} color={borderColor} />
        ))}
        <Circle cx="50%" cy="50%" r="2%" fill={contentSubtle} stroke={border} strokeWidth={2} />
      </Svg>
      <View style={[swatchAt(originHue, 10), { backgroundColor: originColor.hex(), borderColor: border }]} />
      {swatches.map(({ place, hue, hex, borderColor }) => (
        <Pressable
          key={place}
          accessibilityRole="button"
          accessibilityLabel={hex}
          {...pressedState(place === selectedIndex)}
          hitSlop={8}
          onPress={() => onColorSelected(place)}
          style={[swatchAt(hue, 20), { backgroundColor: hex, borderColor }]}
        />
      ))}
    </View>
  );
}

function Spoke({ hue, color }: { hue: number; color: string }) {
  const { x, y } = placeOf(hue);
  return <Line x1="50%" y1="50%" x2={`${x}%`} y2={`${y}%`} stroke={color} strokeWidth={1} />;
}

function swatchAt(hue: number, size: number): ViewStyle {
  const { x, y } = placeOf(hue);
  // Moved back by half the size so that the middle lies on the point: at hue 90 a size of 20 gives
  // left 75 and top 40.
  return {
    position: 'absolute',
    left: `${x - size / 2}%`,
    top: `${y - size / 2}%`,
    width: `${size}%`,
    height: `${size}%`,
    borderRadius: 1000,
    borderWidth: 1,
  };
}

/**
 * The square shape matters, as percentages of width and height would otherwise differ and the
 * swatches would leave the circle.
 */
const styles = StyleSheet.create({ square: { height: '100%', aspectRatio: 1 } });
