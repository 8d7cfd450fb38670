// Tests know the sample.
process.env.STAGE = 'local'

module.exports = {
  preset: 'jest-expo',
  testTimeout: 120_000,
  // A worker keeps something of every file that it has tested.
  workerIdleMemoryLimit: '2GB',
  setupFilesAfterEnv: ['<rootDir>/tests/setup.ts'],
  testMatch: ['<rootDir>/{src,services,tests}/**/*.{test,others}.{ts,tsx}'],
  filter: '<rootDir>/tests/filter.js',
  moduleNameMapper: { '\\.svg$': '<rootDir>/tests/picture.js' },
}
