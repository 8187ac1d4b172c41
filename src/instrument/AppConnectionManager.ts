/*
 * Listens to the connection and passes its reports on to the store, the settings, the analytics
 * and the dialogs. A state report goes through onConnectionStateChange, which first brings the
 * attempt up to date and then takes one of two paths: welcome for a linked instrument,
 * showWithoutDevice for the rest. welcome waits several times, so a generation number tells a
 * report after each wait whether a newer one has overtaken it. Calibration handshakes, kept by
 * device object, tie together the report that starts a calibration and the ready report that waits
 * for its outcome.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { Alerts } from '@/app/alerts/Alerts';
import { ConnectionState } from '@/app/state/ConnectionState';
import type { ConnectionErrorInfo, DeviceConnectionStatus } from '@/app/state/DeviceConnectionStatus';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import { ConnectionEventType } from '@/app/tracking/eventTypes';
import { remoteLog } from '@/app/tracking/remoteLog';
import type { ColorReading } from '@/color/ColorReading';
import { createTurns } from '@/lib/turns';
import type { Colorimeter } from './Colorimeter';
import { ConnectionManager } from './ConnectionManager';
import type { CalibrationSource, ConnectionListener } from './connection/ConnectionListener';
import { isDeadBattery } from './connection/isDeadBattery';
import { isOnItsWay } from './connection/isOnItsWay';
import { DeviceScanManager } from './DeviceScanManager';
import { AutoCalibrationHandshake } from './listener/AutoCalibrationHandshake';
import { autoCalibrate } from './listener/autoCalibrate';
import { ConnectionAttempt } from './listener/ConnectionAttempt';
import type { ConnectionReport } from './listener/ConnectionReport';
import { reactToConnectionError } from './listener/reactToConnectionError';
import { toConnectedDeviceInfo } from './listener/toConnectedDeviceInfo';
import {
  captureSupportedBatchesForCurrentDevice,
  resetSupportedBatchesRegistry,
  supportedBatchesForDevice,
} from './modes/supportedBatches';
import { updateSettingsForDeviceFamily } from './modes/updateSettingsForDeviceFamily';

const { DISCONNECTED, DEVICE_DISCOVERY, CONNECTING_TO_SAVED, AWAITING_WHITEPOINT_CALIBRATION, DEVICE_READY } =
  ConnectionState;

/**
 * These set the scanning cooldown back to 0 in showWithoutDevice; other states shown there leave a
 * running cooldown alone.
 */
const endsCooldown = (state: ConnectionState) =>
  state === DISCONNECTED || state === DEVICE_DISCOVERY || state === CONNECTING_TO_SAVED;

/** A press that no page has taken by then was meant for none. */
const pressLifeMs = 5000;

const ignore = () => {};

/**
 * Read from the store when an attempt is reported, so it counts the list as it stands then; a
 * missing list counts as 0.
 */
const devicesDiscoveredCount = () => store.getState().device.connectionState.discoveredDevices?.length ?? 0;

/** Turns what happens to the connection into the central store, settings, analytics and dialogs. */
class AppListener implements ConnectionListener {
  /** What was reported last; the store can be a step behind or ahead. */
  lastConnectionState = DISCONNECTED;
  /**
   * Compared together with lastConnectionState: the same state on a new device object is news, and
   * DEVICE_READY counts only for the device it was reported for.
   */
  private lastConnectionDevice: Colorimeter | null = null;
  /**
   * Raised by each report that is handled, not by one that merely joins a running calibration. If
   * report 4 is waiting when report 5 arrives, isCurrent turns false for 4 and it stops after its
   * wait.
   */
  private connectionStateGeneration = 0;
  private pressTimer?: ReturnType<typeof setTimeout>;
  private readonly attempt = new ConnectionAttempt();

  /**
   * An entry means that a calibration was begun for this device object, and its finished flag
   * whether it is over. Without an entry the next report that awaits calibration may start one.
   */
  private autoCalibrationHandshakes = new WeakMap<Colorimeter, AutoCalibrationHandshake>();
  /** Their success was reported. */
  private completedReadyDevices = new WeakSet<Colorimeter>();
  private readonly inTurn = createTurns();

