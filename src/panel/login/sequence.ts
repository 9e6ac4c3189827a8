import { adminLogin } from '@/core/api/admin/accounts';
import { ApiHatasi, chamberSpoke } from '@/core/api/client';
import { jewelerLogin } from '@/core/api/jeweler';
import {
  GECICI_GIRIS_IPUCU,
  geciciSifreHatasiMi,
  geciciSifreYazimiMi,
  gidenSifre,
} from '@/panel/access/credentials/temporary-passwords';
import { baglantiHatasiMi, errorSays, hataMesaji } from '@/panel/kit/errors';
import type { AppEylemleri } from '@/shell/state/app-state';

type Oturumlar = Pick<AppEylemleri, 'kuyumcuGiris' | 'setAdminToken' | 'setAdminInfo' | 'setRole'>;

/** How a login ended, in the words of its alert. */
interface GirisSonucu {
  girildi: boolean;
  baslik: string;
  metin: string;
}

interface Giris {
  ad: string;
  sifre: string;
  /** A further account on a phone that has one open. */
  ekHesap: boolean;
  hesapSiniri: number;
  /** Whether the user has gone back meanwhile. Then nobody is logged in, and the result is for nobody. */
  vazgecildi?: () => boolean;
}

const LETTERS: Record<string, string> = {
  ğ: 'g',
  ü: 'u',
  ş: 's',
  ı: 'i',
  ö: 'o',
  ç: 'c',
  Ğ: 'g',
  Ü: 'u',
  Ş: 's',
  İ: 'i',
  Ö: 'o',
  Ç: 'c',
};

/** The user name as the chamber made it from the shop's name. */
export const kuyumcuKullaniciAdi = (yazilan: string): string =>
  yazilan
    .replace(/[ğüşıöçĞÜŞİÖÇ]/g, (harf) => LETTERS[harf] ?? harf)
    .toLowerCase()
    .replace(/\s/g, '');

const olmadi = (baslik: string, metin: string): GirisSonucu => ({ girildi: false, baslik, metin });
const CANCELLED = olmadi('', '');
const welcome = (metin: string): GirisSonucu => ({ girildi: true, baslik: 'Hoş geldin', metin });

const SERVER_AWAY = olmadi('Giriş başarısız', 'Sunucu şu an yanıt veremiyor — birazdan yeniden dene.');

/** Whether somebody else has answered in the chamber's place. An empty 401 is a server of few words. */
const unjudged = (hata: unknown): boolean =>
  hata instanceof ApiHatasi && hata.durum !== 401 && !chamberSpoke(hata.govde);

/** The result when it makes no sense to go on asking; null when this is no such account. */
function conclusion(hata: unknown): GirisSonucu | null {
  if (baglantiHatasiMi(hata)) return olmadi('Giriş başarısız', hataMesaji(hata));
  if (!(hata instanceof ApiHatasi)) return null;
  if (geciciSifreHatasiMi(hata.kod)) return olmadi('Yeni şifre gerekli', hataMesaji(hata));
  // A hotspot answers as if all were well. A firewall may refuse one of the two logins, and let the other pass.
  return hata.durum >= 500 || (hata.durum < 400 && unjudged(hata)) ? SERVER_AWAY : null;
}

/** Nobody says which kind of account is theirs: the jeweler's login is tried first, then the admin's. */
export async function girisYap(giris: Giris, oturumlar: Oturumlar): Promise<GirisSonucu> {
  const ad = giris.ad.trim();
  if (!ad || !giris.sifre) return olmadi('Eksik bilgi', 'Kullanıcı adı ve şifreni gir.');
  const sifre = gidenSifre(giris.sifre);
  try {
    const { token, jeweler } = await jewelerLogin(kuyumcuKullaniciAdi(ad), sifre);
    if (giris.vazgecildi?.()) return CANCELLED;
    const sonuc = oturumlar.kuyumcuGiris(token, jeweler);
    if (sonuc === 'dolu')
      return olmadi(
        'Hesap eklenemedi',
        `Bu telefonda en çok ${giris.hesapSiniri} kuyumcu hesabı tutulur. Önce Hesap › Bu telefondaki hesaplar bölümünden birinden çıkış yap, sonra yeniden dene.`,
      );
    if (sonuc === 'gecersiz')
      return olmadi('Giriş başarısız', 'Sunucudan geçersiz oturum geldi; birazdan yeniden dene.');
    const isim = jeweler.name ?? 'Kuyumcu';
    if (sonuc === 'guncellendi') return welcome(`${isim} hesabına yeniden giriş yapıldı.`);
    return welcome(
      giris.ekHesap
        ? `${isim} hesabı bu telefona eklendi. Panelin üstündeki “Hesap” düğmesiyle şifresiz geçebilirsin.`
        : `${isim} hesabıyla giriş yapıldı.`,
    );
  } catch (hata) {
    const end = conclusion(hata) ?? (await adminAttempt(ad, { ...giris, sifre }, oturumlar));
    if (end) return end;
    if (unjudged(hata)) return SERVER_AWAY;
    // 429: others on the same connection have guessed too often.
    const wasRefused = hata instanceof ApiHatasi && (hata.durum === 401 || hata.durum === 429);
    const gecici = wasRefused && geciciSifreYazimiMi(giris.sifre);
    const metin = hataMesaji(hata);
    return olmadi('Giriş başarısız', gecici ? `${metin}\n\n${GECICI_GIRIS_IPUCU}` : metin);
  }
}

/** Null when this is no admin's account either. */
async function adminAttempt(
  ad: string,
  { sifre, vazgecildi }: Giris,
  oturumlar: Oturumlar,
): Promise<GirisSonucu | null> {
  for (const panel of ['superadmin', 'admin'] as const) {
    try {
      const { token, admin } = await adminLogin(ad, sifre, panel);
      if (vazgecildi?.()) return CANCELLED;
      if (admin.role !== 'superadmin')
        return olmadi('Bu hesap kullanılamıyor', 'Yönetici paneli yalnız süper admin hesabına açıktır.');
      oturumlar.setAdminToken(token);
      oturumlar.setAdminInfo(admin);
      oturumlar.setRole('admin');
      return welcome(`${admin.username ?? ad} olarak giriş yapıldı.`);
    } catch (hata) {
      const end = conclusion(hata);
      if (end) return end;
      if (!errorSays(hata, 'bu panelden giriş yapamaz')) return null;
    }
  }
  return null;
}
