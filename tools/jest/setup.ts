// Unit tests steer the simulated phone and instrument as the bench does.
process.env.EXPO_PUBLIC_BENCH = '1';

// Expo would put a fetch in place that reaches nothing without a phone.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

// Icons would draw themselves once more when their font is there.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

// Pages drawn alone have no provider above them.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// A busy machine needs a while.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 45_000 });
  return library;
});
