const [packages, ...rest] = require('jest-expo/android/jest-preset').transformIgnorePatterns;

const moduleNameMapper = {
  '^@/assets/(.*)$': '<rootDir>/assets/$1',
  '^@/(.*)$': '<rootDir>/src/$1',
  // ES modules, which Jest can't read.
  '^(d3-[a-z-]+)$': '<rootDir>/node_modules/$1/dist/$1.js',
  // The router imports these controls, which the app doesn't use. Each test file would look up their native modules.
  '^@expo/ui/jetpack-compose$': 'metro-runtime/src/modules/empty-module',
};

// West of UTC, tests notice dates that are read in the wrong time zone. This is also the zone of Expo's mocks.
process.env.TZ = 'America/New_York';

module.exports = {
  // Generous: what takes no time on an idle computer can take seconds on a busy one.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo/android',
      roots: ['<rootDir>/src'],
      setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
      clearMocks: true,
      moduleNameMapper,
      transformIgnorePatterns: [
        packages.replace(
          '(?!(',
          '(?!(@shopify/flash-list|cookie|immer|marked|mixpanel-react-native|uuid|react-redux|react-intl|intl-messageformat|@formatjs|',
        ),
        ...rest,
      ],
    },
    {
      displayName: 'service',
      testEnvironment: 'node',
      roots: ['<rootDir>/service'],
      moduleNameMapper,
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
      transformIgnorePatterns: ['/node_modules/(?!cookie/)'],
    },
  ],
};
