const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const { FIRST_OWN_MODULE } = require('./scripts/moduleNumbers');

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

// Packages have numbers of their own, whatever the app's code loads first: so their file stays the same (`npm run build`).
// `expo-constants` holds the app's configuration.
const numbers = { package: new Map(), own: new Map() };
const kindOf = (path) => (/[/\\]node_modules[/\\](?!expo-constants)/.test(path) ? 'package' : 'own');
const numberOf = (path) => {
  const kind = kindOf(path);
  const known = numbers[kind];
  if (!known.has(path)) known.set(path, known.size + (kind === 'own' ? FIRST_OWN_MODULE : 0));
  return known.get(path);
};
config.serializer.createModuleIdFactory = () => numberOf;
config.serializer.experimentalSerializerHook = ({ dependencies }) => {
  const packages = [...dependencies.keys()].filter((path) => kindOf(path) === 'package').sort();
  packages.forEach(numberOf);
  // The few files of the app that packages load stand in them by number: these have to stay the same too.
  for (const path of packages) {
    for (const { absolutePath } of dependencies.get(path).dependencies.values()) {
      if (absolutePath) numberOf(absolutePath);
    }
  }
};

module.exports = config;
