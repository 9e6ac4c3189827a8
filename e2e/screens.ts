import type { Page } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import { kuyumcuOturumlari, kuyumcuOturumu } from './world';

/** One picture of the app: where it is, what the chamber does meanwhile, and what is pressed first. */
export interface Ekran {
  ad: string;
  yol: string;
  /** The text that shows when the screen stands. */
  hazir: string;
  /** Before the page loads. */
  hazirla?: (oda: Chamber, sayfa: Page) => unknown;
  /** Once it stands. */
  sonra?: (sayfa: Page, oda: Chamber) => Promise<unknown>;
  /** Storage of the phone beyond that of somebody who knows the app; null leaves a key out. */
  telefon?: Record<string, string | null>;
}

/** Turns the intro to this page. */
const sayfayaGit = (sayfa: number) => async (ekran: Page) => {
  await ekran.mouse.move(195, 300);
  await ekran.mouse.wheel(sayfa * 390, 0);
  if (sayfa === 5) await ekran.getByRole('button', { name: 'Başla' }).waitFor();
};

const alarmKur = async (sayfa: Page, ...fiyatlar: string[]) => {
  for (const fiyat of fiyatlar) {
    await sayfa.getByLabel(/^Alarm fiyatı/).fill(fiyat);
    await sayfa.getByRole('button', { name: 'Alarm kur', exact: true }).click();
    await sayfa.getByText('Alarm kuruldu ✓').waitFor();
  }
};

