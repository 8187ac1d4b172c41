import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { useDrawingId } from './useDrawingId';

/** Fills its frame: at the top one sees the page, at the bottom only its ground. */
export function Fade() {
  const id = useDrawingId();
  const { background } = themeProvider.colors.primary;
  return (
    // A drawing of full height would leave out the padding of its frame on phones.
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1="0" y2="1">
            <Stop offset="0" stopColor={background} stopOpacity={0} />
            <Stop offset="0.6" stopColor={background} stopOpacity={0.95} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
