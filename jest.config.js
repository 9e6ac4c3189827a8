const { testsByKind } = require('./scripts/jest/kinds');

const { plain, phone } = testsByKind(__dirname, ['src', 'chamber', 'scripts', 'e2e/calls']);
const shared = {
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  testRunner: '<rootDir>/scripts/jest/runner.js',
};

module.exports = {
  projects: [
    {
      ...shared,
      displayName: 'plain',
      testRegex: plain,
      transform: { '\\.ts$': '<rootDir>/scripts/jest/transform.js' },
    },
    {
      ...shared,
      displayName: 'phone',
      testRegex: phone,
      preset: 'jest-expo',
      setupFiles: ['<rootDir>/jest.setup.ts'],
    },
  ],
  // Only guards against hanging. On a fresh clone a file's first test also waits for the compiler.
  testTimeout: 180_000,
};
