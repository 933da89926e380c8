const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Otherwise the web build reuses the cached app configuration of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { isPublicConfig: true }).exp);

config.resolver.assetExts.push('wasm');

// Modules run when they are first needed, not at start-up, except for those that the first screen waits for.
const eagerModules = Object.fromEntries(
  ['Wrapper', 'Providers'].map((name) => [require.resolve(`./src/shell/${name}.tsx`), true]),
);
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList: eagerModules } },
});

// Unused: Zod's messages in 60 languages, the router's icon font for native tabs (1 MB) and, unless requested,
// Storybook (3.3 MB).
const excluded = [
  /^\.\.\/locales\/index\.js$/,
  /^@expo-google-fonts\/material-symbols/,
  ...(process.env.WITH_CATALOGUE === '1' ? [] : [/\/\.storybook$/]),
];
config.resolver.resolveRequest = (context, name, platform) => {
  if (excluded.some((pattern) => pattern.test(name))) return { type: 'empty' };
  // The app imports it and a library requires it: each would get its own copy.
  const isShared = name === 'axios';
  return context.resolveRequest(isShared ? { ...context, isESMImport: false } : context, name, platform);
};

module.exports = config;
