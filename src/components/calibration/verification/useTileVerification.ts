/*
 * Collects one reading of each tile, has the instrument evaluate the pair and keeps the outcome.
 * The white reading waits in a ref until the blue one arrives, as no rendering depends on it.
 */
import { useRef, useState } from 'react';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { ColorReading } from '@/color/ColorReading';
import type { Colorimeter, VerificationScanResult } from '@/instrument/Colorimeter';
import type { TilePageMoves } from '../tiles/TileScanPage';
import { type OpeningStep, useTileStep } from '../tiles/useTileStep';
import { recordVerification } from './recordVerification';

type ScanStep = 'scan-white' | 'scan-blue';
export type VerificationStep = OpeningStep | ScanStep;

/** Leads from the white tile to the blue one, and to what the instrument makes of both. */
export function useTileVerification(device: Colorimeter) {
  const { step, goTo, warmUp, onScanStarted, stepOfReading } = useTileStep<ScanStep>();
  const [result, setResult] = useState<VerificationScanResult[]>();
  const { isBusy: isComputing, oneAtATime } = useOneAtATime();
  const white = useRef<ColorReading>(undefined);
  const page = useRef<TilePageMoves>(null);

  const verify = async (readings: ColorReading[]) => {
    try {
      const results = await device.computeVerificationScans(readings);
      // The results appear at once, without waiting for the upload. The promise can be left alone
      // because recordVerification catches its own errors.
      setResult(results);
      void recordVerification(results);
    } catch {
      // The user scans the blue tile again.
    }
  };

  const onScan = (reading: ColorReading) => {
    // Goes by stepOfReading() and not by the rendered step. Readings in other steps are ignored.
    if (stepOfReading() === 'scan-white') {
      white.current = reading;
      goTo('scan-blue');
      page.current?.toNextTile();
    } else if (stepOfReading() === 'scan-blue' && white.current) {
      // White comes first, the order in which VerificationResults names its rows. After a failure
      // the white reading is still here, so a new blue scan is enough.
      const readings = [white.current, reading];
      void oneAtATime(() => verify(readings));
    }
  };

  const onTilesReady = () => void warmUp('scan-white');
  return { step, result, isComputing, page, onScanStarted, onScan, onTilesReady };
}
