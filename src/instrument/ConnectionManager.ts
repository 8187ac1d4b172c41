/*
 * Keeps at most one connected Colorimeter and turns the native module's events into connection
 * states for a listener. A connect event passes through onConnected, which replaces the held
 * device, and then welcome, which decides between ready and awaiting calibration. A disconnect
 * event ends in letGo and, unless something forbids it, a scheduled connectToSaved. Much of the
 * work is asynchronous, so methods take a check from remember() or compare the device object
 * before an await and test it afterwards. The flags for discovery, selection and prevented
 * reconnects are shared with Connector, so the order in which they are read and cleared matters.
 */
import { ConnectionState } from '@/app/state/ConnectionState';
import type { ColorReading } from '@/color/ColorReading';
import { waitAtMost } from '@/lib/waitAtMost';
import { appState } from '@/platform/appState';
import { nativeModules } from '@/platform/nativeModules';
import type { ColorimeterEventName, ColorimeterEvents } from '@/platform/nativeModules/Colorimeter.types';
import { Colorimeter } from './Colorimeter';
import { type CachedCalibration, CalibrationCache } from './calibration/CalibrationCache';
import { WhitePointCalibration } from './calibration/WhitePointCalibration';
import { Connector, ignore, isAndroid } from './connection/Connector';
import type { DiagnosedDevice } from './connection/DeviceDiagnostics';
import { disconnectFailure } from './connection/disconnectFailure';
import { isDeadBattery } from './connection/isDeadBattery';
import { knownSerial } from './connection/knownSerial';
import { savedDeviceStore, toSavedDevice } from './connection/savedDeviceStore';
import { stateOfNativeNumber } from './connection/stateOfNativeNumber';
import { ErrorCodes } from './ErrorCodes';
import { errorCodeOf } from './errorCodeOf';

/**
 * The payload that belongs to one event name, so that each handler gets exactly the fields of its
 * own event.
 */
type Event<Name extends ColorimeterEventName> = ColorimeterEvents[Name];

/**
 * Applies to the device query everywhere but on Android, where the answer is awaited without a
 * limit.
 */
const probeLimitMs = 5000;
/**
 * How long after an intentional disconnect a matching native disconnect event still counts as its
 * consequence.
 */
const echoMs = 3000;
/**
 * Lets the listener show the dead battery notice before the connection is taken down.
 */
const deadBatteryNoticeMs = 500;
/**
 * Counted from the dead battery reading, not from the disconnect: a loss within these five seconds
 * schedules no reconnect.
 */
const deadBatteryPauseMs = 5000;

/**
 * Every state but 'active' counts as away, including the short inactive phase of iOS.
 */
const isAway = () => appState.current() !== 'active';

/** Owns the link to the one instrument, keeps it, and finds it again. */
class Manager extends Connector {
  /** Whether the saved instrument is connected directly, while the user waits for it. */
  aggressiveMode = false;
  /**
   * Kept here and not only in the device, because each new connection is given this value again in
   * onConnected.
   */
  keepAliveMins = 5;
  /**
   * Set by an intentional disconnect and cleared by connectToSaved; meanwhile stopAggressiveMode
   * doesn't fall back to the low power search.
   */
  suspendLowPowerAttempts = false;
  /**
   * Counts up with each probe and each accepted disconnect, so that an older probe can see that
   * its answer is out of date.
   */
  probeGeneration = 0;

  /** Android: the token with which the connected instrument came. */
  private connectedAttempt?: string;
  /**
   * Serves only to recognise the echo of a disconnect; a new connection clears it, so that a real
   * loss soon afterwards isn't swallowed.
   */
  private lastIntentionalDisconnect?: { serial: string; at: number };
  /**
   * Negative infinity makes the time since the last dead battery infinite, so the pause can't
   * apply before one was seen.
   */
  private lastDeadBatteryAt = Number.NEGATIVE_INFINITY;

  /**
   * Gets a function instead of the device, because the connected device changes during the life of
   * the cache.
   */
  private readonly calibrationCache = new CalibrationCache(() => this.connectedDevice);
  private readonly calibration = new WhitePointCalibration(this, this.calibrationCache);

