module.exports = {
  preset: 'jest-expo',
  testTimeout: 120_000,
  setupFilesAfterEnv: ['<rootDir>/tests/setup.ts'],
  testMatch: ['<rootDir>/{src,services,tests}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '\\.svg$': '<rootDir>/tests/picture.js' },
}
