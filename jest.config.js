const { availableParallelism, totalmem } = require('node:os')

const GB = 2 ** 30
/** That of the machine, or what its container may take. */
const memory = Math.min(totalmem(), process.constrainedMemory() || totalmem())

// Tests know the sample.
process.env.STAGE = 'local'

module.exports = {
  preset: 'jest-expo',
  testTimeout: 120_000,
  // A worker keeps something of every file that it has tested, and begins anew with more than this.
  workerIdleMemoryLimit: '1GB',
  maxWorkers: Math.max(1, Math.min(availableParallelism(), Math.floor(memory / (1.5 * GB)))),
  setupFilesAfterEnv: ['<rootDir>/tests/setup.ts'],
  testMatch: ['<rootDir>/{src,services,tests}/**/*.{test,others}.{ts,tsx}'],
  filter: '<rootDir>/tests/filter.js',
  moduleNameMapper: { '\\.svg$': '<rootDir>/tests/picture.js' },
}
