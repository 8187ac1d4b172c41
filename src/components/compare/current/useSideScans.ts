import { useRef, useState } from 'react';
import { useAveragedScans } from '@/components/scanning/averaging/useAveragedScans';
import { useDeviceButtonScanning } from '@/instrument/useDeviceButtonScanning';
import type { CompareRole } from './sides';
import { takeReading } from './takeReading';

/** Scans of one side after the other. The instrument's own button takes the side whose turn it is. */
export function useSideScans(hasStandard: boolean) {
  /** The side for which the latest scan has been started. */
  const [role, setRole] = useState<CompareRole>('standard');
  // The scan may end on a page that is hidden, and still has the state from before.
  const latestRole = useRef(role);
  const [isScanning, setScanning] = useState(false);
  const [scanned, setScanned] = useState<CompareRole>();
  const averaging = useAveragedScans({
    onScanStarted: () => setScanning(true),
    onScan(reading) {
      setScanning(false);
      setScanned(latestRole.current);
      takeReading(latestRole.current, reading);
    },
    onScanError() {
      setScanning(false);
      setScanned(undefined);
    },
  });

  const scanFor = (side: CompareRole) => ({
    ...averaging.scanSteps,
    onScanStarted() {
      latestRole.current = side;
      setRole(side);
      averaging.scanSteps.onScanStarted();
    },
  });
  const nextRole: CompareRole = hasStandard ? 'sample' : 'standard';
  useDeviceButtonScanning(scanFor(nextRole));
  return { scanning: isScanning ? role : undefined, scanned, role, nextRole, scanFor, averaging };
}
