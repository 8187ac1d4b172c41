// Unit tests steer the simulated phone and instrument as the bench does.
process.env.EXPO_PUBLIC_BENCH = '1';

// Expo puts a fetch in place that reaches nothing without a phone; Node's own stays under this name.
globalThis.fetch = Reflect.get(globalThis, 'originalfetch');

// Icons would draw themselves once more when their font is there.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));