  startDiscovery(): void {
    ConnectionManager.stopDiscovery();
    void ConnectionManager.discoverPeripherals({
      doubleClickOnly: false,
      devices: CurrentUser.allowableHardware,
    });
  }

  stopDiscovery(): void {
    ConnectionManager.stopDiscovery();
  }

  /**
   * One that is connected already need not be ready: it may wait for its calibration, or be without one. One that is
   * ready is asked nothing, as a question without an answer would end its connection.
   */
  async connectToSavedDevice(): Promise<void> {
    // There are three cases. With no device, or a ready one, the saved instrument is connected; a
    // held device without a handshake is reported again, so that its calibration can start; one
    // with a handshake is left alone, as its calibration was already begun.
    const device = ConnectionManager.connectedDevice;
    const isReady = device === this.lastConnectionDevice && this.lastConnectionState === DEVICE_READY;
    if (!device || isReady) await ConnectionManager.connectToSaved();
    else if (!this.autoCalibrationHandshakes.has(device)) await ConnectionManager.reportConnectedDevice();
  }

  hasSavedDevice(): boolean {
    return ConnectionManager.savedDevice !== null;
  }

  /** Whether the next attempt to connect is the app's own idea. */
  setAutoConnect(isAutoConnect: boolean): void {
    this.attempt.isAutoConnect = isAutoConnect;
  }

  /** Forgets the saved instrument, and lets go of the connected one. */
  async unpair(): Promise<void> {
    const serial = ConnectionManager.savedDevice?.serial;
    // Not awaited, and its failure is swallowed, so that a cache that cannot be cleared does not
    // hold up the unpairing. The serial is read before the saved device is forgotten.
    if (serial) ConnectionManager.clearCalibrationCache(serial).catch(ignore);
    // Must come before the disconnect, or the loss that follows could be taken for one to repair
    // by connecting again.
    ConnectionManager.shouldPreventAutoReconnect = true;
    ConnectionManager.haltConnect();
    await ConnectionManager.forgetSavedDevice();
    ConnectionManager.disconnect();
  }

  /** For a user who waits no longer. An instrument that is ready by then stays paired, as does one that was lost. */
  async giveUp(): Promise<void> {
    // Asks the store and not lastConnectionState, because welcome writes the ready state there
    // last, after settings and warmup.
    if (isOnItsWay(store.getState().device.connectionState.currentState)) await this.unpair();
  }

  /** For a central store that was emptied while the instrument stayed connected. */
  async reportHeldDevice(): Promise<void> {
    const device = ConnectionManager.connectedDevice;
    if (!device) return;
    // One that could not be calibrated is tried again, as after its connection.
    if (this.autoCalibrationHandshakes.get(device)?.finished) this.autoCalibrationHandshakes.delete(device);
    // A calibration that still runs has kept its handshake, so a report that awaits calibration
    // joins it and starts no second one.
    await ConnectionManager.reportConnectedDevice();
  }

  async clearAllCalibrationCaches(): Promise<void> {
    // Done before the wait, so that no report arriving while the caches are cleared finds the old
    // handshakes or batches.
    this.forgetDevices();
    storeActions.setConnectedDeviceSupportedBatches(null);
    await ConnectionManager.clearAllCalibrationCaches().catch(ignore);
  }

  /** Settings that follow the instrument are written one after the other. Never fails. */
  queueSettingsMutation(operation: () => Promise<unknown>): Promise<unknown> {
    return this.inTurn(operation).catch(ignore);
  }

  async onConnectionStateChange(info: DeviceConnectionStatus): Promise<void> {
    const device = ConnectionManager.connectedDevice;
    const calibration = device && this.autoCalibrationHandshakes.get(device);
    // Joins the running calibration before the generation is raised. Raising it here would make
    // the report that started the calibration outdated in the middle of its work.
    if (info.currentState === AWAITING_WHITEPOINT_CALIBRATION && calibration && !calibration.finished)
      return calibration.completion;

    const generation = ++this.connectionStateGeneration;
    // The number alone is not enough: the device may have been replaced or lost before a report
    // about that arrives.
    const isCurrent = () =>
      generation === this.connectionStateGeneration && device === ConnectionManager.connectedDevice;
    // Runs before the first wait, so reportSuccess finds the attempt up to date and
    // connectToSavedDevice sees the new state at once.
    this.followAttempt(info.currentState, device);
    const isLinked =
      info.currentState === DEVICE_READY || info.currentState === AWAITING_WHITEPOINT_CALIBRATION;
    if (device && isLinked) await this.welcome({ info, device, isCurrent });
    else await this.showWithoutDevice({ info, device, isCurrent });
  }

