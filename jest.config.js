const shared = {
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
};

const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

/** What runs against the local services needs Node itself: real requests and sockets, no React Native. */
const nodeTests = ['<rootDir>/tests/services/', '<rootDir>/tests/platform/contract/'];

module.exports = {
  // A loaded machine draws slowly.
  testTimeout: 20_000,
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
      // The recycling list comes as modules that Node can't load either.
      transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
        pattern.replace('|expo|', '|expo|@shopify/flash-list|'),
      ),
      testMatch: ['<rootDir>/tests/**/*.test.ts?(x)'],
      testPathIgnorePatterns: ['/node_modules/', ...nodeTests],
    },
    {
      ...shared,
      displayName: 'services',
      testEnvironment: 'node',
      testMatch: nodeTests.map((folder) => `${folder}**/*.test.ts`),
    },
  ],
};
