import { ConnectionState } from '@/app/state/ConnectionState';
import type { ConnectionErrorInfo } from '@/app/state/DeviceConnectionStatus';
import { host } from '@/platform/host';
import { nativeModules } from '@/platform/nativeModules';
import type {
  ColorimeterEvents,
  DiscoverParams,
  Peripheral,
} from '@/platform/nativeModules/Colorimeter.types';
import type { Colorimeter } from '../Colorimeter';
import { connectionStateInfoWithState } from '../connectionStateInfoWithState';
import type { ConnectionListener } from './ConnectionListener';
import { DeviceDiagnostics } from './DeviceDiagnostics';
import { ReconnectTimer } from './ReconnectTimer';

export const isAndroid = () => host.os === 'android';

/** For calls that nobody can do anything about. */
export const ignore = () => {};

/**
 * Searches for instruments and connects to one. Any wait can be overtaken, so each attempt has its generation, and
 * each connection its own `Colorimeter`: what belongs to an earlier one changes nothing.
 */
export abstract class Connector {
  listener?: ConnectionListener;
  connectedDevice: Colorimeter | null = null;
  savedDevice: Peripheral | null = null;
  /** The one that was chosen last; it stays after a failure, for the retry. */
  connectingDevice: Peripheral | null = null;
  /** The strongest signal first. */
  discoveredDevices: Peripheral[] = [];
  /** Device types; others are left out of what is found. */
  allowedDevices?: readonly string[];
  /** Keeps the app from saving an instrument, too. */
  shouldPreventAutoReconnect = false;

  inDiscoveryMode = false;
  isConnectingToSelectedDevice = false;
  /** Android: whether a connection counts that names no attempt. */
  acceptsLegacyConnection = true;
  currConnectionError: ConnectionErrorInfo | null = null;

  /** Android: the token of the current attempt. */
  connectionGeneration = 0;
  discoveryGeneration = 0;

  readonly deviceDiagnostics = new DeviceDiagnostics();
  diagnosticState = ConnectionState.DISCONNECTED;
  diagnosticFetchProgress = 0;

  protected readonly reconnectTimer = new ReconnectTimer();
  /** Changes when another instrument is wanted, or none any more. A search changes nothing. */
  private wish = 0;

  /** While the phone may be asking the user to switch Bluetooth on. */
  bluetoothQuestion?: Promise<void>;

  /** Only Android can be asked to; it fails when the user refuses. */
  async enableBluetooth(): Promise<void> {
    const question = nativeModules.Colorimeter.enableBluetooth?.();
    this.bluetoothQuestion = question;
    try {
      await question;
    } finally {
      if (this.bluetoothQuestion === question) this.bluetoothQuestion = undefined;
    }
  }

  /** Never fails: without Bluetooth nothing is found. */
  async discoverPeripherals(params: DiscoverParams): Promise<void> {
    if (this.inDiscoveryMode) return;
    const isForSaved = params.low_power_scan !== undefined;
    if (!isForSaved) {
      this.deviceDiagnostics.start();
      this.diagnose(ConnectionState.DEVICE_DISCOVERY);
    }
    if (isForSaved) this.haltConnect();
    else this.endAttempts();
    const discovery = ++this.discoveryGeneration;
    this.inDiscoveryMode = true;
    try {
      await this.enableBluetooth();
      if (discovery !== this.discoveryGeneration) return;
      if (isForSaved) this.acceptsLegacyConnection = true;
      else this.report(ConnectionState.DEVICE_DISCOVERY);
      await nativeModules.Colorimeter.discoverPeripherals({
        ...params,
        ...(isAndroid() && { attempt_token: String(this.connectionGeneration) }),
        ...(!isForSaved && {
          override_companion_device_api: nativeModules.AppInfo.info.prefer_companion_device_api,
        }),
      });
    } catch {
      // Nobody stops a search for the saved instrument, and the next one must be able to start.
      if (isForSaved && discovery === this.discoveryGeneration) this.inDiscoveryMode = false;
    }
  }