  /**
   * Subscribes once for the life of the app; the subscriptions aren't kept, so nothing here can
   * remove them.
   */
  constructor() {
    super();
    const { Colorimeter: colorimeter } = nativeModules;
    // Registers a handler behind the attempt check, so that late events of an earlier attempt
    // can't change the state of the present one.
    const listen = <Name extends Exclude<ColorimeterEventName, 'didPressButton'>>(
      name: Name,
      handle: (event: Event<Name>) => unknown,
    ) =>
      colorimeter.addListener(name, (event) => {
        if (this.isOfCurrentAttempt(event)) handle(event);
      });
    listen('didDiscoverPeripheral', (event) => this.onDiscovered(event));
    listen('didPeripheralConnect', (event) => this.onConnected(event));
    listen('connectionDidChangeState', (event) => this.onNativeState(event));
    listen('didError', (event) => this.onError(event));
    // Bypasses the common check, since a standing connection may carry an older token than the
    // latest attempt; onDisconnected compares both.
    colorimeter.addListener('didPeripheralDisconnect', (event) => this.onDisconnected(event));
    colorimeter.addListener('didPressButton', ({ serial }) => this.listener?.onButtonPress(serial));
  }

  get isConnected(): boolean {
    return this.connectedDevice !== null;
  }

  hasConnection(): boolean {
    return this.isConnected;
  }

  /** Reads the saved instrument, and finds out whether one is still connected. */
  async init(): Promise<void> {
    // The saved instrument is read before the probe starts. The probe itself isn't awaited, so
    // init can resolve while connectedDevice is still null.
    this.shouldPreventAutoReconnect = false;
    this.savedDevice = await savedDeviceStore.read();
    void this.checkConnectionState();
  }

  /** Asks the instrument module, which may know of a connection that came or went unnoticed. */
  async checkConnectionState(): Promise<void> {
    const isSame = this.remember();
    // Of two overlapping probes only the later may act: if they got 1 and 2, the answer to 1 finds
    // the counter at 2 and is dropped.
    const probe = ++this.probeGeneration;
    const answer = nativeModules.Colorimeter.getDeviceInfo();
    const info = await (isAndroid() ? answer : waitAtMost(probeLimitMs, answer)).catch(ignore);
    if (!isSame() || probe !== this.probeGeneration) return;
    // A device that is already held is updated in place, because other methods compare it by
    // identity and a new object would look like another connection. One found here for the first
    // time isn't announced; reportConnectedDevice does that when called.
    if (!info) this.letGo();
    else if (this.connectedDevice) this.connectedDevice.updateInfo(info);
    else this.connectedDevice = new Colorimeter(info, this);
  }

  /** Without a peripheral id it forgets the saved one. */
  async storeSavedDevice(peripheral_id?: string, serial?: string, deviceModel?: string): Promise<void> {
    if (!peripheral_id) return this.forgetSavedDevice();
    // Memory changes before the write, so a reconnect can use the instrument at once, and still
    // can if the write fails. That failure reaches the caller.
    this.savedDevice = toSavedDevice(peripheral_id, serial, deviceModel);
    await savedDeviceStore.write(this.savedDevice);
  }

  /** Never fails: if the phone can't forget it, it is forgotten until the next start. */
  async forgetSavedDevice(): Promise<void> {
    this.savedDevice = null;
    this.deviceDiagnostics.start();
    await savedDeviceStore.forget().catch(ignore);
  }

  /** Waits for the instrument without a limit, and connects as soon as it is awake and near. */
  lowPowerDiscoveryAndConnect(peripheral_id: string): void {
    // A search would be pointless with an instrument at hand, but the caller still gets a state
    // reported, so it isn't left waiting.
    if (this.connectedDevice) {
      this.report(ConnectionState.DEVICE_READY);
      return;
    }
    // Android would search on for hours. Coming back starts it.
    if (isAndroid() && isAway()) return;
    // The saved details describe the attempt only if they belong to the same id; otherwise the
    // diagnostics start with the id alone.
    const saved = this.savedDevice?.peripheral_id === peripheral_id ? this.savedDevice : undefined;
    this.deviceDiagnostics.start(saved ?? { peripheral_id }, 'saved_device_attempt');
    this.enter(ConnectionState.SEARCHING_FOR_SAVED);
    // On Android this is a scan with an empty device list, elsewhere a background connect. Where
    // the module has no bgConnectTo, the optional call skips the catch as well.
    if (isAndroid()) void this.discoverPeripherals({ devices: [], low_power_scan: { peripheral_id } });
    else nativeModules.Colorimeter.bgConnectTo?.(peripheral_id, true).catch(ignore);
  }

  /** Fails only as `connect` does. */
  async connectToSaved(): Promise<void> {
    // Also the target of the reconnect timer, so it must cope with an instrument that came back in
    // the meantime.
    if (this.connectedDevice) {
      this.reconnectTimer.reset();
      this.report(ConnectionState.DEVICE_READY);
      return;
    }
    this.suspendLowPowerAttempts = false;
    // Discovery ends before the saved instrument is looked at, so it stops even when there is
    // nothing to connect to.
    this.stopDiscovery();
    if (!this.savedDevice) return;
    // Only the direct way is awaited and can reject; the low power search returns at once and its
    // result arrives as an event.
    if (this.aggressiveMode) await this.connect(this.savedDevice);
    else this.lowPowerDiscoveryAndConnect(this.savedDevice.peripheral_id);
  }

