const { testsByKind } = require('./scripts/jest/kinds');

const { plain, phone } = testsByKind(__dirname, ['src', 'chamber', 'scripts', 'e2e/calls']);
const moduleNameMapper = { '^@/(.*)$': '<rootDir>/src/$1' };

module.exports = {
  projects: [
    {
      displayName: 'plain',
      testRegex: plain,
      moduleNameMapper,
      transform: { '\\.ts$': '<rootDir>/scripts/jest/transform.js' },
    },
    {
      displayName: 'phone',
      testRegex: phone,
      moduleNameMapper,
      preset: 'jest-expo',
      setupFiles: ['<rootDir>/jest.setup.ts'],
    },
  ],
  // On a fresh clone a file's first test also waits for the compiler.
  testTimeout: 60_000,
};