  onConnectionError(error: ConnectionErrorInfo): void {
    // Taken before anything reacts to the error, because a retry holds just until another attempt
    // begins.
    const retry = ConnectionManager.createConnectionRetry();
    storeActions.setConnectionError(error);
    // An error on a connection whose attempt has ended is tracked below, but is no failed attempt.
    // reportFailedAttempt also ends the attempt, while followAttempt calls one abandoned only if
    // it still runs.
    if (this.attempt.isRunning) {
      this.reportFailedAttempt({ ...error.deviceContext, outcome: 'failed', errorCode: error.code });
    }
    appTracker.trackConnectionError(error);
    remoteLog('warn', 'Connection error', { errorCode: error.code, errorMessage: error.message });
    void reactToConnectionError(error, { retry, unpair: () => this.unpair() });
  }

  onButtonPress(): void {
    storeActions.setButtonPress();
    // Gives the latest press its full life: with presses at 0 and 4000 ms, the store is cleared at
    // 9000 ms and not at 5000.
    clearTimeout(this.pressTimer);
    this.pressTimer = setTimeout(storeActions.clearButtonPress, pressLifeMs);
  }

  onBatteryLevelUpdated(volts: number, percent: number): void {
    storeActions.setDeviceBatteryLevel(percent);
    storeActions.patchConnectedDeviceInfo({ battery_volts: volts, battery_percent: percent });
  }

  onDeadBattery(): void {
    Alerts.LowBattery.show();
  }

  onCalibrationScanCaptured({ supported_batches }: ColorReading, { device }: CalibrationSource): void {
    captureSupportedBatchesForCurrentDevice(device, supported_batches);
  }

  onOperationError(error: Error, context: Record<string, string>): void {
    appTracker.captureException(error, context);
  }

  private followAttempt(state: ConnectionState, device: Colorimeter | null): void {
    // The same state can be reported again for the same device, as when a held one is reported
    // anew. That is no further step of the attempt and must not be tracked as ready twice.
    if (state !== this.lastConnectionState || device !== this.lastConnectionDevice) {
      this.attempt.enter(state);
      if (state === DEVICE_READY) appTracker.trackConnectionEvent(ConnectionEventType.DeviceReady, device);
    }
    // An attempt that failed with an error was ended in onConnectionError, so one that still runs
    // here stopped without an error.
    if (state === DISCONNECTED && this.attempt.isRunning) this.reportFailedAttempt({ outcome: 'abandoned' });
    this.lastConnectionState = state;
    this.lastConnectionDevice = device;
  }

  /** Nobody failed or gave up when the app tried by itself. */
  private reportFailedAttempt(properties: Record<string, string>): void {
    const { attempt } = this;
    if (!attempt.isAutoConnect) {
      appTracker.trackConnectionEvent(
        ConnectionEventType.ConnectionAttemptCompleted,
        ConnectionManager.connectedDevice,
        { ...properties, ...attempt.path() },
        { durationMs: attempt.durationMs(), devicesDiscoveredCount: devicesDiscoveredCount() },
      );
    }
    // Also ends an automatic attempt, which is not tracked; left running, it would be judged again
    // by the next error or disconnect.
    attempt.end();
  }

