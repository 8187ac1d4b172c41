const failure = (code: string, message: string) => Object.freeze({ code, message });

const calibrationFailed = '9009';
const notConnected = '9900';

/** What failures of the instrument carry as `code`. The records with a message are thrown as they stand. */
export const ErrorCodes = {
  UnInitializedNativeSDK: '10',
  NativeSDKInitializationFailed: '9002',

  BluetoothAdapterMissing: '8998',
  /** Android; `data.android_error_code` says more. */
  BluetoothLeScannerError: '8999',
  BleDisabled: '9005',
  ZeroDevicesFoundError: '9007',
  ServicesDiscoveryFailure: '9010',
  AlignmentDownloadFailed: '9011',
  NotCalibratedDevice: '9012',
  NotBatchedDevice: '9013',
  CalibrationDataNetworkFailed: '9014',
  ConnectionTimeout: '9015',
  DeviceDisconnected: notConnected,
  DeviceNotConnectedError: failure(notConnected, 'Device not connected'),

  DeviceNotCalibratedByUser: '9008',
  CalibrationFailed: calibrationFailed,
  GeneralCalibrationFailedError: (message: string) => failure(calibrationFailed, message),
  GreenVerificationError: '9021',
  BlueVerificationError: '9022',

  /** A scan failed, or another one is still running. */
  ScanningInstrumentFailure: '9016',
  ErrDeadBatteryIOS: '9017',
  SoftwareScanTimeout: '9100',
  DeviceInCooldownError: failure('9101', 'Device is in cooldown'),
  /** The shutter or cap was in the wrong position for the scan. */
  ShutterClosedError: failure('sierra-charlie', 'Shutter is Closed'),
} as const;
