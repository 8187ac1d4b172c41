/*
 * Leads the user through a series of scans and turns it into one averaged reading plus a verdict
 * on how well the scans agree. Scan events move the series between closed, scanning and waiting,
 * while the accumulator holds the readings and calls `finishSeries` when it has enough. The phase
 * is derived from the result, the series and the cooldown. With averaging off the target is 1, so
 * a reading passes straight through the accumulator and the scan events change nothing.
 */
import { useRef, useState } from 'react';
import { useRootState } from '@/app/hooks/useRootState';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { centroidDeltaEs, glossValues } from '@/color/averaging/scanDeviations';
import type { ColorReading } from '@/color/ColorReading';
import { computeAgreement, type ScanAgreement } from './computeAgreement';
import { useScanAccumulator } from './useScanAccumulator';

export const SCAN_AVG_EXTRA_DATA_KEY = 'scan_avg';

export type ScanAveragingPhase = 'setup' | 'capturing' | 'cooldown' | 'ready' | 'result';

interface ScanAveragingOptions {
  showAveraging: boolean;
  /** Scans for one reading; 1 averages none. */
  mode: number;
  onComplete: (reading: ColorReading) => void;
}

interface SeriesResult {
  verdict: ScanAgreement;
  averagedColor?: string;
  count: number;
}

/**
 * A color that can't be computed is left out and doesn't spoil the finished series.
 */
function colorOf(reading: ColorReading): string | undefined {
  try {
    return reading.hex();
  } catch {
    return undefined;
  }
}

/** Readings tell their gloss as a fraction with two decimals, agreement is told in gloss units. */
const toGlossUnits = (gloss: number) => Math.round(gloss * 10_000) / 100;

/** Takes a series of scans in place of one, and tells how well they agree. */
export function useScanAveragingFlow({ showAveraging, mode, onComplete }: ScanAveragingOptions) {
  const multi = showAveraging && mode > 1;
  const [series, setSeries] = useState<'closed' | 'scanning' | 'waiting'>('closed');
  const [result, setResult] = useState<SeriesResult>();
  // Who leaves a series doesn't want the scan that is still running.
  const awaitsScan = useRef(false);
  // A target of 1 makes the accumulator complete within the same `push`.
  const accumulator = useScanAccumulator({ targetCount: multi ? mode : 1, onComplete: finishSeries });
  const cooldownSeconds = useRootState(({ device }) =>
    series === 'waiting' && !SettingsManager.isSimulator ? Math.max(0, device.deviceScanCooldown) : 0,
  );

  function finishSeries(average: ColorReading, scans: readonly ColorReading[]) {
    setSeries('closed');
    if (scans.length > 1) {
      // The singles are stored before `onComplete` gets the average, so the receiver finds them in
      // it. A lone scan gets no such entry.
      const single = scans.map((scan) => scan.toAppDataJSON());
      average.extra_data = { ...average.extra_data, [SCAN_AVG_EXTRA_DATA_KEY]: single };
    }
    onComplete(average);
    if (scans.length < 2) return;
    const verdict = computeAgreement({
      colorDeltas: centroidDeltaEs(scans),
      glossValues: glossValues(scans).map(toGlossUnits),
    });
    setResult({ verdict, averagedColor: colorOf(average), count: scans.length });
  }

  function dismissResult() {
    awaitsScan.current = false;
    accumulator.cancel();
    setResult(undefined);
    setSeries('closed');
  }

  function phase(): ScanAveragingPhase {
    // A result outranks the series, which is already closed by the time the result is shown.
    if (result) return 'result';
    if (series === 'closed') return 'setup';
    if (series === 'scanning') return 'capturing';
    return cooldownSeconds > 0 ? 'cooldown' : 'ready';
  }

  return {
    phase: phase(),
    multi,
    target: mode,
    captured: result?.count ?? accumulator.count,
    cooldownSeconds,
    verdict: result?.verdict,
    averagedColor: result?.averagedColor,
    onScanStarted() {
      if (!multi) return;
      // The next scan opens a new series, so the old verdict goes first. Dismissing also clears
      // the awaited mark, which is why it is set only afterwards.
      if (result) dismissResult();
      awaitsScan.current = true;
      setSeries('scanning');
    },
    onScan(reading: ColorReading) {
      if (multi) {
        if (!awaitsScan.current) return;
        awaitsScan.current = false;
        // This has to come before `push`: the last scan finishes the series inside that call, and
        // its `closed` must be the later update.
        setSeries('waiting');
      }
      accumulator.push(reading);
    },
    /** The readings so far are kept. */
    onScanFailed() {
      if (!awaitsScan.current) return;
      awaitsScan.current = false;
      setSeries(accumulator.count > 0 ? 'waiting' : 'closed');
    },
    /** Makes the reading of what there is, also when the instrument has gone. */
    onFinish() {
      // The scan still running no longer counts; its late reading or failure is ignored by the
      // handlers it began with.
      awaitsScan.current = false;
      if (accumulator.count > 0) accumulator.completeNow();
      else dismissResult();
    },
    dismissResult,
  };
}

export type ScanAveragingFlowState = ReturnType<typeof useScanAveragingFlow>;
