import { answering } from './answering';
import { phoneNow } from './createHermes';

const constants = (values: object) => ({ getConstants: () => values });
const size = { width: 1080, height: 2400, scale: 2.75, fontScale: 1 };
const window = { windowPhysicalPixels: size, screenPhysicalPixels: size, window: size, screen: size };

/** In points. */
export const screenSize = { width: 392, height: 872 };

const known: Record<string, object> = {
  DeviceInfo: constants({ Dimensions: window }),
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: { now: phoneNow },
  PermissionsAndroid: {
    checkPermission: async () => true,
    requestPermission: async () => 'granted',
  },
  PlatformConstants: constants({ Version: 34, osVersion: '18.0', interfaceIdiom: 'phone' }),
  RNCSafeAreaContext: constants({
    initialWindowMetrics: {
      insets: { top: 24, left: 0, right: 0, bottom: 16 },
      frame: { x: 0, y: 0, ...screenSize },
    },
  }),
};

/** Where the host application brings none along, the app uses its own. */
const absent = [
  'AppInfo',
  'Colorimeter',
  'DevicePolicy',
  'IntentLauncher',
  'LegacyRealmMigration',
  'QIZipArchive',
  'QuilletColor',
];

/** Expo's modules live in a place of their own, see `expoModules.ts`. */
const isElsewhere = (name: string) => /^(EX|Expo|NativeUnimodule)/.test(name) || absent.includes(name);

/** The modules of React Native and of packages that build on it alone, by name. */
export const reactNativeModules = new Proxy<Record<string, object | undefined>>(
  {},
  {
    get: (_, name) =>
      typeof name === 'symbol' || isElsewhere(name)
        ? undefined
        : answering({ ...constants({}), ...known[name] }),
  },
);