  stopAggressiveMode(): void {
    this.aggressiveMode = false;
    // Leaving the aggressive mode continues the search in the patient way, except when it is
    // already settled, suspended or has no target.
    if (this.connectedDevice || this.suspendLowPowerAttempts || !this.savedDevice) return;
    this.lowPowerDiscoveryAndConnect(this.savedDevice.peripheral_id);
  }

  scheduleReconnectToSaved(): void {
    // Nobody awaits a timer, so a rejection is swallowed here.
    this.reconnectTimer.schedule(() => void this.connectToSaved().catch(ignore));
  }

  /** The app looks for no instrument by itself until it is told to connect again. */
  disconnect(reason = 'external_caller'): void {
    // Taken before haltConnect, so that a failure report names the attempt that was current when
    // the disconnect was asked for.
    const connectionAttempt = String(this.connectionGeneration);
    // Comes before the device check, so a connect that is still under way is halted even when
    // nothing is connected yet.
    this.haltConnect();
    const device = this.connectedDevice;
    if (!device) return;
    this.suspendLowPowerAttempts = true;
    // Read by onDisconnected, which then schedules nothing, and by onConnected, which then doesn't
    // store the instrument.
    this.shouldPreventAutoReconnect = true;
    // Must be noted before the native disconnect starts, or its event might not be recognised as
    // an echo.
    this.lastIntentionalDisconnect = { serial: device.serial, at: Date.now() };
    this.deviceDiagnostics.observe(device, 'disconnected_device');
    // Gathered while the device is still held, since letGo below clears the connection that the
    // context draws on.
    const diagnostics = this.getDiagnosticContext(device);
    const context = { ...diagnostics, sdkOperation: 'disconnect', reason, connectionAttempt };
    // Not awaited: the app counts as disconnected at once, whatever the phone answers. A failure
    // that says the instrument is already gone means the goal is reached and isn't reported.
    device.disconnect().catch((error) => {
      if (errorCodeOf(error) === ErrorCodes.DeviceDisconnected) return;
      this.listener?.onOperationError?.(...disconnectFailure(error, context));
    });
    this.letGo();
    this.enter(ConnectionState.DISCONNECTED);
  }

  /** Tells the listener of the connected instrument as if it had just come. */
  async reportConnectedDevice(): Promise<void> {
    if (this.connectedDevice) await this.welcome(this.connectedDevice);
  }

  setKeepAliveTime(minutes: number): void {
    // Remembered even without a connection, so that the next instrument gets it.
    this.keepAliveMins = minutes;
    this.connectedDevice?.updateKeepAliveTimeout(minutes);
  }

  onBatteryLevelUpdated(volts: number, percent: number): void {
    // The listener is called twice below and may disconnect or connect in response, so the check
    // is repeated after each call and once more when the timer fires.
    const isSame = this.remember();
    this.listener?.onBatteryLevelUpdated(volts, percent);
    if (!isSame() || !this.connectedDevice || !isDeadBattery(volts, percent)) return;
    // With a dead reading at 0 ms, the disconnect follows at 500 ms and automatic reconnects stay
    // barred through 5000 ms.
    this.lastDeadBatteryAt = Date.now();
    this.listener?.onDeadBattery();
    if (isSame()) setTimeout(() => isSame() && this.disconnect('dead_battery'), deadBatteryNoticeMs);
  }

  onCalibrationComplete(device: Colorimeter): void {
    // A calibration may finish after its instrument was replaced; it must not make the new one
    // look ready.
    if (device === this.connectedDevice) this.enter(ConnectionState.DEVICE_READY);
  }

  get isCalibrating(): boolean {
    return this.calibration.isRunning;
  }

  /** Gives the scan that the instrument was calibrated with; a recent one will do, unless a new one is forced. */
  requestZephorCalibration(isForced?: boolean, threshold?: number): Promise<ColorReading> {
    return this.calibration.request(isForced, threshold);
  }

  lastCalibrationScan(): Promise<CachedCalibration | undefined> {
    return this.calibrationCache.lastCalibrationScan();
  }

  async setLastCalibrationScan(entry: CachedCalibration | null): Promise<void> {
    // Without a connected instrument there is no owner for the entry, and the call does nothing.
    if (this.connectedDevice)
      await this.calibrationCache.setLastCalibrationScanForDevice(this.connectedDevice, entry);
  }

