// Each layer imports from itself and from those after it.
const layers = [
  'app',
  'shell',
  'features',
  'widgets',
  '(design-system|navigation)',
  'analytics',
  'store',
  'localisation',
  'api',
  'platform',
  '(constants|utils)',
  'fixtures',
];

module.exports = {
  forbidden: [
    { name: 'no-cycle', severity: 'error', from: {}, to: { circular: true } },
    ...layers.slice(1).map((layer, index) => ({
      name: `no-way-up-from-${layer}`,
      severity: 'error',
      from: { path: `^src/${layer}/` },
      to: { path: `^src/(${layers.slice(0, index + 1).join('|')})/` },
    })),
    {
      name: 'features-stand-side-by-side',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/' },
      to: { path: '^src/features/(?!$1/)' },
    },
    {
      name: 'constants-import-nothing',
      severity: 'error',
      from: { path: '^src/constants/' },
      to: { path: '^(src/(?!constants/)|node_modules)' },
    },
    {
      name: 'service-takes-only-records-and-constants',
      severity: 'error',
      from: { path: '^service/' },
      to: { path: '^src/(?!api/records/|constants/|utils/)' },
    },
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '[.](test|stories)[.]' },
  },
};
