/** Journeys drive the built app in a browser, against services of their own. */
module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/journeys/**/*.journey.ts'],
  testEnvironment: 'node',
  transform: { '\\.ts$': 'babel-jest' },
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
  testTimeout: 300_000,
  // Each worker runs a browser beside it.
  maxWorkers: '50%',
};
