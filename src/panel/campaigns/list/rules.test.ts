import { sponsorAdi } from '@/core/invites/campaigns/display';
import { kampanya } from '../fixtures';
import { statusQuestion, systemQuestion } from './questions';
import { sortCampaigns, sponsorAdaylari, termsLine } from './rules';

test('sponsors are the visible members whose package in force is premium', () => {
  const premium = { membership: 'premium' };
  const uyeler = [
    { id: 1, ...premium },
    { id: 2, ...premium, paketDurum: { ad: 'standart' as const } },
    { id: 3, membership: 'standart', paketDurum: { ad: 'premium' as const } },
    { id: 4, membership: 'yok', paketDurum: { ad: 'premium' as const } },
    { id: 5, ...premium, active: false },
    { id: 6, ...premium, rehberdeGizli: true },
  ];
  expect(sponsorAdaylari(uyeler).map(({ id }) => id)).toEqual([1, 3]);
});

test('a sponsor is named by the server, by the member list, or by its id', () => {
  const uyeler = [{ id: '1', name: 'Işıklar' }];
  const campaigns = [{ sponsor: { name: 'Eski Ad' } }, { sponsor: { name: '' } }, { sponsorId: 9 }].map(
    kampanya,
  );
  expect(campaigns.map((k) => sponsorAdi(k, uyeler))).toEqual(['Eski Ad', 'Işıklar', '#9']);
});

test('campaigns stand by status, then the newest first', () => {
  const list = [
    { id: 'other', durum: 'constructor' },
    { id: 'done', durum: 'bitti' },
    { id: 'stopped', durum: 'durduruldu' },
    { id: 'undated', durum: 'taslak', baslangic: '' },
    { id: 'early', durum: 'taslak' },
    { id: 'late', durum: 'taslak', baslangic: '2026-11-05' },
    { id: 'running' },
  ].map(kampanya);
  expect(
    sortCampaigns(list)
      .map(({ id }) => id)
      .join(' '),
  ).toBe('running late early undated stopped done other');
});

test('only a finish before the end is an early one', () => {
  const bitirme = new Date(2026, 10, 9, 12).toISOString();
  expect(termsLine(kampanya({ bitirme, etkinBitis: bitirme }))).toBe(
    '1 Kas – 14 Kas · 2 kazanan · 9 Kas erken bitirildi',
  );
  expect(termsLine(kampanya({ bitirme, etkinBitis: kampanya().bitis }))).toBe('1 Kas – 14 Kas · 2 kazanan');
});

test('the questions carry their notes', () => {
  const k = kampanya();
  const end = Date.parse(k.bitis);
  expect(statusQuestion(k, 'aktif', null, end).text).not.toContain('Dikkat');
  expect(statusQuestion(k, 'aktif', { acik: false }, end + 1).text).toMatch(
    /1 Kas – 14 Kas arasında sayılır\.\n\nDikkat: bitiş tarihi geçmiş\.\n\nDikkat: davet sistemi kapalı/,
  );
  expect(systemQuestion(false, k).text).toMatch(
    /\n\nAktif kampanya \(“Kasım yarışması”\) .*\n\n.* hemen kapanır;/,
  );
  expect(systemQuestion(false, undefined).text).not.toContain('Aktif kampanya');
});
