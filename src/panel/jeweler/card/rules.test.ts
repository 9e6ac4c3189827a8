import { desenYollari, wavePath } from './pattern';
import { fullScreenLayout } from './size';

test.each([
  ['10IJH', 'M0,5Q8,5 12,5.25Q16,5.5 20,5.25L24,5'],
  ['10', 'M0,5L0,5'],
  ['-6J', 'M0,-3L8,-2.5'],
  ['IJ', ''],
])('the wave %p is the path %p', (line, path) => expect(wavePath(line)).toBe(path));

test('every wave crosses the whole card, and is worked out once', () => {
  expect(desenYollari().filter((path) => path.includes('L400,'))).toHaveLength(42);
  expect(desenYollari()).toBe(desenYollari());
});

test.each([
  [390, 844, 47, 34, false, { width: 366, scale: 1, turned: false }],
  [390, 844, 47, 34, true, { width: 614, scale: 614 / 380, turned: true }],
  [844, 390, 0, 21, true, { width: 378, scale: 1, turned: false }],
  [1200, 1600, 0, 0, false, { width: 900 }],
  [100, 120, 0, 0, false, { width: 0 }],
])('the card on a screen of %d × %d', (width, height, top, bottom, yan, layout) => {
  expect(fullScreenLayout({ width, height }, { top, bottom }, yan)).toMatchObject(layout);
});
