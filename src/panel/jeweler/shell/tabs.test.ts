import type { PanelHesapBilgisi } from '@/core/api/records';
import type { KuyumcuProfili } from '@/core/members/types';
import { profilMaddeleri } from '../home/completeness';
import { panelHesabiOku } from './account';
import { baslangicSekmesi, panelGorunumu, sekmeAcilirMi, sekmeListesi } from './tabs';

const ALL = { doviz: true, altinFiyat: true, kapaliMakas: true, tvDuyuru: true };
const EMPLOYEE = { premium: true, isMain: false, yetkiler: ALL };
const DESK = { rehberdeGizli: true, premium: true };

test.each<[string, PanelHesapBilgisi, string, string | null]>([
  ['premium', { premium: true, yetkiler: ALL }, 'Panel Vitrin İstatistik İşletmem Altın Döviz Hesap', null],
  ['standard', { membership: 'standart' }, 'Panel Vitrin İşletmem Hesap', null],
  [
    'an employee',
    { ...EMPLOYEE, perms: { istatistik: true, doviz: true } },
    'Panel İstatistik Döviz Hesap',
    null,
  ],
  ['an employee without rights', { ...EMPLOYEE, perms: {} }, 'Panel Hesap', null],
  ['a proxy', { ...EMPLOYEE, vekil: true, perms: {} }, 'Panel Altın Döviz Hesap', null],
  ['management', { ...DESK, yetkiler: ALL }, 'Altın Döviz TV Hesap', 'doviz'],
  ['management of gold', { ...DESK, yetkiler: { altinFiyat: true } }, 'Altın Hesap', 'altin'],
  ['management of the TV', { ...DESK, yetkiler: { tvDuyuru: true } }, 'TV Hesap', null],
  ['management of nothing', DESK, 'Panel Hesap', null],
])('the tabs of %s', (_, me, labels, start) => {
  const hesap = panelHesabiOku(me, null);
  const gorunum = panelGorunumu(hesap, false);
  const tabs = sekmeListesi(gorunum);
  expect(tabs.map(({ label }) => label).join(' ')).toBe(labels);
  expect(baslangicSekmesi(hesap)).toBe(start);
  for (const key of ['vitrin', 'istatistik', 'magaza', 'altin', 'doviz'] as const)
    expect(sekmeAcilirMi(key, gorunum)).toBe(tabs.some((tab) => tab.key === key));
});

test.each([
  [{ vitrin: true, magaza: true }, 2, 'logo konum urun', 8],
  [{ vitrin: true, magaza: true }, 3, 'logo konum', 8],
  [{ vitrin: true }, 0, 'urun', 1],
  [{ magaza: true }, null, 'logo konum', 7],
  [{ vitrin: true, magaza: true }, null, '', 0],
  [{}, 0, '', 0],
])('with the rights %j and %s products the profile lacks "%s" of %i', (izinler, count, missing, total) => {
  const profil = { phone: '1', address: 'a', workHours: 'x', whatsapp: '2', instagram: 'i', mapLat: 40 };
  const maddeler = profilMaddeleri(profil, count, { vitrin: true, webInstagram: true, izinler });
  expect(maddeler.flatMap(({ k, tamam }) => (tamam ? [] : k)).join(' ')).toBe(missing);
  expect(maddeler).toHaveLength(total);
});

test('the hours are given once a day is open, whatever the server does with their older form', () => {
  const saat = (profil: KuyumcuProfili) =>
    profilMaddeleri(profil, 0, { vitrin: true, webInstagram: true, izinler: { magaza: true } }).find(
      ({ k }) => k === 'saat',
    )?.tamam;
  expect(saat({ workHours: '', hours: { 1: { ac: '09:00', kp: '19:00' } } })).toBe(true);
  expect([saat({ hours: { 1: null } }), saat({ hours: null })]).toEqual([false, false]);
});
