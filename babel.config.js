// Jest can't load modules at run time; with this mark the preset turns import() into require().
const importInTests = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true);
  },
});

module.exports = (api) => {
  api.cache(true);
  const plugins = [['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:8]', ast: true }]];
  if (process.env.NODE_ENV === 'test') plugins.push([importInTests]);
  // Own files only; a function, since Metro also asks without a file name.
  return {
    presets: ['babel-preset-expo'],
    overrides: [{ test: (file) => !!file && !file.includes('node_modules'), plugins }],
  };
};
