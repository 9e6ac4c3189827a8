import { durumCoz, kampanyaCoz } from '@/core/invites/state';
import { campaign, daysFrom, prize, reply } from '../test-replies';
import { campaignPhase, expiredText, pinWarning, prizeForm, winnersLine } from './texts';

// Noon in Turkey, and 10 March on nearly every phone.
const NOW = Date.parse('2026-03-10T09:00:00Z');
const day = (days: number) => daysFrom(NOW, days);
const UNDECIDED = 'Kampanya bitti — kazananları düzenleyen inceleyip onaylıyor';

test.each([
  [{ bitis: day(1) }, 'SÜRÜYOR', 'Bitişe 1 gün · son gün 11 Mart'],
  [
    { bitis: '2026-03-10T20:59:59.999Z' },
    'SÜRÜYOR',
    'Son gün — bugün girilen kodların onayı yarına kalacağı için sayılmaz',
  ],
  [{ baslangic: '', bitis: 'yakında' }, 'SÜRÜYOR', null],
  [{ baslangic: day(2) }, 'YAKINDA', '12 Mart tarihinde başlıyor'],
  [{ bitis: day(-0.01) }, 'BİTTİ', UNDECIDED],
  [{ durum: 'bitti', baslangic: day(2) }, 'BİTTİ', UNDECIDED],
  [{ durum: 'bitti', kazananlarBelli: true }, 'BİTTİ', 'Kampanya bitti — kazananlar belirlendi'],
])('a campaign with %j', (more, chip, timeLine) => {
  expect(campaignPhase(kampanyaCoz(campaign(NOW, more))!, NOW)).toEqual({ chip, timeLine });
});

test.each([
  [{}, 'waiting', '13 Mart'],
  [{ sonTeslim: null }, 'waiting', undefined],
  [{ sonTeslim: '2027-01-05T09:00:00Z' }, 'waiting', '5 Ocak 2027'],
  [{ sonTeslim: day(-0.001) }, 'expired', '10 Mart'],
  [{ suresiDoldu: true }, 'expired', '13 Mart'],
  [{ suresiDoldu: true, sonTeslim: null }, 'expired', undefined],
  [{ suresiDoldu: true, teslimEdildi: true }, 'delivered', undefined],
])('a prize with %j', (more, expected, date) => {
  const { form, deadline } = prizeForm(durumCoz(reply(NOW, { kazandi: prize(NOW, more) }))!.kazandi!, NOW);
  expect([form, deadline?.tarih]).toEqual([expected, date]);
});

test('sentences close up around what is missing', () => {
  const deadline = { tarih: '13 Mart', kalan: 3, doldu: false };
  expect(winnersLine(1)).toBe('En çok onaylı davet toplayan kazanır — çekiliş değil, sıralama');
  expect(winnersLine(3)).toBe('En çok onaylı davet toplayan 3 kişi kazanır — çekiliş değil, sıralama');
  expect(pinWarning(null)).toMatch(/geçerli değildir\.$/);
  expect(pinWarning(deadline)).toMatch(/geçerli değildir; son teslim gününden sonra kod geçersiz olur\.$/);
  expect(expiredText(null)).toMatch(/^Teslim süresi doldu\. Resmî/);
  expect(expiredText(deadline)).toMatch(/^Teslim süresi doldu \(son gün: 13 Mart\)\. Resmî/);
});
