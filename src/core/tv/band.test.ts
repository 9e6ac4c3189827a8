import type { DuyuruKaydi } from '@/core/announcements/record';
import {
  type BantDurumu,
  bantAraligi,
  bantDurumu,
  bantMetni,
  banttaEtiketDuser,
  banttakiKayitlar,
  duz,
  ekranListesi,
  formOnizleme,
  ozetleTurlu,
  sunucuKacis,
  tvYazarEngeli,
} from './band';

const simdi = new Date('2026-03-10T09:00:00Z');
const duyuru = (id: number, ek: Partial<DuyuruKaydi> = {}): DuyuruKaydi => ({
  id,
  title: `Duyuru ${id}`,
  content: '',
  startDate: '2026-03-09',
  endDate: '2026-03-12',
  ...ek,
});

test.each([
  ['&lt;b&gt;Yeni&lt;/b&gt; kur', 'Yeni kur'],
  ['&amp;lt;b&amp;gt; kalır', '&lt;b&gt; kalır'],
  ['a<script>x < 1</script>b<!-- not --> c', 'a b c'],
  ['5 &lt; 6&#33;&#x20AC;&#1;&nbsp;&yok;&constructor;', '5 < 6!€ &yok;&constructor;'],
  ["Oda&#39;nın 5'i 'tırnak'", "Oda’nın 5’i 'tırnak'"],
  [null, ''],
])('the board reads %p as %p', (ham, metin) => {
  expect(duz(ham)).toBe(metin);
});

test('a long text becomes its first sentence, or is cut at a word', () => {
  const devam = 'kelime '.repeat(30);
  const cumle = `${'a'.repeat(39)}.`;
  expect(ozetleTurlu(`${cumle} ${devam}`, 120)).toEqual({ metin: cumle, tur: 'ilkCumle' });
  const kesik = ozetleTurlu(`Kısa söz. Bu ikinci cümle yeterince uzun. ${devam}`, 120);
  expect(kesik.tur).toBe('kesik');
  expect(kesik.metin).toMatch(/^Kısa söz\. Bu .* kelime…$/);
  expect(kesik.metin.length).toBeLessThanOrEqual(120);
});

test('the band never says a thing twice and never shows an empty title', () => {
  expect(bantMetni('<b></b>', 'Yarın kapalıyız')).toEqual({ b: 'Yarın kapalıyız', o: '' });
  expect(bantMetni('Yarın kapalıyız', 'Yarın')).toEqual({ b: 'Yarın kapalıyız', o: '' });
  expect(bantMetni(' ', undefined)).toBeNull();
});

test('texts are cut before they are escaped, and lost angle brackets are noticed', () => {
  expect(sunucuKacis(` <'&'> `, 3)).toBe('&lt;&#39;&amp;');
  expect(formOnizleme('Altın & gümüş', "Oda'dan")).toEqual({
    b: 'Altın & gümüş',
    o: 'Oda’dan',
    icerikTuru: 'tam',
  });
  expect(banttaEtiketDuser('<Yeni> kampanya', '')).toBe(true);
  expect(banttaEtiketDuser('<Yeni>', '')).toBe(true);
  expect(banttaEtiketDuser('5 < 6 ve 7 > 6', '')).toBe(false);
});

test('an announcement without days runs seven Turkish days from its creation', () => {
  expect(bantAraligi({ createdAt: '2024-03-01T22:30:00Z' })).toEqual({
    bas: '2024-03-02',
    son: '2024-03-08',
  });
  expect(bantAraligi({ createdAt: 'dün' })).toEqual({ bas: '', son: '' });
});

test.each<[Partial<DuyuruKaydi>, ReturnType<typeof tvYazarEngeli>]>([
  [{ olusturan: 4, olusturanEngel: 'yetki' }, null],
  [{ kanal: 'tv', olusturan: null, olusturanEngel: 'yetki' }, null],
  [{ kanal: 'tv', olusturan: 4, olusturanYetkili: true }, null],
  [{ kanal: 'tv', olusturan: 4, olusturanYetkili: true, olusturanEngel: 'askida' }, 'askida'],
  [{ kanal: 'tv', olusturan: 4, olusturanYetkili: true, olusturanEngel: 'yeni' }, 'hesap'],
  [{ kanal: 'tv', olusturan: 4 }, 'yetki'],
])('author block of %p is %p', (kayit, engel) => {
  expect(tvYazarEngeli(kayit)).toBe(engel);
});

test('the band shows eight, the chamber first, and every other record knows why it is not there', () => {
  const tv = { kanal: 'tv', olusturan: 4, olusturanYetkili: true };
  const liste = [duyuru(100, tv), ...Array.from({ length: 8 }, (_, i) => duyuru(i + 1))];
  const bant = banttakiKayitlar(liste, simdi);
  expect(ekranListesi(liste, simdi).at(-1)?.id).toBe(100);
  expect(bant.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);

  const durumlar: [DuyuruKaydi, BantDurumu][] = [
    [liste[1]!, 'bantta'],
    [liste[0]!, 'dolu'],
    [duyuru(20, { auto: true }), 'otomatik'],
    [duyuru(21, { ...tv, olusturanYetkili: false }), 'yetkiKapali'],
    [duyuru(22, { title: '<i>' }), 'yok'],
    [duyuru(23, { endDate: '2026-03-09' }), 'bitti'],
    [duyuru(24, { startDate: '2026-03-11' }), 'baslamadi'],
  ];
  for (const [kayit, durum] of durumlar) expect(bantDurumu(kayit, bant, simdi)).toBe(durum);
});
