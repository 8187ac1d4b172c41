/*
 * Takes the page from tile to tile and sends the collected readings to the instrument. Each
 * reading that onScan accepts is kept in a ref, and the last one needed starts calibrate, which
 * ends in tellSuccess or tellFailure. A ColorZephorPro needs the white tile only, other
 * instruments go on to green and blue. onScanStarted has to run before each scan, because a
 * reading is matched to the step in which its scan began.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Alerts } from '@/app/alerts/Alerts';
import { appTracker } from '@/app/tracking/appTracker';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import type { ColorReading } from '@/color/ColorReading';
import type { Colorimeter } from '@/instrument/Colorimeter';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { recordCalibration } from '@/instrument/calibration/recordCalibration';
import { errorCodeOf } from '@/instrument/errorCodeOf';
import { toRecord, toText } from '@/lib/json';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { calibrationFailures } from './calibrationFailures';
import type { TilePageMoves } from './TileScanPage';
import { type OpeningStep, useTileStep } from './useTileStep';

type ScanStep = 'scan-white' | 'scan-green' | 'scan-blue';
export type CalibrationStep = OpeningStep | ScanStep | 'cal-done' | 'error';

interface TileReadings {
  white?: ColorReading;
  green?: ColorReading;
  blue?: ColorReading;
}

/** What the instrument is calibrated with; it refuses an empty list. */
function readingsFor(device: Colorimeter, { white, green, blue }: TileReadings): ColorReading[] {
  // The order is white, green, blue. With one of them missing the list stays empty, so
  // setCalibration fails and calibrate goes on to its catch branch.
  if (device.isBrantix() && white && green && blue) return [white, green, blue];
  return device.isColorZephorPro() && white ? [white] : [];
}

/** Leads from tile to tile, and calibrates the instrument after the last one. */
export function useTileCalibration(device: Colorimeter) {
  const navigation = useNavigation();
  const { step, goTo, warmUp, onScanStarted, stepOfReading } = useTileStep<ScanStep | 'cal-done' | 'error'>();
  const [errorText, setErrorText] = useState('');
  const { isBusy: isSending, oneAtATime } = useOneAtATime();
  const readings = useRef<TileReadings>({});
  const page = useRef<TilePageMoves>(null);
  // Calibration can outlast the page. A result that comes after unmounting is still recorded, but
  // changes no step and shows no dialog.
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here because React's strict mode runs the cleanup once and then the effect anew,
    // with the same ref.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const tellSuccess = () => {
    goTo('cal-done');
    Alerts.CalSuccessAlert.show(() => goBackIfInFront(navigation));
  };

  const tellFailure = (error: unknown) => {
    const failure = calibrationFailures[errorCodeOf(error) ?? ''];
    if (failure) {
      failure.dialog.show(() => {
        // Tile and step have to return to white together. After a Brantix scan of all three tiles
        // that is 2 back, from blue over green to white; a ColorZephorPro is still at white.
        page.current?.back(failure.stepsBack(device));
        goTo('scan-white');
      });
      return;
    }
    setErrorText(toText(toRecord(error).message) ?? '');
    goTo('error');
    Alerts.BrantixCalibrationError.show();
  };

  const calibrate = async () => {
    const scans = readingsFor(device, readings.current);
    // A function and not a value, since the connection can end while setCalibration is awaited.
    const isConnected = () => ConnectionManager.connectedDevice !== null;
    try {
      await device.setCalibration(scans);
      // Only pages ask for it: an instrument with tiles is never calibrated by a stored scan.
      const colorReading = scans[0];
      ConnectionManager.setLastCalibrationScan({ date: new Date(), colorReading }).catch(() => {});
      if (isConnected()) appTracker.onCalibrationComplete(device, true);
      void recordCalibration({ scans });
      if (isOpen.current) tellSuccess();
    } catch (error) {
      const error_code = errorCodeOf(error);
      const calibrationType = 'brantix_manual_calibration';
      if (isConnected()) appTracker.onCalibrationFailed(device, { errorCode: error_code, calibrationType });
      void recordCalibration({ scans, error_code });
      if (isOpen.current) tellFailure(error);
    }
  };

  const onScan = (reading: ColorReading) => {
    // A reading whose scan began in another step gives undefined, matches no case and is dropped.
    switch (stepOfReading()) {
      case 'scan-white':
        // A new object, so that a second round can't mix in green or blue from the first.
        readings.current = { white: reading };
        if (device.isColorZephorPro()) {
          void oneAtATime(calibrate);
          return;
        }
        goTo('scan-green');
        page.current?.toNextTile();
        break;
      case 'scan-green':
        readings.current.green = reading;
        goTo('scan-blue');
        page.current?.toNextTile();
        break;
      case 'scan-blue':
        readings.current.blue = reading;
        void oneAtATime(calibrate);
    }
  };

  const onTilesReady = () => void warmUp('scan-white');
  return { step, errorText, isSending, page, onScanStarted, onScan, onTilesReady };
}
