/**
 * Lists the kinds of events and, in the further enums, the values that name some of them more
 * closely. The strings themselves go to the analytics service, so changing one starts a new event
 * there and cuts it off from its past. analyticsEvent removes "Event" from the kind and appends
 * the closer name: ConnectionEvent with Calibration is sent as "Connection - Calibration". A kind
 * without a closer name is sent as it stands.
 */
export enum EventType {
  ConnectionEvent = 'ConnectionEvent',
  ButtonPress = 'ButtonPress',
  AccountEvent = 'AccountEvent',
  ColorReadingCaptured = 'ColorReadingCaptured',
  FirstSuccessfulScanOfSession = 'FirstSuccessfulScanOfSession',
  ScanError = 'ScanError',
  ProductEvent = 'ProductEvent',
  SavedFolderEvent = 'SavedFolderEvent',
  AppSettingChanged = 'AppSettingChanged',
  ContentShare = 'ContentShare',
  ProductSearchCompleted = 'ProductSearchCompleted',
  TolvaneEvent = 'TolvaneEvent',
  SessionNavSummary = 'SessionNavSummary',
  MDMDetected = 'MDMDetected',
  NpsSurvey = 'NpsSurvey',
  OnboardingSurvey = 'OnboardingSurvey',
}

/**
 * ConnectionAttemptCompleted covers failures too; the outcome property tells them apart, and
 * success alone makes connectionEvents upload the instrument.
 */
export enum ConnectionEventType {
  Calibration = 'Calibration',
  CalibrationFailed = 'CalibrationFailed',
  CalibrationRetryError = 'CalibrationRetryError',
  ConnectionError = 'ConnectionError',
  ConnectionAttemptCompleted = 'ConnectionAttemptCompleted',
  ConnectionStarted = 'ConnectionStarted',
  ConnectionHelpButtonPressed = 'ConnectionHelpButtonPressed',
  DeviceReady = 'DeviceReady',
  DeviceTypeSelectedForConnection = 'DeviceTypeSelectedForConnection',
  ConnectionTroubleshootingSelection = 'ConnectionTroubleshootingSelection',
}

export enum AccountEventType {
  AccountCreated = 'AccountCreated',
  AnonymousAccountCreated = 'AnonymousAccountCreated',
  AnonymousAccountTransitioned = 'AnonymousAccountTransitioned',
  SubscriptionUpdated = 'SubscriptionUpdated',
  SubscriptionAdded = 'SubscriptionAdded',
  TermsAccepted = 'TermsAccepted',
}

/**
 * Unspecified is what scanEvents reports when the caller does not say what triggered the scan.
 */
export enum ColorReadingCaptureType {
  AppTriggered = 'AppTriggered',
  HardwareButtonTriggered = 'HardwareButtonTriggered',
  Unspecified = 'Unspecified',
}

export enum ProductEventType {
  ProductViewed = 'ProductViewed',
  ProductSaved = 'ProductSaved',
}

export enum SavedFolderEventType {
  SavedFolderCreated = 'SavedFolderCreated',
  SavedFolderDeleted = 'SavedFolderDeleted',
  SavedFoldersSearched = 'SavedFoldersSearched',
}

export enum TolvaneEventType {
  ExactMatchShared = 'ExactMatchShared',
  ExactMatchViewed = 'ExactMatchViewed',
  ExactMatchClicked = 'ExactMatchClicked',
  SignatureUpgraded = 'SignatureUpgraded',
  CustomDataSaved = 'CustomDataSaved',
}

/** Where a Tolvane exact match was shown. */
export enum ExactMatchViewContext {
  SearchResultItem = 'SearchResultItem',
  FullPage = 'FullPage',
}
