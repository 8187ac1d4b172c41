import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { useDeltaEType, useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import type { ColorReading } from '@/color/ColorReading';
import { appData } from '@/datastore/sync/appData/appData';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { finishedSession, type TileVerificationSession, withScan } from './TileVerificationSession';

/** A session from its first scan to its upload; only the page holds it. */
export function useTileSession(prepared: TileVerificationSession) {
  const navigation = useNavigation();
  const [session, setSession] = useState(prepared);
  const [isUploading, setUploading] = useState(false);
  const [illuminant, observer] = useIlluminantAndObserver();
  const formula = useDeltaEType();

  return {
    session,
    isUploading,
    recordScan: (index: number, reading: ColorReading) =>
      setSession((before) => withScan(before, index, reading, { illuminant, observer }, formula)),
    async finish() {
      setUploading(true);
      try {
        await appData.uploadCalibrationVerificationSession([finishedSession(session)]);
        goBackIfInFront(navigation);
      } catch {
        // The button stays, for another try.
        Alerts.GeneralError.show();
      }
      setUploading(false);
    },
  };
}
