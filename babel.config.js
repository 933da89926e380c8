// Jest can't load modules at run time; with this mark the preset turns import() into require().
const importInTests = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});

/**
 * As the app starts, the router reads what each layout file says of the routes below. The layout that the file names may
 * wait until it is drawn, with all the code that it needs.
 */
const LAYOUT_FILE = /[/\\]src[/\\]app[/\\].+[/\\]_layout\.tsx$/;
const lazyImports = ['@babel/plugin-transform-modules-commonjs', { lazy: () => true }];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  const messages = ['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:8]', ast: true }];
  // The plugin adds to this option with each file. If that showed, Jest would never find what it has transformed before:
  // its key is made of the options. Not needed from react-native-worklets 0.10.3 on.
  const worklets = Object.defineProperty({ omitNativeOnlyData: isWeb }, 'importForwarding', { writable: true });
  return {
    // The preset's own worklets plugin writes each animation into the browser build twice.
    presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
    plugins: [['react-native-worklets/plugin', worklets]],
    // Own files only; a function, since Metro also asks without a file name.
    overrides: [
      {
        test: (file) => !!file && !file.includes('node_modules'),
        plugins: api.env('test') ? [messages, importInTests] : [messages],
      },
      { test: (file) => LAYOUT_FILE.test(file ?? ''), plugins: [lazyImports] },
    ],
  };
};
