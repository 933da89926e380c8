const [packages, ...rest] = require('jest-expo/android/jest-preset').transformIgnorePatterns;

const moduleNameMapper = {
  '^@/assets/(.*)$': '<rootDir>/assets/$1',
  '^@/(.*)$': '<rootDir>/src/$1',
  // Their modules are of a kind that Jest doesn't read.
  '^(d3-[a-z-]+)$': '<rootDir>/node_modules/$1/dist/$1.js',
  // The router brings these controls along, and each test file would look up their native parts. The app has none of them.
  '^@expo/ui/jetpack-compose$': 'metro-runtime/src/modules/empty-module',
};

// Where it is still yesterday at midnight UTC, tests notice a date that is read in the wrong time zone. Not that of Los
// Angeles, in which the service stamps comments.
process.env.TZ = 'America/Denver';

module.exports = {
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
          '(?!(cookie|immer|marked|mixpanel-react-native|uuid|react-redux|react-intl|intl-messageformat|@formatjs|',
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
