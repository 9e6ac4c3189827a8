import { cizgiNoktalari } from './geometry';

test.each([
  [[10, 10], { min: 10, max: 10 }, '8.0,122.0 308.0,122.0', 10, 10],
  [[1, 3, 2], undefined, '8.0,122.0 158.0,8.0 308.0,65.0', 1, 3],
  [[1, 3], { min: 0, max: 4 }, '8.0,93.5 308.0,36.5', 0, 4],
])('the line of %j within %j', (values, uclar, points, lo, hi) =>
  expect(cizgiNoktalari(values, 316, 130, 8, uclar)).toEqual({ points: points.split(' '), lo, hi }),
);