  clearCalibrationCache(serial: string): Promise<void> {
    return this.calibrationCache.clearCalibrationCache(serial);
  }

  clearAllCalibrationCaches(): Promise<void> {
    return this.calibrationCache.clearAllCalibrationCaches();
  }

  /** What reports say of an instrument: the given one, else that of the latest attempt. */
  getDiagnosticContext(device?: DiagnosedDevice | null): Record<string, string> {
    // The state and progress come last, so they win over fields of the same name. Both describe
    // the manager, even when another device is given.
    return {
      ...this.deviceDiagnostics.contextOf(device, this.connectedDevice),
      connectionManagerState: this.diagnosticState,
      calibrationFetchProgress: String(this.diagnosticFetchProgress),
    };
  }

  private isOfCurrentAttempt({ connection_attempt: attempt }: { connection_attempt?: string }): boolean {
    // With the generation at 7, an Android event with '6' is dropped, while '7' or no token
    // passes. Other platforms don't use tokens here.
    return !isAndroid() || !attempt || attempt === String(this.connectionGeneration);
  }

  /**
   * Clears device and token together, as onDisconnected relies on the pair. It reports no state;
   * callers that need one enter it afterwards.
   */
  private letGo(): void {
    this.connectedDevice?.releaseConnectionOwnership();
    this.connectedDevice = null;
    this.connectedAttempt = undefined;
  }

  private async onConnected(event: Event<'didPeripheralConnect'>): Promise<void> {
    if (isAndroid()) {
      // An event without a token can't be matched to an attempt, so it counts only while such
      // connections are accepted.
      if (!event.connection_attempt && !this.acceptsLegacyConnection) return;
      // While a particular instrument is being connected, one with another id must not take its
      // place.
      if (this.connectingDevice && this.connectingDevice.peripheral_id !== event.peripheral_id) return;
    }
    const device = new Colorimeter(event, this);
    // The former device gives up its ownership before the new one is stored; the other way round,
    // letGo would release the new one.
    this.letGo();
    this.connectedDevice = device;
    this.connectedAttempt = event.connection_attempt;
    this.deviceDiagnostics.observe(device, 'connected_device');
    // The flag has to be read before it is cleared below. Storing isn't awaited, so a slow or
    // failing write doesn't hold up the connection.
    if (!this.shouldPreventAutoReconnect)
      this.storeSavedDevice(device.peripheral_id, device.serial, device.deviceModel).catch(ignore);

    this.shouldPreventAutoReconnect = false;
    this.reconnectTimer.reset();
    this.inDiscoveryMode = false;
    this.isConnectingToSelectedDevice = false;
    // An old error left standing would keep onDisconnected from scheduling a reconnect when this
    // connection is lost.
    this.currConnectionError = null;
    this.lastIntentionalDisconnect = undefined;
    // Nothing would end it on Android, where timers stand still meanwhile.
    device.updateKeepAliveTimeout(isAway() ? 0 : this.keepAliveMins);
    device.setDeviceInfoTickEnabled(true);
    // Comes last because it awaits the instrument, and by then the fields above must already
    // describe the new connection.
    await this.welcome(device);
  }

  /** Tells whether the new instrument is ready or wants a calibration first. */
  private async welcome(device: Colorimeter): Promise<void> {
    const isSame = this.remember();
    // On ios another attempt takes nothing away from a connection that stands.
    const isCurrent = () => (isAndroid() ? isSame() : device === this.connectedDevice);
    // Three outcomes matter: true, false, and undefined for a check that failed. The last must not
    // be mistaken for an uncalibrated instrument.
    const isCalibrated = await device.isCalibrated().catch((error: unknown) => {
      // A lost instrument is reported by itself.
      const isLost = errorCodeOf(error) === ErrorCodes.DeviceDisconnected;
      if (isCurrent() && !isLost) this.disconnect('calibration_check_failed');
      return undefined;
    });
    // On Android a newer attempt has begun during the check, so the device is released and the
    // next line ends the welcome without a report.
    if (!isCurrent() && device === this.connectedDevice) this.letGo();
    if (isCalibrated === undefined || device !== this.connectedDevice) return;
    // An uncalibrated instrument still counts as ready if its model can be used without a
    // calibration first.
    const mustBeCalibrated = !isCalibrated && device.deviceRequiresCalibrationBeforeUse();
    this.enter(
      mustBeCalibrated ? ConnectionState.AWAITING_WHITEPOINT_CALIBRATION : ConnectionState.DEVICE_READY,
    );
    // Entering the state may have changed the connection, so it is compared again. The first
    // battery reading goes the usual way and can therefore end the connection.
    if (this.listener && device === this.connectedDevice)
      this.onBatteryLevelUpdated(device.battery_voltage, device.battery_level);
  }