  stopDiscovery(): void {
    this.discoveryGeneration++;
    nativeModules.Colorimeter.stopDiscovery().catch(ignore);
    this.discoveredDevices = [];
    this.inDiscoveryMode = false;
  }

  /** Gives up every attempt, but never an established connection. */
  haltConnect(): void {
    this.wish++;
    this.endAttempts();
  }

  private endAttempts(): void {
    this.connectionGeneration++;
    this.discoveryGeneration++;
    this.acceptsLegacyConnection = false;
    this.connectingDevice = null;
    this.inDiscoveryMode = false;
    this.reconnectTimer.cancel();
    this.isConnectingToSelectedDevice = false;
    nativeModules.Colorimeter.haltConnect().catch(ignore);
  }

  /** Fails only when the attempt can't begin; what becomes of it comes as states and errors. */
  async connect(peripheral: Peripheral): Promise<void> {
    if (isAndroid()) {
      this.haltConnect();
      this.stopDiscovery();
    } else {
      this.connectionGeneration++;
      this.discoveryGeneration++;
    }
    const attempt = this.connectionGeneration;
    this.wish++;
    this.acceptsLegacyConnection = true;
    this.currConnectionError = null;
    this.deviceDiagnostics.start(peripheral);
    this.diagnose(ConnectionState.DEVICE_CONNECTION);
    this.isConnectingToSelectedDevice = true;
    this.connectingDevice = peripheral;
    this.shouldPreventAutoReconnect = false;
    this.report(this.savedDevice ? ConnectionState.SEARCHING_FOR_SAVED : ConnectionState.DEVICE_CONNECTION);
    try {
      await this.callConnect(peripheral, attempt);
    } catch (error) {
      if (attempt === this.connectionGeneration) {
        this.isConnectingToSelectedDevice = false;
        this.connectingDevice = null;
      }
      throw error;
    }
  }

  /** Nothing without an attempt to retry. The retry does nothing once another attempt began or one succeeded. */
  createConnectionRetry(): (() => void) | undefined {
    const { connectingDevice, wish } = this;
    if (!connectingDevice) return undefined;
    return () => {
      if (wish !== this.wish || this.connectedDevice) return;
      this.connect(connectingDevice).catch(ignore);
    };
  }

  protected onDiscovered({ devices = [] }: Partial<ColorimeterEvents['didDiscoverPeripheral']>): void {
    if (isAndroid() && !this.inDiscoveryMode) return;
    this.discoveredDevices = devices
      .filter((device) => device && (this.allowedDevices?.includes(device.deviceModel) ?? true))
      .map((device) => ({ ...device, serial: device.serial ?? '' }))
      .sort((one, other) => other.rssi - one.rssi);
    this.report(ConnectionState.DEVICE_DISCOVERY, this.discoveredDevices);
  }

  protected report(state: ConnectionState, discoveredDevices?: Peripheral[]): void {
    this.listener?.onConnectionStateChange(connectionStateInfoWithState(state, discoveredDevices));
  }

  /** For a state that the instrument module doesn't tell. */
  protected enter(state: ConnectionState): void {
    this.diagnose(state);
    this.report(state);
  }

  protected diagnose(state: ConnectionState, progress = 0): void {
    this.diagnosticState = state;
    this.diagnosticFetchProgress = progress;
  }

  /** Gives the question to ask after a wait: whether attempt and instrument are still the same. */
  protected remember(): () => boolean {
    const { connectionGeneration, connectedDevice } = this;
    return () =>
      connectionGeneration === this.connectionGeneration && connectedDevice === this.connectedDevice;
  }

  private callConnect({ peripheral_id }: Peripheral, attempt: number): Promise<void> {
    const { Colorimeter: colorimeter } = nativeModules;
    return isAndroid() && colorimeter.connectToWithAttempt
      ? colorimeter.connectToWithAttempt(peripheral_id, String(attempt))
      : colorimeter.connectTo(peripheral_id, true);
  }
}
