const reactNativeResolver = require('@react-native/jest-preset/jest/resolver.js');

/** In tests a file `x.node.ts` stands in for the phone's `x.native.ts` and the browser's `x.web.ts`. */
module.exports = (request, options) =>
  reactNativeResolver(request, {
    ...options,
    extensions: options.extensions && ['.node.ts', '.node.tsx', ...options.extensions],
  });
