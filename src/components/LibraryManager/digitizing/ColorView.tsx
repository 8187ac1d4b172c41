/*
 * Draws a bordered square that is filled with a colour or, without one, hatched and marked with an
 * icon. It acts as a button only when onPress is given: role, pressed state, wider hit area and
 * being enabled all hang on that. The hatching is computed once for the module and scales with the
 * square through the view box.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { EmptyColorSrc } from '@/ui/icons/IconSet';
import { pressedState } from '@/ui/pressedState';

interface ColorViewProps {
  /** Without one there is no colour yet. */
  hex?: string;
  /**
   * Side of the square. When it can be pressed, the hit area is widened to 44: a size of 32 gets
   * (44 - 32) / 2 = 6 on each side.
   */
  size: number;
  selected?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
}

const lines = 10;

/** Ten lines in each direction over a square of 20. */
const hatching = Array.from({ length: lines }, (_, line) => {
  // Runs 2, 6, 10 and so on up to 38. The first step draws from (2, 0) to (0, 2) and its mirror
  // image from (18, 0) to (20, 2). Steps beyond 20 start outside the square but still cross its
  // lower half, and the view box cuts off the rest.
  const at = (line + 0.5) * (40 / lines);
  return `M${at} 0L0 ${at}M${20 - at} 0L20 ${at}`;
}).join('');

/** A square with a colour, or a hatched one for a colour that is still to be measured. */
export function ColorView({ hex, size, selected = false, onPress, accessibilityLabel }: ColorViewProps) {
  const { content, contentSubtle, border } = themeProvider.colors.card;
  // A filled square keeps a transparent border instead of none, so that selecting it doesn't shift
  // its content.
  const restingBorder = hex ? 'transparent' : border;
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={accessibilityLabel}
      {...(onPress && pressedState(selected))}
      disabled={!onPress}
      hitSlop={onPress && Math.max(0, (44 - size) / 2)}
      onPress={onPress}
      style={[
        styles.square,
        { width: size, height: size, backgroundColor: hex, borderColor: selected ? content : restingBorder },
      ]}
    >
      {!hex && (
        <View aria-hidden style={styles.empty}>
          <Svg viewBox="0 0 20 20" width="100%" height="100%" style={StyleSheet.absoluteFill}>
            <Path d={hatching} stroke={contentSubtle} strokeOpacity={0.5} strokeWidth={0.4} />
          </Svg>
          <Image source={EmptyColorSrc} resizeMode="contain" tintColor={contentSubtle} style={styles.icon} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  square: { borderWidth: 1, overflow: 'hidden' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: '50%', height: '50%' },
});