export const EKRANLAR: Ekran[] = [
  { ad: 'fiyatlar', yol: '/', hazir: 'ATA LİRA' },
  {
    ad: 'fiyatlar-altta',
    yol: '/',
    hazir: 'ATA LİRA',
    sonra: (sayfa) => sayfa.getByText(/^Fiyatlar bilgilendirme/).scrollIntoViewIfNeeded(),
  },
  {
    ad: 'fiyatlar-ara',
    yol: '/',
    hazir: 'Kısa Bir Ara',
    hazirla: (oda) => oda.world.yayinDurdur({ neden: 'oynak' }),
  },
  { ad: 'fiyatlar-kapali', yol: '/', hazir: 'Kapalıyız', hazirla: (oda) => oda.world.yayinKapat() },
  {
    ad: 'fiyatlar-kapali-tabelasiz',
    yol: '/',
    hazir: 'KAPANIŞ FİYATLARI',
    hazirla: (oda) => oda.world.yayinKapat({ tabela: false }),
  },
  { ad: 'fiyatlar-eski', yol: '/', hazir: 'SON FİYAT', hazirla: (oda) => oda.world.eskiYap() },
  {
    ad: 'fiyatlar-alinamadi',
    yol: '/',
    hazir: 'Fiyatlar alınamadı',
    hazirla: (oda) => {
      oda.world.fiyatlarEksik();
      oda.world.ariza('/api/prices', { tur: 'durum', durum: 503 });
    },
  },
  {
    ad: 'doviz',
    yol: '/?sekme=doviz',
    hazir: 'ABD Doları',
    hazirla: (oda) => oda.world.rates.elleGir({ CHFTRY: 2, AUDTRY: 4 }),
  },
  {
    ad: 'doviz-altta',
    yol: '/?sekme=doviz',
    hazir: 'ABD Doları',
    hazirla: (oda) => oda.world.rates.eskiYap(),
    sonra: (sayfa) => sayfa.getByText(/^Fiyatlar bilgilendirme/).scrollIntoViewIfNeeded(),
  },
  {
    ad: 'doviz-alinamadi',
    yol: '/?sekme=doviz',
    hazir: 'Döviz fiyatları şu an alınamadı.',
    hazirla: (oda) => oda.world.ariza('/api/doviz', { tur: 'durum', durum: 503 }),
  },
  {
    ad: 'piyasa',
    yol: '/?sekme=piyasa',
    hazir: 'HAS ALTIN',
    hazirla: (oda, sayfa) => kuyumcuOturumu(sayfa, oda),
  },
  {
    ad: 'piyasa-altta',
    yol: '/?sekme=piyasa',
    hazir: 'HAS ALTIN',
    hazirla: (oda, sayfa) => kuyumcuOturumu(sayfa, oda),
    sonra: async (sayfa) => {
      await sayfa.getByRole('button', { name: /^Diğer, / }).click();
      await sayfa.getByText(/odanın tavsiye fiyatı değildir/).scrollIntoViewIfNeeded();
    },
  },
  {
    ad: 'piyasa-kesik',
    yol: '/?sekme=piyasa',
    hazir: 'HAS ALTIN',
    hazirla: (oda, sayfa) => kuyumcuOturumu(sayfa, oda),
    sonra: async (sayfa, oda) => {
      oda.world.ariza('/api/jeweler/piyasa', { tur: 'kopuk' });
      await sayfa.getByText(/^Bağlantı kurulamadı/).scrollIntoViewIfNeeded();
    },
  },
  {
    ad: 'paylas-dugme',
    yol: '/',
    hazir: 'ATA LİRA',
    sonra: (sayfa) => sayfa.waitForTimeout(4000),
  },
  {
    ad: 'paylas-sablon',
    yol: '/',
    hazir: 'ATA LİRA',
    hazirla: (oda, sayfa) => kuyumcuOturumu(sayfa, oda),
    telefon: { 'telefon:izin': 'acik' },
    sonra: async (sayfa) => {
      await sayfa.getByRole('button', { name: 'Fiyat listesini paylaş' }).click();
      await sayfa.getByLabel(/^Paylaşılacak kartın önizlemesi/).waitFor();
    },
  },
  { ad: 'sayfa-yok', yol: '/boyle-bir-sayfa-yok', hazir: 'Sayfa bulunamadı' },
  { ad: 'tanitim', yol: '/tanitim', hazir: 'Devam' },
  ...[1, 2, 3, 4].map((i) => ({
    ad: `tanitim-${i + 1}`,
    yol: '/tanitim',
    hazir: 'Devam',
    sonra: sayfayaGit(i),
  })),
  { ad: 'tanitim-son', yol: '/tanitim', hazir: 'Devam', sonra: sayfayaGit(5) },
  {
    ad: 'tanitim-son-hata',
    yol: '/tanitim',
    hazir: 'Devam',
    sonra: async (sayfa) => {
      await sayfayaGit(5)(sayfa);
      await sayfa.getByLabel('Davet kodu, isteğe bağlı').fill('ZZZZZZ');
      await sayfa.getByRole('button', { name: 'Başla' }).click();
      await sayfa.getByText(/^Böyle bir davet kodu yok/).waitFor();
    },
  },
  { ad: 'yenilikler', yol: '/yenilikler', hazir: 'Neler yeni?' },
  {
    ad: 'yenilikler-altta',
    yol: '/yenilikler',
    hazir: 'Neler yeni?',
    sonra: (sayfa) => sayfa.getByText('Ayarlar ›').scrollIntoViewIfNeeded(),
  },
  {
    ad: 'tanitim-video',
    yol: '/tanitim-video',
    hazir: 'Geç',
    sonra: async (sayfa) => {
      await sayfa.getByRole('button', { name: /^(Duraklat|Oynat)$/ }).waitFor();
      await sayfa.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
    },
  },
  {
    ad: 'tanitim-video-hata',
    yol: '/tanitim-video',
    hazir: 'Tekrar dene',
    hazirla: (_, sayfa) => sayfa.route('**/tanitim-2.0.mp4', (istek) => istek.abort()),
  },
  { ad: 'alarm', yol: '/urun/CEYREK', hazir: 'FİYAT ALARMI' },
  {
    ad: 'alarm-kurulu',
    yol: '/doviz/USDTRY?esik=30.5&yon=alt&taraf=alis',
    hazir: 'FİYAT ALARMI',
    sonra: async (sayfa) => {
      await sayfa.getByRole('button', { name: 'Alarm kur', exact: true }).click();
      await sayfa.getByText('Alarm kuruldu ✓').waitFor();
      await alarmKur(sayfa, '29,125');
    },
  },
  { ad: 'alarm-izinsiz', yol: '/urun/CEYREK', hazir: 'FİYAT ALARMI', telefon: { 'telefon:izin': 'kapali' } },
  {
    ad: 'izin-sorusu',
    yol: '/',
    hazir: 'Bildirimlere izin verilsin mi?',
    telefon: { 'telefon:izin': null },
  },
  {
    ad: 'surum-engel',
    yol: '/',
    hazir: 'Güncelleme gerekli',
    hazirla: (oda) => oda.world.surumAyari({ minVersion: '3.0' }),
  },
  {
    ad: 'surum-engel-uzun',
    yol: '/',
    hazir: 'Güncelleme gerekli',
    hazirla: (oda) =>
      oda.world.surumAyari({
        minVersion: '3.0',
        guncellemeNotu: `${'Fiyatların doğru görünmesi için bu sürüm gerekiyor; eski sürümdeki hesaplar artık geçerli değil. '.repeat(14)}Teşekkürler.`,
      }),
  },
  {
    ad: 'surum-teklif',
    yol: '/',
    hazir: 'Yeni sürüm var',
    hazirla: (oda) => oda.world.surumAyari({ latestVersion: '3.0' }),
  },
  { ad: 'giris', yol: '/giris', hazir: 'Şifremi unuttum' },
  {
    ad: 'hesaplar',
    yol: '/giris',
    hazir: 'Bu telefondaki hesaplar',
    hazirla: (oda, sayfa) => kuyumcuOturumlari(sayfa, oda, 'isiklar', 'cinaralti'),
  },
];
