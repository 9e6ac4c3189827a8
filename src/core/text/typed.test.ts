import { unlessFull } from './typed';

test.each([
  ['58,250', '58,2750', '58,275', '58,250'],
  ['58,250', '58,2507', '58,250', '58,250'],
  ['58,25', '58,275', '58,275', '58,275'],
  ['58,250', '45,1259', '45,125', '45,125'],
])('%s that was typed into %s, or %s without what is too long, becomes %s', (before, typed, cut, next) => {
  expect(unlessFull(before, typed, cut)).toBe(next);
});
