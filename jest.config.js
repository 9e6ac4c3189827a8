module.exports = {
  preset: 'jest-expo',
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  setupFiles: ['<rootDir>/jest.setup.ts'],
  testMatch: ['<rootDir>/{src,chamber,scripts}/**/*.test.{ts,tsx}'],
  testPathIgnorePatterns: ['/node_modules/'],
  // On a fresh clone a file's first test also waits for the compiler.
  testTimeout: 60_000,
};
