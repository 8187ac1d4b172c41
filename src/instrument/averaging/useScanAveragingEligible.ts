import { useScanAveragingDevForce } from '@/app/hooks/storeHooks';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { useDeviceReady } from '@/app/hooks/useDeviceReady';
import { themeProvider } from '@/theme/themeManager';
import { SCAN_AVERAGING_ENABLED } from './scanAveragingEnabled';

/** Whether the instrument can average, and whether that is offered now. A developer may force it in any edition. */
export function useScanAveragingEligible() {
  const instrument = useConnectedDeviceInfo();
  const isReady = useDeviceReady();
  const isForced = useScanAveragingDevForce();
  const deviceEligible =
    instrument !== null &&
    (instrument.isColorZephor3 || instrument.isBrantix3 || instrument.isBrantix1Or1Pro);
  const isOfEdition = isForced || (themeProvider.options.enableScanAveraging ?? false);
  return {
    deviceEligible,
    showAveraging: SCAN_AVERAGING_ENABLED && deviceEligible && isReady && isOfEdition,
  };
}
