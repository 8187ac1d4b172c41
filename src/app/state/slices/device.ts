/*
 * Tracks the measuring instrument: its connection, battery, button, calibration, supported batches
 * and the one connected last. Actions carry finished values, and the reducer stores them without
 * deriving one field from another, so a caller that changes the connection must also send the
 * related fields. Supported batches are the exception: they are normalised and compared first, so
 * that a repeated report does not wake subscribers. Sign-out puts the whole slice back to its
 * start.
 */
import { ConnectionState } from '../ConnectionState';
import type { ConnectionErrorInfo, DeviceConnectionStatus } from '../DeviceConnectionStatus';

/** Kept over a restart, so it may be a remembered instrument of which little is known. */
export interface LastDeviceInfo {
  /**
   * Id, serial and device type are required; the fields marked optional may be missing, so readers
   * must cope with undefined.
   */
  peripheral_id: string;
  serial: string;
  /** Device type, such as "color_zephor_3". */
  deviceModel: string;
  /** Model code, such as "16.2". */
  model?: string;
  fw_version?: string;
  battery_voltage?: number;
  scan_count?: number;
}

/**
 * Details of the instrument in use. Partial updates are merged by `patchConnectedDeviceInfo` in
 * the store actions, since the reducer replaces the object as a whole.
 */
export interface ConnectedDeviceInfo {
  /** Empty when the instrument reports none. */
  batch: string;
  /** Model code and device type. */
  model: { version: string; name: string };
  serial: string;
  battery_volts: number;
  battery_percent: number;
  firmware_short: string;
  firmware_long: string;
  scan_count: number;
  scans_until_next_calibration: number;
}

/** What the latest scan was measured in, if a first-generation colorimeter made it. */
export interface LastScanBatches {
  firstBatch: string;
  batches: string[];
  model: string;
  /** Milliseconds since the epoch. */
  timestamp: number;
}

export interface DeviceState {
  connectionState: DeviceConnectionStatus;
  /**
   * Separate from `connectionState`, so a new connection status does not remove an error;
   * CLEAR_CONNECTION_ERROR does.
   */
  connectionErrorState: ConnectionErrorInfo | null;
  /** Pressed, and no screen has taken the press yet. */
  deviceButtonPressed: boolean;
  deviceBatteryLevel: number;
  /** Instrument family that the app works for: "zephor" or "brantix". */
  hardwareMode: string;
  /** Seconds until the next scan is allowed. */
  deviceScanCooldown: number;
  lastScanBatches: LastScanBatches | null;
  /**
   * Not cleared when `connectedDeviceInfo` becomes null, so the app still knows the instrument
   * after it is gone.
   */
  lastConnectedDevice: LastDeviceInfo | null;
  connectedDeviceInfo: ConnectedDeviceInfo | null;
  connectedDeviceNeedsCalibration: boolean;
  /** Distinct and sorted. */
  connectedDeviceSupportedBatches: string[] | null;
  /**
   * Also kept in storage by the store actions, which load it again at a later start.
   */
  hasConnectedToCZ3: boolean;
  deviceIncompatibleWithPackageBatch: boolean;
}

export type DeviceAction =
  | { type: 'SET_CONNECTION_STATE'; connectionState: DeviceConnectionStatus }
  | { type: 'SET_CONNECTION_ERROR'; connectionErrorState: ConnectionErrorInfo }
  | { type: 'CLEAR_CONNECTION_ERROR' }
  | { type: 'SET_BUTTON_PRESS' }
  | { type: 'CLEAR_BUTTON_PRESS' }
  | { type: 'SET_BATT_LEVEL'; level: number }
  | { type: 'SET_HARDWARE_MODE'; mode: string }
  | { type: 'SET_DEVICE_SCANNING_COOLDOWN'; cd: number }
  | { type: 'SET_LAST_SCAN_BATCHES'; batches: LastScanBatches | null }
  | { type: 'SET_CONNECTED_DEV_INFO'; info: ConnectedDeviceInfo | null }
  | { type: 'SET_LAST_CONNECTED_DEVICE'; deviceInfo: LastDeviceInfo | null }
  | { type: 'SET_CONNECTED_DEVICE_NEEDS_CALIBRATION'; needsCalibration: boolean }
  | { type: 'SET_CONNECTED_DEVICE_SUPPORTED_BATCHES'; batches?: readonly string[] | null }
  | { type: 'SET_HAS_CONNECTED_TO_CZ3'; value: boolean }
  | { type: 'SET_DEVICE_INCOMPATIBLE_WITH_PACKAGE_BATCH'; incompatible: boolean }
  | { type: 'LOGOUT_RESET' };