  private async showWithoutDevice({ info, device, isCurrent }: ConnectionReport<Colorimeter | null>) {
    // A device can still be held in a state that is not linked. Its handshake and its success mark
    // are kept then, and dropped only when no device is left.
    if (!device) this.forgetDevices();
    if (store.getState().device.connectedDeviceInfo) storeActions.setConnectedDeviceInfo(null);
    storeActions.setConnectedDeviceSupportedBatches(null);
    storeActions.setDeviceIncompatibleWithPackageBatch(false);
    storeActions.setConnectionState(info);
    // Nothing is awaited before this line, so the report can be outdated only by something that
    // the store writes above set off.
    if (isCurrent() && endsCooldown(info.currentState)) storeActions.setDeviceScanningCooldown(0);
  }

  /** The store calls an instrument ready only when all that depends on it is done. */
  private async welcome(report: ConnectionReport): Promise<void> {
    const { info, device, isCurrent } = report;
    const isDeviceReady = info.currentState === DEVICE_READY;
    storeActions.setConnectedDeviceSupportedBatches(supportedBatchesForDevice(device));
    storeActions.setConnectedDeviceInfo(toConnectedDeviceInfo(device));
    // isCurrent goes along as well, since the operation may have to wait for its turn and be
    // outdated when it comes.
    await this.queueSettingsMutation(() =>
      updateSettingsForDeviceFamily({ device, isDeviceReady, isCurrent }),
    );
    if (!isCurrent()) return;
    // Waits for the outcome of a calibration, if there is one, and so holds back the ready state
    // in the store until then.
    if (isDeviceReady) await this.reportSuccess(report);
    if (!isCurrent()) return;
    await DeviceScanManager.reloadScanInfoAndApplyWarmup(device);
    if (!isCurrent()) return;
    // The store is not told of this state here: calibrate hands the report to autoCalibrate.
    if (info.currentState === AWAITING_WHITEPOINT_CALIBRATION && device.deviceRequiresCalibrationBeforeUse())
      await this.calibrate(report);
    else storeActions.setConnectionState(info);
  }

  /** Once for each connection. */
  private async reportSuccess({ device, isCurrent }: ConnectionReport): Promise<void> {
    if (this.completedReadyDevices.has(device)) return;
    const { attempt } = this;
    const calibration = this.autoCalibrationHandshakes.get(device);
    if (calibration) {
      const isSuccess = await calibration.promise;
      // Leaves the device unmarked, so that the newer report can still count the success.
      if (!isCurrent()) return;
      // The outcome is used up. A later report that awaits calibration then starts a new one
      // instead of finding this one finished.
      this.autoCalibrationHandshakes.delete(device);
      attempt.autoCalibrationSuccess = isSuccess;
    }
    // Must follow the line that sets autoCalibrationSuccess, and precede attempt.end().
    const { texts, numbers } = attempt.successProperties();
    this.completedReadyDevices.add(device);
    appTracker.trackConnectionEvent(ConnectionEventType.ConnectionAttemptCompleted, device, texts, {
      ...numbers,
      durationMs: attempt.durationMs(),
      devicesDiscoveredCount: devicesDiscoveredCount(),
    });
    attempt.end();
  }

  private async calibrate(report: ConnectionReport): Promise<void> {
    const { device } = report;
    // Returns before a handshake is made, so the next report that awaits calibration can try
    // again.
    if (isDeadBattery(device.battery_voltage, device.battery_level)) {
      Alerts.LowBattery.show();
      return;
    }
    const { handshake, isNew } = this.beginAutoCalibration(device);
    // The first report does the work. A finished handshake stays on record too, so a repeated
    // report does not calibrate again until the entry is dropped.
    if (!isNew) return;
    await autoCalibrate(report, handshake, this);
    handshake.finish();
  }

  private beginAutoCalibration(device: Colorimeter) {
    const known = this.autoCalibrationHandshakes.get(device);
    const handshake = known ?? new AutoCalibrationHandshake();
    this.autoCalibrationHandshakes.set(device, handshake);
    return { handshake, isNew: !known };
  }

  private forgetDevices(): void {
    resetSupportedBatchesRegistry();
    // Weak collections cannot be cleared, so new ones take their place; these two fields are
    // therefore not readonly.
    this.autoCalibrationHandshakes = new WeakMap();
    this.completedReadyDevices = new WeakSet();
  }
}

/** One of its own, for tests. */
export const createAppConnectionManager = () => new AppListener();

export const AppConnectionManager = createAppConnectionManager();
