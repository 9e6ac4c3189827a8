import { join } from 'node:path';
import { type TransformCaller, transformFileSync } from '@babel/core';

const ROOT = join(__dirname, '..');
const BUNDLER = {
  name: 'metro',
  bundler: 'metro',
  platform: 'android',
  supportsReactCompiler: true,
} as TransformCaller;

// The widgets' tree builder calls components as plain functions; with the compiler's hook in one, the widget stays blank.
test.each([
  ['src/widget/layout.tsx', false],
  ['src/widget/widgets.tsx', false],
  ['src/ui/controls/toggle.tsx', true],
])(
  '%s gets the compiler: %s',
  (file, compiled) => {
    const { code } = transformFileSync(join(ROOT, file), { cwd: ROOT, caller: BUNDLER })!;
    expect(code?.includes('react/compiler-runtime')).toBe(compiled);
  },
  60_000,
);
