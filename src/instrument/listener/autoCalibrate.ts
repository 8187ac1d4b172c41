/*
 * Runs the calibration that follows a connection and decides what comes next. A successful scan is
 * recorded and its batches are handed on. After a failure the handshake is answered first, and
 * only a report that is still current leads to tracking, a new state and perhaps a request to the
 * user. Since the instrument can change during a wait, the code checks after it before touching
 * shared state.
 */
import { Alerts } from '@/app/alerts/Alerts';
import { appEnvironment } from '@/app/environment';
import { ConnectionState } from '@/app/state/ConnectionState';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import type { ColorReading } from '@/color/ColorReading';
import { toRecord } from '@/lib/json';
import type { Colorimeter } from '../Colorimeter';
import { ConnectionManager } from '../ConnectionManager';
import { recordCalibration } from '../calibration/recordCalibration';
import { ErrorCodes } from '../ErrorCodes';
import { instrumentEnvironment } from '../environment';
import { errorCodeOf } from '../errorCodeOf';
import { MeasurementModeManager } from '../modes/MeasurementModeManager';
import type { AutoCalibrationHandshake } from './AutoCalibrationHandshake';
import type { ConnectionReport } from './ConnectionReport';

interface Listener {
  onConnectionStateChange(info: ConnectionReport['info']): unknown;
  unpair(): Promise<void>;
}

const calibrationType = 'auto_whitepoint_at_connection';

const ignore = () => {};
const goBack = () => void instrumentEnvironment().goBack();
/**
 * Compares by identity, so a different object for the same instrument counts as another
 * connection.
 */
const isConnected = (device: Colorimeter) => device === ConnectionManager.connectedDevice;

/**
 * Failures end here, which lets the callers go on without awaiting it.
 */
const updateBatches = (scan: ColorReading, { model }: Colorimeter) =>
  MeasurementModeManager.updateBatchesFromScan(scan.batched_labs, model).catch(ignore);

/** Whether the instrument went away, which is no reason to ask for a calibration. */
const isLoss = (error: unknown) =>
  [error, toRecord(error).cause].some((one) => errorCodeOf(one) === ErrorCodes.DeviceDisconnected);

function trackFailure(device: Colorimeter, error: unknown): void {
  // The strict comparison keeps an error without a scan, or a scan without this field, from being
  // tracked as a closed shutter.
  const isClosed = toRecord(toRecord(error).scan).is_shutter_closed === true;
  appTracker.onCalibrationFailed(device, {
    calibrationType,
    errorCode: errorCodeOf(error),
    ...(isClosed && { errorReason: 'shutter_closed_at_connection' }),
  });
}

/** The user closes the shutter or puts the cap on, and the calibration is done again. */
function askForCalibration({ info, device }: ConnectionReport, listener: Listener): void {
  if (!device.isColorZephor1() && !device.isColorZephor1v2()) {
    const params = { isConnectionFlow: true };
    appEnvironment().navigate({ routeName: 'CloseShutterForCalibration', params });
    return;
  }

  // retry and ask call each other: a failed calibration shows the alert again as long as the
  // instrument is connected. The loop ends with a success, with cancel or with the loss of the
  // instrument.
  const retry = async () => {
    try {
      const scan = await ConnectionManager.requestZephorCalibration(true);
      if (!isConnected(device)) return;
      void updateBatches(scan, device);
      listener.onConnectionStateChange({
        ...info,
        currentState: ConnectionState.DEVICE_READY,
        isConnectedAndReady: true,
      });
    } catch {
      if (isConnected(device)) ask();
    }
  };
  const cancel = () => {
    if (!isConnected(device)) return;
    // The page is left without waiting for the unpairing, and also when that fails.
    listener.unpair().catch(ignore);
    goBack();
  };
  const ask = () => Alerts.ColorZephor1CalibrationRequired.show(() => void retry(), cancel);
  ask();
}

/** Calibrates a new instrument without asking. Once that is done, the connection manager reports it as ready. */
export async function autoCalibrate(
  report: ConnectionReport,
  handshake: AutoCalibrationHandshake,
  listener: Listener,
): Promise<void> {
  const { info, device } = report;
  const show = (currentState: ConnectionState) =>
    storeActions.setConnectionState({ ...info, currentState, isConnectedAndReady: false });

  show(ConnectionState.AUTO_CALIBRATING);
  try {
    const scan = await ConnectionManager.requestZephorCalibration();
    // Settled before the early return, so that those who wait get an answer, here false, even when
    // the instrument has gone.
    handshake.settle(isConnected(device));
    if (!isConnected(device)) return;
    scan.extra_data = { ...scan.extra_data, calibration_type: calibrationType };
    void recordCalibration({ scans: [scan] });
    void updateBatches(scan, device);
  } catch (error) {
    // Comes before the check of the report, or waiting reports would hang on an outdated one. If a
    // result was already sent, this call changes nothing.
    handshake.settle(false);
    if (!report.isCurrent()) return;
    trackFailure(device, error);
    if (isLoss(error)) show(ConnectionState.DISCONNECTED);
    else {
      show(ConnectionState.AWAITING_WHITEPOINT_CALIBRATION);
      askForCalibration(report, listener);
    }
  }
}
