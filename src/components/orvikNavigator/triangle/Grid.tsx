/*
 * Draws the triangle as a faint net of thin rotated views, three sides and two lines for each
 * tenth. The ends of the lines are found by going the same fraction along two sides, which keeps
 * them parallel to the third.
 */
import { StyleSheet, View } from 'react-native';
import { themeProvider } from '@/theme/themeManager';
import { distanceBetween, type Point, pointBetween, type Triangle } from './geometry';

/**
 * A function, so that the colour is read from the theme on each render and not once at load.
 */
const sideColor = () => themeProvider.colors.primary.content;
/**
 * For 0.3 the first line joins the places with blackness 30, and the second those with
 * chromaticness 70, as it starts from the chromatic corner.
 */
const tenths = [0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9];

/** The sides of the triangle, and a line at each tenth of blackness and of chromaticness. */
export const Grid = ({ triangle: { white, chromatic, black } }: { triangle: Triangle }) => (
  <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.grid]}>
    <Line from={white} to={chromatic} color={sideColor()} />
    <Line from={white} to={black} color={sideColor()} />
    <Line from={chromatic} to={black} color={sideColor()} />
    {tenths.map((part) => (
      <View key={part}>
        <Line from={pointBetween(white, black, part)} to={pointBetween(chromatic, black, part)} />
        <Line from={pointBetween(chromatic, white, part)} to={pointBetween(chromatic, black, part)} />
      </View>
    ))}
  </View>
);

interface LineProps {
  from: Point;
  to: Point;
  color?: string;
}

/** A thin bar, turned around its middle. */
function Line({ from, to, color = '#979797' }: LineProps) {
  const length = distanceBetween(from, to);
  const middle = pointBetween(from, to, 0.5);
  // Rotation turns a view around its centre, so the bar is laid flat around the middle first. From
  // (0, 0) to (300, 173.21) the length is 346.41 and the middle (150, 86.6), so it starts at left
  // -23.2 and turns by 30 degrees.
  const angle = Math.atan2(to.top - from.top, to.left - from.left);
  return (
    <View
      style={[
        styles.line,
        {
          left: middle.left - length / 2,
          top: middle.top - 0.5,
          width: length,
          backgroundColor: color,
          transform: [{ rotate: `${angle}rad` }],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  grid: { opacity: 0.1 },
  line: { position: 'absolute', height: 1 },
});
