/*
 * Shows the color difference of each reference tile in a table with a pass or fail mark. The
 * heading and both tiles go through the same Row, whose equally wide cells keep the columns in
 * line.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { VerificationScanResult } from '@/instrument/Colorimeter';
import { toFixedText } from '@/lib/toFixedText';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { scrollViewStyle } from '../tiles/calibrationLayoutKit';

/** The first result is that of the white tile, the second that of the blue one. */
interface VerificationResultsProps {
  result: readonly VerificationScanResult[];
}

/**
 * Exclusive limit: 0.99 passes, 1 fails.
 */
const passBelow = 1;

/** How far the instrument is from what its tiles should read. */
export function VerificationResults({ result }: VerificationResultsProps) {
  const navigation = useNavigation();
  // Comes after the hook, which has to run on each render. An empty list is truthy, so
  // Brantix3Verification does pass it on to here.
  if (result.length === 0) return null;
  const { color_sensor, common } = strings;
  return (
    <OuterWrapper>
      <AppScrollView style={scrollViewStyle()} contentContainerStyle={styles.page}>
        <Text primary center bold textSize={themeProvider.textSizes.massive} style={styles.title}>
          {color_sensor.verification_tile_results}
        </Text>
        <Row cells={['', '∆E₀₀', color_sensor.result]} />
        <TileRow name={color_sensor.white_tile} result={result[0]} />
        <TileRow name={color_sensor.blue_tile} result={result[1]} />
      </AppScrollView>
      <FloatingActionBar
        noTabBar
        buttons={[{ label: common.continue, onPress: () => navigation.goBack() }]}
      />
    </OuterWrapper>
  );
}

/**
 * A tile without a numeric difference shows '-' and counts as failed. This also covers a list with
 * one entry, where result[1] is undefined. The check for a number rather than for truth matters
 * for a difference of 0, which is a pass.
 */
function TileRow({ name, result }: { name: string; result?: VerificationScanResult }) {
  const de = result?.de;
  const isKnown = typeof de === 'number';
  // The limit is held against the number itself and not against its text with two decimals, so
  // rounding for display has no say in the mark.
  return <Row cells={[name, isKnown ? toFixedText(de, 2) : '-', isKnown && de < passBelow ? '✅' : '❌']} />;
}

/**
 * Expects exactly three texts. The first column stays at the left as the name of the row, the
 * others are centered.
 */
const Row = ({ cells }: { cells: [label: string, difference: string, result: string] }) => (
  <View style={[styles.row, { borderColor: themeProvider.colors.primary.border }]}>
    {cells.map((text, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: columns keep their places
      <Text key={column} primary large center={column > 0} style={styles.cell}>
        {text}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: scale(20), paddingBottom: verticalScale(130) },
  title: { marginVertical: verticalScale(24) },
  row: {
    flexDirection: 'row',
    paddingVertical: verticalScale(14),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  cell: { flex: 1 },
});
