const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Without this the web build keeps the configuration of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);

config.resolver.assetExts.push('wasm');

// Code runs when it is first needed, not as the app starts, except for what the first screen waits for.
const startsAtOnce = Object.fromEntries(
  ['Wrapper', 'Providers'].map((name) => [require.resolve(`./src/shell/${name}.tsx`), true]),
);
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList: startsAtOnce } },
});

// The form rules drag in their messages in 60 languages, the router a font of 1 MB for tabs that the app doesn't have;
// the catalogue weighs 3.3 MB.
const leftOut = [
  /^\.\.\/locales\/index\.js$/,
  /^@expo-google-fonts\/material-symbols/,
  ...(process.env.WITH_CATALOGUE === '1' ? [] : [/\/\.storybook$/]),
];
config.resolver.resolveRequest = (context, name, platform) => {
  if (leftOut.some((pattern) => pattern.test(name))) return { type: 'empty' };
  // The app imports it, a library requires it, and each would get a copy of its own.
  const isShared = name === 'axios';
  return context.resolveRequest(isShared ? { ...context, isESMImport: false } : context, name, platform);
};

module.exports = config;
