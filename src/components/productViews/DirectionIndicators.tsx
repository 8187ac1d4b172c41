/*
 * Turns the two Lab values of a match into small pills, each with an arrow and a few words.
 * pillsFor asks for the directions of lightness, saturation and hue, and each answer adds one pill
 * or none, so a row has three at most. Without details or without any direction the component
 * draws nothing.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import type { Lab } from '@/color-science/Lab';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { hueDirection, lightDirection, saturationDirection } from './matchDirections';

/** The two colors as a search has compared them. */
interface MatchDetails {
  input_lab: Lab;
  matching_lab: Lab;
}

/**
 * The text doubles as the React key, so it must differ within a row. The color must be a hex of
 * six digits, because two more are appended for the alpha of the pill's ground: '#D94040' becomes
 * '#D9404018', about 9 % opaque.
 */
interface Pill {
  text: string;
  color: string;
  /** Clockwise, from an arrow that points up. */
  turn?: number;
}

const down = 180;

/**
 * The arrows point to where a hue lies on the a and b axes of Lab: red right, yellow up, green
 * left, blue down, and purple at 135 degrees between red and blue. A hue without an entry gets the
 * subtle text color and an arrow that points up.
 */
const hues: Record<string, Omit<Pill, 'text'>> = {
  red: { color: '#D94040', turn: 90 },
  yellow: { color: '#C9A820' },
  green: { color: '#3DA84A', turn: -90 },
  blue: { color: '#3A7BD5', turn: 180 },
  purple: { color: '#8B5CC2', turn: 135 },
};

function pillsFor({ input_lab, matching_lab }: MatchDetails): Pill[] {
  // The product stands as the sample and the scan as the standard, so that the words tell how the
  // product departs from the scan and not the reverse.
  const pair = { sampleLab: matching_lab, standardLab: input_lab };
  const subtle = String(themeProvider.colors.card.contentSubtle);
  const light = lightDirection(pair);
  const saturation = saturationDirection(pair);
  const hue = hueDirection(pair);
  const pills: (Pill | undefined)[] = [
    light &&
      (light.direction === 'lighter'
        ? { text: 'lighter', color: subtle }
        : { text: 'darker', color: subtle, turn: down }),
    saturation &&
      (saturation.direction === 'more vivid'
        ? { text: 'more vivid', color: '#E08A2E' }
        : { text: 'more muted', color: '#8E8E93', turn: down }),
    hue && { text: `more ${hue.toward}`, ...(hues[hue.toward] ?? { color: subtle }) },
  ];
  // An empty array adds nothing, so missing directions drop out and the others keep their order.
  return pills.flatMap((pill) => pill ?? []);
}

/** Says in words how a product differs from the scan: lighter, more vivid, more red. */
export function DirectionIndicators({ matchDetails }: { matchDetails?: MatchDetails }) {
  const pills = matchDetails ? pillsFor(matchDetails) : [];
  if (pills.length === 0) return null;
  return (
    <View style={styles.row}>
      {pills.map(({ text, color, turn = 0 }) => (
        // Some rows are painted in the product's color, which may be that of the pill.
        <View key={text} style={[styles.ground, { backgroundColor: themeProvider.colors.card.background }]}>
          <View style={[styles.pill, { backgroundColor: `${color}18` }]}>
            <FontAwesome
              name="arrow-up"
              size={scale(9)}
              color={color}
              style={{ transform: [{ rotate: `${turn}deg` }] }}
            />
            <Text textSize={themeProvider.textSizes.small} color={color}>
              {text}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * ground and pill share one radius; otherwise the corners of the ground would stick out behind the
 * pill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(6), marginTop: scale(4) },
  ground: { borderRadius: scale(10) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(4),
    paddingHorizontal: scale(7),
    paddingVertical: scale(2),
    borderRadius: scale(10),
  },
});
