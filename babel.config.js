module.exports = (api) => {
  api.cache(true);
  const plugins = [['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:8]', ast: true }]];
  // Own files only; a function, since Metro also asks without a file name.
  return {
    presets: ['babel-preset-expo'],
    overrides: [{ test: (file) => !!file && !file.includes('node_modules'), plugins }],
  };
};