  private onNativeState({
    current_state,
    calibrationFetchProgress = 0,
  }: Event<'connectionDidChangeState'>): void {
    const currentState = stateOfNativeNumber(current_state, this);
    const isConnectedAndReady = currentState === ConnectionState.DEVICE_READY;
    // Recorded before the filters below, so diagnostics also know the states that the listener
    // isn't told.
    this.diagnose(currentState, calibrationFetchProgress);
    // The module may be ready before a Colorimeter exists; welcome reports readiness once the
    // calibration check is done.
    if (isConnectedAndReady && !this.connectedDevice) return;
    const isSearching = this.inDiscoveryMode && !this.isConnectingToSelectedDevice;
    // During a search without a chosen instrument, being disconnected is no news and would look
    // like the end of the search.
    if (currentState === ConnectionState.DISCONNECTED && isSearching) return;
    this.listener?.onConnectionStateChange({ currentState, calibrationFetchProgress, isConnectedAndReady });
  }

  private onError(event: Event<'didError'>): void {
    const { code, serial, peripheral_id } = event;
    const isOfOther =
      isAndroid() &&
      peripheral_id &&
      this.connectingDevice &&
      peripheral_id !== this.connectingDevice.peripheral_id;
    // A standing connection isn't disturbed by errors of an attempt, and neither is the present
    // attempt by those of another instrument.
    if (isOfOther || code === ErrorCodes.BleDisabled || this.connectedDevice) return;

    // An error that names its instrument is described by its own data, one without a name by the
    // latest attempt.
    const deviceContext =
      serial || peripheral_id
        ? { ...this.deviceDiagnostics.errorSnapshot(event), connectionManagerState: this.diagnosticState }
        : this.getDiagnosticContext();
    const error = { ...event, deviceContext };
    // Besides being reported, the stored error keeps a following disconnect from starting an
    // automatic reconnect.
    this.currConnectionError = error;
    this.inDiscoveryMode = false;
    this.isConnectingToSelectedDevice = false;
    if (code === ErrorCodes.BluetoothLeScannerError) this.haltConnect();
    this.listener?.onConnectionError(error);
  }

  private onDisconnected(event: Event<'didPeripheralDisconnect'>): void {
    const device = this.connectedDevice;
    // If neither the event nor the connection has a token, undefined equals undefined and the
    // event counts as its own.
    const isOfConnection = device && event.connection_attempt === this.connectedAttempt;
    if (!isOfConnection && !this.isOfCurrentAttempt(event)) return;
    if (this.isEchoOfDisconnect(event)) return;
    const target = device ?? this.connectingDevice;
    // Serials are compared only when both sides have one, so an event with incomplete data can
    // still end the connection.
    const targetSerial = knownSerial(target?.serial);
    if (event.serial && targetSerial && event.serial !== targetSerial) return;
    if (event.peripheral_id && target && event.peripheral_id !== target.peripheral_id) return;

    // A probe still under way might answer with the lost instrument and bring it back, so its
    // answer is made void.
    this.probeGeneration++;
    if (device) this.deviceDiagnostics.observe(device, 'disconnected_device');
    this.letGo();
    this.enter(ConnectionState.DISCONNECTED);
    const isAfterDeadBattery = Date.now() - this.lastDeadBatteryAt <= deadBatteryPauseMs;
    // The state is already reported at this point; these conditions only decide whether to search
    // again.
    if (!this.savedDevice || this.currConnectionError) return;
    if (this.shouldPreventAutoReconnect || isAfterDeadBattery) return;
    this.scheduleReconnectToSaved();
  }

  /** The module reports a disconnect that the app asked for, too. */
  private isEchoOfDisconnect({ serial }: Event<'didPeripheralDisconnect'>): boolean {
    const last = this.lastIntentionalDisconnect;
    // For a disconnect at 10,000 ms, an event at 12,999 ms is still an echo, but one at 13,000 ms
    // isn't.
    if (!last || Date.now() - last.at >= echoMs) return false;
    // Without a serial the event is taken for an echo only if there is no connection or chosen
    // instrument that it could concern instead.
    return serial ? serial === last.serial : !this.connectedDevice && !this.isConnectingToSelectedDevice;
  }
}

/**
 * One instance for the whole app; importing the module creates it and thereby subscribes to the
 * native events.
 */
export const ConnectionManager = new Manager();
