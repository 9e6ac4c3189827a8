// TypeScript for the tests in plain Node.js, many times quicker than the phones' compiler.
const { transformSync } = require('esbuild');

exports.process = (source, sourcefile, options) => {
  // Only Babel lifts a mock above the imports.
  if (source.includes('jest.mock('))
    return require('babel-jest').createTransformer().process(source, sourcefile, options);
  return transformSync(source, {
    sourcefile,
    loader: 'ts',
    format: 'cjs',
    target: 'node20',
    sourcemap: true,
    supported: { 'dynamic-import': false },
  });
};