/**
 * Serves both as the state at launch and as the state after sign-out. The family is "zephor" until
 * something sets another.
 */
const initialState: DeviceState = {
  connectionState: {
    currentState: ConnectionState.DISCONNECTED,
    calibrationFetchProgress: 0,
    isConnectedAndReady: false,
    discoveredDevices: [],
  },
  connectionErrorState: null,
  deviceButtonPressed: false,
  deviceBatteryLevel: 0,
  hardwareMode: 'zephor',
  deviceScanCooldown: 0,
  lastScanBatches: null,
  lastConnectedDevice: null,
  connectedDeviceInfo: null,
  connectedDeviceNeedsCalibration: false,
  connectedDeviceSupportedBatches: null,
  hasConnectedToCZ3: false,
  deviceIncompatibleWithPackageBatch: false,
};

/** Instruments report their batches again and again; equal ones leave the state as it is. */
function withSupportedBatches(state: DeviceState, batches: readonly string[] | null = []): DeviceState {
  // Null and an empty list mean different things: null is stored as null, while a report without a
  // list (undefined) becomes [] through the default parameter.
  const known = state.connectedDeviceSupportedBatches;
  // The Set drops duplicates and the copy is sorted, so the caller's array is left alone. For
  // example ['bx1-2', 'bx1-1', 'bx1-2'] becomes ['bx1-1', 'bx1-2']. The order is that of plain
  // strings, so 'bx1-10' would come before 'bx1-2'.
  const next = batches && [...new Set(batches)].sort();
  // Comparing position by position is enough because both lists are distinct and sorted. If either
  // is null, they are the same only when both are, so going from null to [] counts as a change.
  const isSame =
    known && next
      ? known.length === next.length && known.every((batch, index) => batch === next[index])
      : known === next;
  // Returning the same object is what lets Redux keep the whole root state, and subscribers see no
  // change.
  return isSame ? state : { ...state, connectedDeviceSupportedBatches: next };
}

export function deviceReducer(state = initialState, action: DeviceAction): DeviceState {
  switch (action.type) {
    case 'SET_CONNECTION_STATE':
      // Replaces the whole status, so the action must carry progress, readiness and discovered
      // devices too.
      return { ...state, connectionState: action.connectionState };
    case 'SET_CONNECTION_ERROR':
      return { ...state, connectionErrorState: action.connectionErrorState };
    case 'CLEAR_CONNECTION_ERROR':
      return { ...state, connectionErrorState: null };
    case 'SET_BUTTON_PRESS':
      // A second press before the first is taken leaves the flag true, so presses are not counted.
      return { ...state, deviceButtonPressed: true };
    case 'CLEAR_BUTTON_PRESS':
      return { ...state, deviceButtonPressed: false };
    case 'SET_BATT_LEVEL':
      return { ...state, deviceBatteryLevel: action.level };
    case 'SET_HARDWARE_MODE':
      return { ...state, hardwareMode: action.mode };
    case 'SET_DEVICE_SCANNING_COOLDOWN':
      // Stores the number it is given; the reducer runs no timer, so counting down takes further
      // actions.
      return { ...state, deviceScanCooldown: action.cd };
    case 'SET_LAST_SCAN_BATCHES':
      return { ...state, lastScanBatches: action.batches };
    case 'SET_CONNECTED_DEV_INFO':
      return { ...state, connectedDeviceInfo: action.info };
    case 'SET_LAST_CONNECTED_DEVICE':
      return { ...state, lastConnectedDevice: action.deviceInfo };
    case 'SET_CONNECTED_DEVICE_NEEDS_CALIBRATION':
      return { ...state, connectedDeviceNeedsCalibration: action.needsCalibration };
    case 'SET_CONNECTED_DEVICE_SUPPORTED_BATCHES':
      return withSupportedBatches(state, action.batches);
    case 'SET_HAS_CONNECTED_TO_CZ3':
      return { ...state, hasConnectedToCZ3: action.value };
    case 'SET_DEVICE_INCOMPATIBLE_WITH_PACKAGE_BATCH':
      return { ...state, deviceIncompatibleWithPackageBatch: action.incompatible };
    case 'LOGOUT_RESET':
      // Resets the connection status and the remembered instrument as well, but in memory only: a
      // reducer writes nothing to storage.
      return initialState;
    default:
      return state;
  }
}
