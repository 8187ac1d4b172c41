/*
 * Waits for the session from the navigation and for the factory's tiles of its instrument, then
 * joins both for the list.
 */
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { useCalibrationTileScansEffect } from '../useCalibrationTileScansEffect';
import { CalibrationScanList } from './CalibrationScanList';
import { type TileVerificationSession, withFactoryTiles } from './TileVerificationSession';

/** Checks an instrument on each tile that the factory measured with it. */
export function CalibrationTileScanPage() {
  const session = useNavigationParam<TileVerificationSession>('session');
  // Called before the check below, as a hook must be, so the serial may still be undefined here.
  const calColors = useCalibrationTileScansEffect(session?.device_info.serial);
  if (!session || !calColors) return <PageLoadingView text="Loading Calibration Tiles" />;
  return <CalibrationScanList prepared={withFactoryTiles(session, calColors)} />;
}
