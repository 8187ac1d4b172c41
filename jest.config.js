const preset = require('jest-expo/jest-preset');

/** Packages that ship untranspiled or ES module code and must pass through Babel. */
const transpiled = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  '@noble',
  'd3-.*',
  'react-redux',
  'redux',
  'internmap',
  'marked',
].join('|');

module.exports = {
  ...preset,
  // A mistyped name finds no test, which the preset lets pass.
  passWithNoTests: false,
  // Not there to measure speed: a busy machine needs a while.
  testTimeout: 240_000,
  // What a test file leaves at work ends with it, as each has a process of its own.
  workerIdleMemoryLimit: 0,
  testMatch: ['**/*.test.{ts,tsx}'],
  roots: ['<rootDir>/src', '<rootDir>/services', '<rootDir>/tools'],
  resolver: '<rootDir>/tools/jest/resolver.js',
  globalSetup: '<rootDir>/tools/jest/makeTempFolder.js',
  globalTeardown: '<rootDir>/tools/jest/removeTempFolder.js',
  // Ours sets what the preset's read.
  setupFiles: ['<rootDir>/tools/jest/setup.ts', ...preset.setupFiles],
  transform: { ...preset.transform, '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [`/node_modules/(?!(${transpiled}))`],
};
