/*
 * Shows the outcome of a series in a card at the bottom: a badge and title for the verdict, the
 * averaged colour, and the agreement as bars or, on request, as number lines. `useCardMotion` owns
 * the card's position, the time that has run and whether it is pinned; this component draws from
 * these and passes touches and presses back. Until it is pinned a thin bar shows the time passing;
 * afterwards a close button takes its place as the way out.
 */
import { useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { strings } from '@/i18n/strings';
import type { ScanAgreement } from '@/instrument/averaging/computeAgreement';
import { Checkmark } from '@/ui/icons/IconSet';
import { Text } from '@/ui/text/Text';
import { AgreementBars, AgreementNumberLines } from './AgreementViews';
import { averagingColors, zoneColors } from './averagingColors';
import { ContextLabel } from './ContextLabel';
import { useCardMotion } from './useCardMotion';

interface ScanResultCardProps {
  /**
   * The whole agreement, not just its outcome, which is the field `verdict` inside it.
   */
  verdict: ScanAgreement;
  averagedColor: string;
  /**
   * The number of scans that went into the average, used for the subtitle.
   */
  averagedCount: number;
  onDismiss: () => void;
  /**
   * How long an untouched card waits, in milliseconds. It is also the time in which the bar at the
   * top fills.
   */
  autoDismissMs?: number;
  /** What has been scanned. */
  contextLabel?: string;
}

/** Tells how well the scans agree. Nobody has to close it; a touch lets it stay. */
export function ScanResultCard({
  verdict,
  averagedColor,
  averagedCount,
  onDismiss,
  autoDismissMs = 7000,
  contextLabel,
}: ScanResultCardProps) {
  const { bottom } = useSafeAreaInsets();
  // Kept apart from the pinning: hiding the details again doesn't make the card temporary again.
  const [showsDetails, setShowsDetails] = useState(false);
  // The close button calls `dismiss` and not `onDismiss`, so the card can slide out before the
  // parent hears of it and takes it away.
  const { offset, elapsed, isPinned, pin, dismiss, touchHandlers } = useCardMotion({
    autoDismissMs,
    onDismiss,
  });
  // `elapsed` runs from 0 to 1 over the waiting time, so halfway through the bar covers 50% of the
  // card's width.
  const width = elapsed.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  const texts = strings.scan_averaging;
  // The touch handlers sit on the card as a whole, so a touch on the bars or the swatch counts
  // too, not just one on a button. The bottom inset is added to the padding, which keeps the
  // toggle clear of the system's area while the card's background reaches the edge.
  return (
    <Animated.View
      {...touchHandlers}
      style={[styles.card, { paddingBottom: bottom + 12, transform: [{ translateY: offset }] }]}
    >
      {!isPinned && <Animated.View style={[styles.elapsed, { width }]} />}
      <View style={styles.head}>
        <VerdictBadge zone={verdict.zone} />
        <View style={styles.texts}>
          <ContextLabel text={contextLabel} />
          <Text bold textSize={17} color={averagingColors.content}>
            {titleOf(verdict)}
          </Text>
          <Text textSize={13} color={averagingColors.contentSubtle}>
            {texts.result_subtitle({ count: averagedCount })}
          </Text>
        </View>
        <View style={[styles.swatch, { backgroundColor: averagedColor }]} />
        {isPinned && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={texts.result_close_a11y}
            hitSlop={8}
            onPress={dismiss}
            style={styles.close}
          >
            <Svg width={12} height={12} viewBox="0 0 12 12">
              <Path d="M1 1 11 11M11 1 1 11" stroke={averagingColors.content} strokeWidth={2} />
            </Svg>
          </Pressable>
        )}
      </View>
      {showsDetails ? <AgreementNumberLines {...verdict} /> : <AgreementBars {...verdict} />}
      <Pressable
        accessibilityRole="button"
        onPress={() => {
          // A screen reader presses without a touch.
          pin();
          // Swaps the bars for the number lines and back. Both get the same agreement, so nothing
          // is computed anew.
          setShowsDetails(!showsDetails);
        }}
        style={styles.toggle}
      >
        <Text bold textSize={14} color={averagingColors.accentOnDark}>
          {showsDetails ? texts.result_details_hide : texts.result_details_show}
        </Text>
      </Pressable>
    </Animated.View>
  );
}

/**
 * Takes the outcome out of the agreement and looks up its text.
 */
function titleOf({ verdict }: ScanAgreement): string {
  const texts = strings.scan_averaging;
  // Each possible outcome needs a key here, as there is no fallback title. The table is built at
  // each call, so it takes the strings as they are at that time.
  const titles = {
    agree: texts.verdict_agree,
    colorVaried: texts.verdict_color_varied,
    glossVaried: texts.verdict_gloss_varied,
    rescan: texts.verdict_rescan,
  };
  return titles[verdict];
}

/**
 * Full agreement gets a darker green than `zoneColors` has, as a white checkmark lies on it. The
 * other zones use their bright colour with a dark exclamation mark, so the mark and not just the
 * colour tells them apart.
 */
const VerdictBadge = ({ zone }: Pick<ScanAgreement, 'zone'>) => (
  <View style={[styles.badge, { backgroundColor: zone === 'agree' ? '#1f7a4d' : zoneColors[zone] }]}>
    {zone === 'agree' ? (
      <Checkmark size={16} color={averagingColors.content} />
    ) : (
      <Text bold textSize={18} color={averagingColors.sheet}>
        !
      </Text>
    )}
  </View>
);

/**
 * `overflow: 'hidden'` on the card clips the time bar, which lies along the top edge, to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 18,
    paddingTop: 22,
    paddingHorizontal: 20,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    overflow: 'hidden',
    backgroundColor: averagingColors.sheet,
  },
  elapsed: {
    position: 'absolute',
    left: 0,
    top: 0,
    height: 3,
    backgroundColor: averagingColors.accentOnDark,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  badge: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  swatch: { width: 40, height: 40, borderRadius: 10 },
  close: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: averagingColors.control,
  },
  toggle: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
