/*
 * Places small dots on a circle where the hues stand on a wheel that isn't turned, so a parent can
 * turn them along with its picture.
 */
import { StyleSheet, View } from 'react-native';
import { placeOfHue } from './wheelAngles';

interface HueDotsProps {
  hues: readonly number[];
  radius: number;
}

const dotSize = 4;

/** A dot for each hue on a circle, in a square of the circle's size. */
export const HueDots = ({ hues, radius }: HueDotsProps) => (
  <View style={{ width: 2 * radius + dotSize, height: 2 * radius + dotSize }}>
    {hues.map((hue) => {
      const angle = (placeOfHue(hue) * Math.PI) / 180;
      // Hue 200 stands at 90°: with a radius of 150 its dot gets left 150 and top 300, the bottom.
      const place = { left: radius * (1 + Math.cos(angle)), top: radius * (1 + Math.sin(angle)) };
      return <View key={hue} style={[styles.dot, place]} />;
    })}
  </View>
);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    width: dotSize,
    height: dotSize,
    borderRadius: dotSize / 2,
    backgroundColor: '#626262',
  },
});
