import { keepEqualParts } from './equal';

describe('keepEqualParts', () => {
  const value = (price: number) => ({ cards: [{ price: 1 }, { price }], bar: { text: 'a' } });

  test('renews only the way down to what changed', () => {
    const before = value(2);
    const after = keepEqualParts(before, value(3));
    expect(after).toEqual(value(3));
    expect(after.cards[0]).toBe(before.cards[0]);
    expect(after.bar).toBe(before.bar);
    expect(keepEqualParts(before, value(2))).toBe(before);
  });

  test.each([
    [[1, 2], [1]],
    [{}, []],
    [{ a: undefined }, { b: undefined }],
    [{ a: {} }, { a: null }],
    [{ a: null }, { a: {} }],
  ])('%j gives way to %j', (before, next) => {
    expect(keepEqualParts(before, next)).toStrictEqual(next);
  });
});
