/*
 * Draws the card of one tile: its name and code, the factory's colour beside the tester's scan
 * with their difference on top, and a scan button. The card keeps no scan itself: pressing the
 * button runs useScanning with the steps it was given, while the sample, the difference and the
 * busy state come in as props.
 */
import { StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import { ScanButtonWrapper } from '@/components/scanning/ScanButtonWrapper';
import { useButtonTextForConnectionState } from '@/components/scanning/useButtonTextForConnectionState';
import { type ScanningOptions, useScanning } from '@/instrument/useScanning';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ScanButtonText } from '@/ui/buttons/ScanButtonText';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { TileCheck } from './TileVerificationSession';

/**
 * The card's height follows from it: 1.4 × 200 = 280 where scale leaves numbers as they are.
 */
export const cardWidth = scale(200);

interface CalibrationScanListItemProps {
  check: TileCheck;
  /** The instrument's own button scans for this tile. */
  isCurrent: boolean;
  /**
   * Marks the button as busy and loading; pressing the button doesn't set it here.
   */
  isScanning: boolean;
  scanSteps: Pick<ScanningOptions, 'onScanStarted' | 'onScan' | 'onScanError'>;
}

/** A tile of the factory beside the tester's scan of it. */
export function CalibrationScanListItem({
  check,
  isCurrent,
  isScanning,
  scanSteps,
}: CalibrationScanListItemProps) {
  const { handleStartScan } = useScanning(scanSteps);
  const buttonText = useButtonTextForConnectionState();
  const { primary, primaryButton } = themeProvider.colors;
  // The name is also part of the button's accessibility label, as the button text alone doesn't
  // say which tile it scans.
  const { name, code } = check.standard;
  return (
    <View
      aria-current={isCurrent}
      style={[
        getShadowStyle(),
        styles.card,
        {
          backgroundColor: primary.background,
          borderColor: isCurrent ? primaryButton.background : primary.border,
        },
      ]}
    >
      <View style={styles.names}>
        <Text bold medium numberOfLines={1} color={primary.contentImportant}>
          {name}
        </Text>
        <Text bold medium numberOfLines={1} color={primary.contentSubtle}>
          {code}
        </Text>
      </View>
      <Swatches check={check} />
      <ScanButtonWrapper
        accessibilityLabel={`${name}, ${buttonText}`}
        aria-busy={isScanning}
        onPress={() => void handleStartScan()}
        style={styles.button}
      >
        <ScanButtonText small text={buttonText} loading={isScanning} />
      </ScanButtonWrapper>
    </View>
  );
}

/**
 * The badge lies over both swatches and lets touches through. A difference of 0 is shown as 0;
 * only a missing one gives a dash.
 */
function Swatches({ check: { standard, sample, delta_e } }: { check: TileCheck }) {
  const { primary, card } = themeProvider.colors;
  const standardHex = useProductColor(standard.color).hex;
  // Called without a sample too, as a hook may not be conditional; the result is used only once
  // there is a sample.
  const sampleHex = useProductColor(sample).hex;
  return (
    <View style={styles.swatches}>
      <View style={[styles.swatch, { backgroundColor: standardHex }]} />
      <View
        style={[
          styles.swatch,
          sample ? { backgroundColor: sampleHex } : [styles.missing, { borderColor: primary.border }],
        ]}
      />
      <View pointerEvents="none" style={styles.badgeArea}>
        <View style={[styles.badge, { backgroundColor: card.background, borderColor: primary.border }]}>
          <Text bold medium color={card.content}>
            {`∆E: ${delta_e ?? '-'}`}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * Made once when the module loads, so the theme's colours are added at render. The card's border
 * is 2 wide whether or not the tile is the current one, so its contents don't shift when another
 * tile becomes current.
 */
const styles = StyleSheet.create({
  card: {
    width: cardWidth,
    height: 1.4 * cardWidth,
    padding: scale(12),
    gap: verticalScale(10),
    borderWidth: 2,
    borderRadius: scale(12),
  },
  names: { gap: verticalScale(2) },
  swatches: { flex: 1, flexDirection: 'row', gap: scale(4) },
  swatch: { flex: 1, borderRadius: scale(6) },
  missing: { borderWidth: 2, borderStyle: 'dashed' },
  badgeArea: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  badge: {
    paddingHorizontal: scale(10),
    paddingVertical: verticalScale(4),
    borderWidth: 1,
    borderRadius: scale(14),
  },
  button: { height: verticalScale(44) },
});
