const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Without this the web build keeps the configuration of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

config.resolver.assetExts.push('wasm');

// The component kit drags in a 1.3 MB icon font that the app replaces, the form rules their messages in 60 languages;
// the catalogue weighs 3.3 MB.
const leftOut = [
  /vector-icons\/MaterialCommunityIcons$/,
  /^\.\.\/locales\/index\.js$/,
  ...(process.env.WITH_CATALOGUE === '1' ? [] : [/\/\.storybook$/]),
];
config.resolver.resolveRequest = (context, name, platform) =>
  leftOut.some((pattern) => pattern.test(name)) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
