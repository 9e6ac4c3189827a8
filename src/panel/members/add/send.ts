import { createJeweler, type YeniKuyumcuCevabi } from '@/core/api/admin/accounts';
import { yetkilerOku } from '@/core/api/jeweler';
import { telAlanDogrula } from '@/core/text/phone';
import { kimlikGoster } from '@/panel/access/credentials/show';
import { acikYetkiAdlari } from '@/panel/access/permissions';
import { adminOzetTazele } from '@/panel/kit/changes/summary-events';
import { bildir, onayBekle } from '@/panel/kit/dialogs';
import { GIRIS_TARIFI } from '../changes';
import { PAKET_ADLARI } from '../status';
import { kuyumcuCiftEsleri, kuyumcuCiftSorusu } from './duplicates';
import { type EklemeFormu, eklemeSorusu, type YeniKuyumcuIstegi, yeniKuyumcuIstegi } from './form';

/** Null when the admin, shown the jewelers of the same name or phone, thinks better of it. */
async function create(token: string, istek: YeniKuyumcuIstegi): Promise<YeniKuyumcuCevabi | null> {
  try {
    return await createJeweler(token, istek);
  } catch (error) {
    const esler = kuyumcuCiftEsleri(error);
    if (!esler) throw error;
    const { baslik, metin } = kuyumcuCiftSorusu(esler);
    return (await onayBekle(baslik, metin, 'Yine de ekle'))
      ? createJeweler(token, { ...istek, force: true })
      : null;
  }
}

function announce(
  { rehberdeGizli, membership, phone }: YeniKuyumcuIstegi,
  { jeweler, credentials }: YeniKuyumcuCevabi,
) {
  const baslik = rehberdeGizli
    ? 'Yönetim hesabı açıldı ✓'
    : `Kuyumcu eklendi ✓${membership ? ` · ${PAKET_ADLARI[membership]}` : ''}`;
  const yetkiler = acikYetkiAdlari(yetkilerOku(jeweler.yetkiler)).join(' · ');
  const bilgi = yetkiler ? `Açılan yetkiler: ${yetkiler}` : rehberdeGizli ? 'Henüz bir yetkisi yok.' : null;
  // The account exists all the same; "Şifre" on its card makes new ones.
  if (!credentials?.username || !credentials.password) return bildir(baslik, bilgi ?? '');
  const ilkGiris = rehberdeGizli
    ? 'İlk girişte yeni şifrenizi belirleyeceksiniz.'
    : 'İlk girişte yeni şifrenizi ve mağaza bilgilerinizi belirleyeceksiniz.';
  kimlikGoster(baslik, credentials, { tel: phone, bilgi, ekMesaj: `${GIRIS_TARIFI} ${ilkGiris}` });
}

/** Checks, asks, adds and shows the credentials. `added` is called only when the account exists. */
export async function kuyumcuEkle(
  token: string,
  form: EklemeFormu,
  superadminMi: boolean,
  added: () => void,
): Promise<void> {
  if (!form.ad.trim()) return bildir('Eksik', form.yonetim ? 'Hesap adı gerekli.' : 'Dükkân adı gerekli.');
  const telefon = telAlanDogrula(form.telefon, '', { alan: 'Telefon' });
  if (!telefon.ok) return bildir('Telefon hatalı', telefon.ileti);
  const istek = yeniKuyumcuIstegi(form, telefon.deger, superadminMi);
  const soru = eklemeSorusu(istek);
  if (soru && !(await onayBekle(...soru))) return;
  const cevap = await create(token, istek);
  if (!cevap) return;
  added();
  adminOzetTazele();
  announce(istek, cevap);
}
