import { GORSEL_ALANI } from '@/core/settings';
import { tlOkunan } from '@/core/text/spoken';
import { gorsel } from './images';

const site = `https://www.${GORSEL_ALANI}`;

test.each([
  [`${site}/uploads/a b.JPG`, 300, `${site}/uploads-boy/300/a b.JPG`],
  [`${site.toUpperCase()}/Uploads/a.png`, 1200, `${site.toUpperCase()}/uploads-boy/1200/a.png`],
  [`${site}/uploads/a.png`, 250, `${site}/uploads/a.png`],
  [`${site}/uploads/a.png?v=2`, 300, `${site}/uploads/a.png?v=2`],
  [`${site}/uploads/x/a.png`, 300, `${site}/uploads/x/a.png`],
  [
    `https://${GORSEL_ALANI.replace('.', 'x')}/uploads/a.png`,
    300,
    `https://${GORSEL_ALANI.replace('.', 'x')}/uploads/a.png`,
  ],
  ['', 300, undefined],
])('%p at %p', (adres, boy, sonuc) => {
  expect(gorsel(adres, boy)).toBe(sonuc);
});

test('amounts are spoken in lira', () => {
  expect(tlOkunan(950.5)).toBe('950,50 lira');
  expect(tlOkunan(null)).toBe('yok');
  expect(tlOkunan(3, (x) => `−${x}₺`)).toBe('−3 lira');
});
