const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('icc');

// Their values are written into the transformed files. Without them in its key, the cache would give a build for
// the store the files of a build with the bench.
const publicSettings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([config.cacheVersion, publicSettings.sort()]);

module.exports = config;
