import { expect, test } from '@playwright/test';
import { buildSync } from 'esbuild';

// The browser's shrinking text on a page of its own, in a box whose width the test decides.

const contents = `
import { createRoot } from 'react-dom/client';
import { Text, View } from 'react-native';
import { FittingText } from './src/ui/text/fitting-text.web';
const style = { fontSize: 30, lineHeight: 36, paddingHorizontal: 7 };
createRoot(document.querySelector('main')).render(
  <View style={{ alignItems: 'center' }}>
    <FittingText testID="line" style={style}>1.234.567,89<Text style={{ fontSize: 24 }}> lira</Text></FittingText>
    <FittingText testID="floor" minScale={0.9} style={style}>1.234.567,89 lira</FittingText>
    <FittingText testID="lines" numberOfLines={2} style={style}>Öz Tolvaz Altın ve Gümüş Evi</FittingText>
  </View>,
);`;

const script = buildSync({
  stdin: { contents, resolveDir: process.cwd(), loader: 'tsx' },
  bundle: true,
  write: false,
  jsx: 'automatic',
  define: { 'process.env.NODE_ENV': '"production"' },
  alias: { 'react-native': 'react-native-web' },
}).outputFiles[0]!.text;

test('a text shrinks no further than it must or may, and grows back with its room', async ({ page }) => {
  await page.setContent('<!doctype html><main style="width: 150px"></main>');
  await page.addScriptTag({ content: script });
  const scale = (id: string) =>
    page.getByTestId(id).evaluate((box) => Number(getComputedStyle(box.firstElementChild!).zoom));
  const width = () =>
    page.getByTestId('line').evaluate((box) => box.firstElementChild!.getBoundingClientRect().width);

  await expect.poll(width).toBeLessThanOrEqual(136);
  expect(await width()).toBeGreaterThan(128);
  expect(await scale('floor')).toBeCloseTo(0.9);
  expect(await scale('lines')).toBeGreaterThan(0.4);
  expect(await page.getByTestId('lines').evaluate((box) => box.scrollHeight - box.clientHeight)).toBeLessThan(
    4,
  );

  await page.locator('main').evaluate((main) => main.style.setProperty('width', '380px'));
  await expect.poll(() => scale('line')).toBe(1);
});
