import { useEffect, useEffectEvent } from 'react';
import { useScanAveragingMode } from '@/app/hooks/storeHooks';
import type { ColorReading } from '@/color/ColorReading';
import { useScanAveragingEligible } from '@/instrument/averaging/useScanAveragingEligible';
import { useScanAveragingFlow } from '@/instrument/averaging/useScanAveragingFlow';

/** What a page does with each scan, whichever button has started it. */
interface ScanSteps {
  onScanStarted(): void;
  onScan(reading: ColorReading): void;
  onScanError(error?: unknown): void;
}

/** Gives a page one averaged reading in place of several scans, where that is offered and chosen. */
export function useAveragedScans(steps: ScanSteps) {
  const { showAveraging } = useScanAveragingEligible();
  const mode = useScanAveragingMode();
  const flow = useScanAveragingFlow({ showAveraging, mode, onComplete: steps.onScan });

  // Without its instrument a series can't go on, and its sheet would lock the page.
  const endSeries = useEffectEvent(() => {
    if (flow.phase !== 'setup' && flow.phase !== 'result') flow.onFinish();
  });
  useEffect(() => {
    if (!showAveraging) endSeries();
  }, [showAveraging]);

  const scanSteps: ScanSteps = {
    onScanStarted() {
      if (!flow.multi) steps.onScanStarted();
      flow.onScanStarted();
    },
    onScan: flow.onScan,
    onScanError(error) {
      if (flow.multi) flow.onScanFailed();
      else steps.onScanError(error);
    },
  };
  return { flow, showAveraging, scanSteps };
}
