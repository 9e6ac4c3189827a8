import { whatsappUrl } from './addresses';

test.each([
  ['905321234567', '', 'https://wa.me/905321234567'],
  [null, 'Gün & 💛\uD83D', 'https://wa.me/?text=G%C3%BCn%20%26%20%F0%9F%92%9B'],
  ['90532?text=', 'a', 'https://wa.me/90532?text=a'],
])('the address of a chat with %s', (number, text, url) => {
  expect(whatsappUrl(number, text)).toBe(url);
});
