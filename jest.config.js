// Tests know the sample.
process.env.STAGE = 'local'

module.exports = {
  preset: 'jest-expo',
  testTimeout: 120_000,
  // A worker keeps something of every file that it has tested.
  workerIdleMemoryLimit: '2GB',
  setupFilesAfterEnv: ['<rootDir>/tests/setup.ts'],
  testMatch: ['<rootDir>/{src,services,tests}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '\\.svg$': '<rootDir>/tests/picture.js' },
}
