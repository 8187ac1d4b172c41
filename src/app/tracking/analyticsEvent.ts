import { EventType } from './eventTypes';

/** A property without a value is not sent. */
export type Properties = Record<string, string | number | undefined>;

/** Sent with everything, so that evaluations can tell apart what events meant over time. */
export const analyticsVersion = '1.6.0';

/** The property that names the kind of an event more closely. */
const subTypeKeys: Partial<Record<EventType, string>> = {
  [EventType.ConnectionEvent]: 'connectionEventType',
  [EventType.AccountEvent]: 'accountEventType',
  [EventType.ProductEvent]: 'productEventType',
  [EventType.SavedFolderEvent]: 'savedFolderEventType',
  [EventType.TolvaneEvent]: 'tolvaneEventType',
  [EventType.ProductSearchCompleted]: 'searchType',
  [EventType.ButtonPress]: 'buttonID',
};

export const getSubTypeKey = (type: EventType): string | undefined => subTypeKeys[type];

/** So frequent that the service need not keep the person's profile up to date with them. */
const eventsWithoutProfile = [
  EventType.ConnectionEvent,
  EventType.ColorReadingCaptured,
  EventType.ScanError,
  EventType.ButtonPress,
  EventType.ProductSearchCompleted,
];

/** Some sources know these only as texts. */
const numericProperties = [
  'deviceBatteryPercent',
  'deviceBatteryVolts',
  'deviceScanCount',
  'deviceScansUntilCalibration',
  'calibrationFetchProgress',
];

function withNumbers(properties: Properties): Properties {
  const numbers = numericProperties
    .map((name) => [name, properties[name]] as const)
    .filter(([, value]) => value !== undefined && value !== '' && Number.isFinite(Number(value)))
    .map(([name, value]) => [name, Number(value)]);
  return { ...properties, ...Object.fromEntries(numbers) };
}

function nameOf(type: EventType, { connectionManagerState: state, ...properties }: Properties): string {
  const subType = properties[getSubTypeKey(type) ?? ''];
  if (!subType) return type;
  const name = `${type.replace('Event', '')} - ${subType}`;
  if (type === EventType.ButtonPress) return `👆 ${name}`;
  return type === EventType.ConnectionEvent && state ? `${name} (${state})` : name;
}

/** An event as the analytics service gets it. */
export const analyticsEvent = (type: EventType, properties: Properties) => ({
  name: nameOf(type, properties),
  properties: {
    ...withNumbers(properties),
    ...(eventsWithoutProfile.includes(type) && { $process_person_profile: false }),
  },
});
