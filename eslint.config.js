const { defineConfig } = require('eslint/config');
const fixedIds = require('./src/localisation/fixedIds.json');

const idWhitelist = fixedIds.map((id) => `^${id.replace(/[+.]/g, '\\$&')}$`);

module.exports = defineConfig([
  { ignores: ['dist-*/**', 'node_modules/**', '.expo/**', '**/*.requires.ts', 'expo-env.d.ts'] },
  require('eslint-config-expo/flat'),
  {
    files: ['**/*.ts', '**/*.tsx'],
    plugins: { formatjs: require('eslint-plugin-formatjs').default },
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      'formatjs/enforce-id': ['error', { idInterpolationPattern: '[sha512:contenthash:base64:8]', idWhitelist }],
      'formatjs/no-invalid-icu': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { attributes: false } }],
      '@typescript-eslint/switch-exhaustiveness-check': ['error', { considerDefaultExhaustiveForUnions: true }],
      'react-hooks/exhaustive-deps': 'error',
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: [],
          'newlines-between': 'always',
        },
      ],
      // Slow, and the type check does both.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '^es-toolkit(/\\w+)?$',
              message:
                'Name the one file, as in es-toolkit/object/pick: all that a module imports gets into the builds.',
            },
          ],
        },
      ],
      // An object of codes and the type of its values share one name.
      '@typescript-eslint/no-redeclare': 'off',
    },
  },
  {
    files: ['src/**/*.tsx'],
    ignores: ['**/*.test.tsx'],
    rules: {
      'formatjs/no-literal-string-in-jsx': [
        'error',
        { props: { include: [['*', '{accessibilityLabel,label,placeholder,title}']] } },
      ],
    },
  },
  {
    files: ['src/app/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '^(axios|apisauce|react-redux|@reduxjs/toolkit)$|^@/(api|store)(/|$)',
              message: 'Routes only compose.',
            },
          ],
        },
      ],
    },
  },
]);
