import { useRef, useState } from 'react';
import type { ColorReading } from '@/color/ColorReading';
import type { OpenLibrary, ScanTarget } from '../products/OpenLibrary';
import { measureColor, tellScanNotSaved } from './measureColor';

/** What the scan button of the page and that of the instrument do for the chosen colour. */
export function useScanSteps(library: OpenLibrary) {
  const [isScanning, setScanning] = useState(false);
  const target = useRef<ScanTarget>(undefined);
  const steps = {
    onScanStarted() {
      target.current = library.target;
      setScanning(true);
    },
    onScan(reading: ColorReading) {
      setScanning(false);
      if (target.current) void measureColor(library, target.current, reading);
      else tellScanNotSaved();
    },
    onScanError: () => setScanning(false),
  };
  return [isScanning, steps] as const;
}
