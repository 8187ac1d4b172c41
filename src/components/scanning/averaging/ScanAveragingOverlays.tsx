/*
 * Connects the state of a scan series to what lies over the page. While scans are being taken, a
 * bottom sheet shows progress and offers the next scan or the finish; in the result phase the
 * sheet goes and the result card comes. Both stand over one scrim inside one modal, and every
 * action goes back into `flow` or starts a scan.
 */
import { useIsFocused } from '@react-navigation/native';
import { strings } from '@/i18n/strings';
import type { ScanAveragingFlowState } from '@/instrument/averaging/useScanAveragingFlow';
import { type ScanningOptions, useScanning } from '@/instrument/useScanning';
import { TransparentModal } from '@/ui/TransparentModal';
import { ScanAveragingBottomSheet } from './ScanAveragingBottomSheet';
import { ScanAveragingScrim } from './ScanAveragingScrim';
import { ScanAveragingSheetContent } from './ScanAveragingSheetContent';
import { ScanResultCard } from './ScanResultCard';

interface ScanAveragingOverlaysProps {
  flow: ScanAveragingFlowState;
  /** How the page scans. */
  scanning: ScanningOptions;
  /**
   * Passed on to both the sheet and the card, so that the caption stays the same through the
   * series.
   */
  contextLabel?: string;
}

/** Lies over a page from the first scan of a series until its result has been seen. */
export function ScanAveragingOverlays(props: ScanAveragingOverlaysProps) {
  // A scan that failed may have led to a page that helps.
  const isFocused = useIsFocused();
  // The inner component is mounted only when there is something to show. Its scanning hook
  // therefore doesn't run during setup or behind another page, which a condition inside a single
  // component couldn't do, as hooks can't be called conditionally.
  return isFocused && props.flow.phase !== 'setup' ? <Overlays {...props} /> : null;
}

/**
 * The sheet stays in the tree with `visible` false during the result, so it can slide out while
 * the card appears. The card gets `captured` and not `target`, so a series finished early after 2
 * of 3 scans is reported as 2.
 */
function Overlays({ flow, scanning, contextLabel }: ScanAveragingOverlaysProps) {
  const { handleStartScan } = useScanning(scanning);
  const { phase, captured, target, cooldownSeconds, verdict, averagedColor, dismissResult } = flow;
  // Until the result is there the scrim is darker and has no press handler, so a tap beside the
  // sheet doesn't end the series. Afterwards such a tap dismisses the result.
  const isResult = phase === 'result';
  return (
    <TransparentModal title={strings.scan_averaging.settings_title} onClose={dismissResult}>
      <ScanAveragingScrim
        visible
        dim={isResult ? 0.62 : 0.74}
        onPress={isResult ? dismissResult : undefined}
      />
      <ScanAveragingBottomSheet visible={!isResult}>
        <ScanAveragingSheetContent
          phase={phase}
          captured={captured}
          target={target}
          cooldownSeconds={cooldownSeconds}
          onScanNext={() => void handleStartScan()}
          onFinish={flow.onFinish}
          contextLabel={contextLabel}
        />
      </ScanAveragingBottomSheet>
      {isResult && verdict && (
        <ScanResultCard
          verdict={verdict}
          averagedColor={averagedColor ?? '#FFFFFF'}
          averagedCount={captured}
          onDismiss={dismissResult}
          contextLabel={contextLabel}
        />
      )}
    </TransparentModal>
  );
}
