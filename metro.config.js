const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('icc');

// A module loads when something of it is first used: to load all of them at the start takes a slow phone seconds.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// Their values are written into the transformed files. Without them in its key, the cache would give a build for
// the store the files of a build with the bench.
const publicSettings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([config.cacheVersion, publicSettings.sort()]);

module.exports = config;
