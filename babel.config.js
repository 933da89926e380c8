// Jest doesn't support `import()`. With this flag, the preset turns it into `require()`.
const importInTests = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});

/**
 * At start-up the router reads `unstable_settings` from each layout file. Lazy imports defer the layout itself, and all
 * code that it needs, until it is rendered.
 */
const LAYOUT_FILE = /[/\\]src[/\\]app[/\\].+[/\\]_layout\.tsx$/;
const lazyImports = ['@babel/plugin-transform-modules-commonjs', { lazy: () => true }];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  const messages = ['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:8]', ast: true }];
  // Moved out of a worklet, a callback is no worklet itself: calling it would throw on phones.
  const reactCompiler = { environment: { enableFunctionOutlining: false } };
  return {
    // The preset's own worklets plugin writes each animation into the browser build twice.
    presets: [['babel-preset-expo', { worklets: false, reanimated: false, 'react-compiler': reactCompiler }]],
    plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: isWeb }]],
    // The app's own files only. A function, because Metro also calls it without a file name.
    overrides: [
      {
        test: (file) => !!file && !file.includes('node_modules'),
        plugins: api.env('test') ? [messages, importInTests] : [messages],
      },
      { test: (file) => LAYOUT_FILE.test(file ?? ''), plugins: [lazyImports] },
    ],
  };
};
