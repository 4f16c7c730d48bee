const { availableParallelism, freemem } = require('node:os');

/** A worker has a browser beside it, with a few phones open. */
const MEMORY_OF_A_WORKER = 1.5e9;
const memory = process.availableMemory?.() ?? freemem();

/** Journeys drive the built app in a browser, against services of their own. */
module.exports = {
  rootDir: '..',
  testMatch: ['<rootDir>/journeys/**/*.journey.ts'],
  testEnvironment: 'node',
  transform: { '\\.ts$': 'babel-jest' },
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.data/'],
  testTimeout: 600_000,
  // As many as there are cores: journeys spend half of their time on animations and countdowns.
  maxWorkers: Math.max(1, Math.min(availableParallelism(), Math.floor(memory / MEMORY_OF_A_WORKER))),
};
