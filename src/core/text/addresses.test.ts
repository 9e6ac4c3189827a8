import { instagramUrl, instagramUser, whatsappUrl } from './addresses';

test.each([
  ['905321234567', '', 'https://wa.me/905321234567'],
  [null, 'Gün & 💛\uD83D', 'https://wa.me/?text=G%C3%BCn%20%26%20%F0%9F%92%9B'],
  ['90532?text=', 'a', 'https://wa.me/90532?text=a'],
])('the address of a chat with %s', (number, text, url) => {
  expect(whatsappUrl(number, text)).toBe(url);
});

test.each([
  [' @isiklar ', 'isiklar'],
  ['https://www.instagram.com/isiklar.kuyumculuk?igsh=MWx5aTBwcA==', 'isiklar.kuyumculuk'],
  ['instagram.com/isiklar/', 'isiklar'],
  ['Bizi takip edin: https://instagram.com/_u/isiklar', 'isiklar'],
  ['https://www.instagram.com/reel/C1a2b3/', ''],
])('the Instagram user of %p is %p', (typed, user) => {
  expect(instagramUser(typed)).toBe(user);
});

test('an Instagram handle cannot leave its segment', () => {
  expect(instagramUrl('a/../b?c')).toBe('https://www.instagram.com/a%2F..%2Fb%3Fc');
});
