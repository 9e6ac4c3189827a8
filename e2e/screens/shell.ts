import type { Screen } from '../screen-list';

export const screens: Screen[] = [
  { name: 'sayfa-yok', path: '/boyle-bir-sayfa-yok', shows: 'Sayfa bulunamadı' },
  {
    name: 'izin-sorusu',
    path: '/',
    shows: 'Bildirimlere izin verilsin mi?',
    storage: { 'telefon:izin': null },
  },
  {
    name: 'surum-engel',
    path: '/',
    shows: 'Güncelleme gerekli',
    before: ({ chamber }) => chamber.world.versions.surumAyari({ minVersion: '3.0' }),
  },
  {
    name: 'surum-engel-uzun',
    path: '/',
    shows: 'Güncelleme gerekli',
    before: ({ chamber }) =>
      chamber.world.versions.surumAyari({
        minVersion: '3.0',
        guncellemeNotu: `${'Fiyatların doğru görünmesi için bu sürüm gerekiyor; eski sürümdeki hesaplar artık geçerli değil. '.repeat(14)}Teşekkürler.`,
      }),
  },
  {
    name: 'surum-teklif',
    path: '/',
    shows: 'Yeni sürüm var',
    before: ({ chamber }) => chamber.world.versions.surumAyari({ latestVersion: '3.0' }),
  },
];
