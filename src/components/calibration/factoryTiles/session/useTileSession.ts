/*
 * Holds the scanning page's session in state, adds readings to it and uploads the finished
 * document. A reading goes through withScan with the illuminant, observer and formula set in the
 * store. finish sends a finished copy and leaves the page only after the upload succeeds, so after
 * a failure the scans are still in state.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { ColorReading } from '@/color/ColorReading';
import { appData } from '@/datastore/sync/appData/appData';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { finishedSession, type TileVerificationSession, withScan } from './TileVerificationSession';

/** A session from its first scan to its upload; only the page holds it. */
export function useTileSession(prepared: TileVerificationSession) {
  const navigation = useNavigation();
  // Only the value of prepared at the first render counts; a later one doesn't replace the
  // session.
  const [session, setSession] = useState(prepared);
  const { isBusy: isUploading, oneAtATime } = useOneAtATime();
  const [illuminant, observer] = useIlluminantAndObserver();
  const formula = useDeltaEType();

  return {
    session,
    isUploading,
    // Builds on the latest state and not on the rendered session, so two readings that arrive
    // before a render are both kept.
    recordScan: (index: number, reading: ColorReading) =>
      setSession((before) => withScan(before, index, reading, { illuminant, observer }, formula)),
    finish: () =>
      oneAtATime(async () => {
        try {
          await appData.uploadCalibrationVerificationSession([finishedSession(session)]);
          goBackIfInFront(navigation);
        } catch {
          // The button stays, for another try.
          Alerts.GeneralError.show();
        }
      }),
  };
}
