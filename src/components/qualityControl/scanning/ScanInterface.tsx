/*
 * Fills a box with the average colour of the scans and puts its values and the numbered circles on
 * top, with a strip for undo beside them. Illuminant, observer and batch are settled first, and
 * then serve the background, the circles and the readout alike, so that these agree with each
 * other. Slots that still wait keep their place among the circles but are left out of every
 * calculation. No state is held here: presses and undo go straight to the parent.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { averageOfScans } from '@/color/averaging/averageOfScans';
import type { ColorProvider } from '@/color/ColorProvider';
import type { ColorReading } from '@/color/ColorReading';
import { contrastingHex } from '@/color/contrastingHex';
import { readAlone, sharedBatch } from '@/color/delta/sharedBatch';
import { strings } from '@/i18n/strings';
import { meanGlossGU } from '@/qc/judging/gloss';
import type { QCJobSettings } from '@/qc/records/QCJob';
import { resolveEntryConditions } from '@/qc/settings/conditions';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { StandardReadout } from '../readout/StandardReadout';
import { useReadoutChannels } from '../readout/useReadoutChannels';
import { ColorPreviews } from './ColorPreviews';

interface ScanInterfaceProps {
  /** Null for a slot that waits for its scan. */
  scans: readonly (ColorReading | null)[];
  selectedScanIndex?: number;
  onScanPress: (index: number) => void;
  handleUndo: () => void;
  disableScanning?: boolean;
  showEmptyNextScan?: boolean;
  /** What the scans are held against. */
  standard?: ColorProvider;
  /** Those of the app unless given. */
  illuminant?: string;
  observer?: string;
  /** Null for the one that the scans themselves prefer. */
  batch?: string | null;
  jobSettings?: QCJobSettings;
  style?: StyleProp<ViewStyle>;
}

/** What was scanned so far: the average colour with its values, and each scan in a numbered circle. */
export function ScanInterface({
  scans,
  selectedScanIndex,
  onScanPress,
  handleUndo,
  disableScanning = false,
  showEmptyNextScan = true,
  standard,
  batch: givenBatch,
  jobSettings,
  style,
  ...given
}: ScanInterfaceProps) {
  // Only fallbacks for what the props in given leave open.
  const [appIlluminant, appObserver] = useIlluminantAndObserver();
  const targetBatch = useTargetBatch();
  // Undefined and null differ for the batch: undefined takes the target batch of the app, null is
  // passed on as the wish for the scans' own. A ?? here would turn the second into the first.
  const wanted = {
    ...resolveEntryConditions(given, { illuminant: appIlluminant, observer: appObserver }),
    batch: givenBatch === undefined ? targetBatch : givenBatch,
  };

  // Places shift when the nulls go: of [a, null, b] the last has index 2 in scans but 1 here.
  // Indexes from the circles and selectedScanIndex therefore belong to scans, not to this list.
  const taken = scans.filter((scan) => scan !== null);
  const average = averageOfScans(taken);
  // Undefined without a standard, and each colour is then read alone. With one, the standard, the
  // average and the single scans are handed over together, so the batch is settled for all of them
  // at once and the colours shown match those compared.
  const compared = standard && [standard, ...(average ? [average] : []), ...taken];
  const { labOf } = compared ? sharedBatch(compared, wanted) : readAlone(wanted);
  const glossGU = meanGlossGU(taken);
  // A hook, so it has to run in each render, also before the first scan, when there is no average
  // to give it.
  const channels = useReadoutChannels({
    ...wanted,
    source: average,
    compared,
    settings: jobSettings,
  });
  // Also decides the text colour of the readout, which is chosen for contrast with it.
  const background = average ? labOf(average).hex() : themeProvider.colors.primary.background;
  // Compared with undefined, so a measured gloss of 0 still counts as something to show.
  const hasReadout = channels.length > 0 || glossGU !== undefined;
  return (
    <View style={[styles.box, { backgroundColor: background }, style]}>
      <View style={styles.content}>
        {hasReadout && (
          <StandardReadout channels={channels} glossGU={glossGU} textColor={contrastingHex(background)} />
        )}
        <ColorPreviews
          scans={scans}
          selectedScanIndex={selectedScanIndex}
          onScanPress={onScanPress}
          showEmptyNextScan={showEmptyNextScan}
          compactTop={!hasReadout}
          hexOf={(scan) => labOf(scan).hex()}
        />
      </View>
      <UndoAction disabled={disableScanning || taken.length === 0} onPress={handleUndo} />
    </View>
  );
}

function UndoAction({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { background, content } = themeProvider.colors.card;
  // An empty view of the same width holds the place. Without it the circles' row would change its
  // width, and with it their size, whenever undo becomes available or not.
  if (disabled) return <View style={styles.undo} />;
  return (
    <Pressable
      role="button"
      aria-label={strings.wall_painter.undo}
      onPress={onPress}
      style={[styles.undo, { backgroundColor: background }]}
    >
      <FontAwesome name="undo" size={scale(18)} color={content} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', borderRadius: 8, overflow: 'hidden' },
  content: { flex: 1, paddingVertical: verticalScale(10), paddingHorizontal: scale(12) },
  undo: { width: scale(46), alignItems: 'center', justifyContent: 'center' },
});
