const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

const shared = {
  rootDir: __dirname,
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
};

/** They need sockets, real time or a whole phone project: `npm test` runs them, the quick loop doesn't. */
const slowTests = ['tests/services/*.test.ts', 'tests/platform/contract/*.test.ts', 'tests/phone/*.test.ts'];

const withoutReactNative = {
  ...shared,
  testEnvironment: 'node',
  moduleNameMapper: { ...shared.moduleNameMapper, '^expo/virtual/env$': '<rootDir>/tests/expoEnv.js' },
};

module.exports = {
  // On a loaded machine, what takes two seconds elsewhere can take twenty.
  testTimeout: 60_000,
  projects: [
    {
      ...shared,
      displayName: 'app',
      preset: 'jest-expo/android',
      resolver: 'react-native-worklets/jest/resolver.js',
      setupFiles: [
        'react-native-gesture-handler/jestSetup.js',
        '@shopify/flash-list/jestSetup.js',
        './tests/jest.setup.js',
      ],
      setupFilesAfterEnv: ['./tests/letGoOfTimers.js'],
      // The recycling list comes as modules that Node can't load either.
      transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
        pattern.replace('|expo|', '|expo|@shopify/flash-list|'),
      ),
      testMatch: ['<rootDir>/tests/**/*.test.ts?(x)'],
      testPathIgnorePatterns: ['/node_modules/', '/tests/(services|platform/contract|phone)/'],
    },
    {
      ...withoutReactNative,
      displayName: 'services',
      testMatch: ['<rootDir>/tests/services/*/**/*.test.ts'],
    },
    {
      ...withoutReactNative,
      displayName: 'slow',
      testMatch: slowTests.map((path) => `<rootDir>/${path}`),
    },
  ],
};
