import {
  deleteJeweler,
  gizliHesapMi,
  resetKuyumcuAnaSifre,
  resetKuyumcuAnaSifreAyrinti,
  updateJeweler,
  vekaletenGir as vekaletIste,
} from '@/core/api/admin/accounts';
import { herkeseBildirimGonder } from '@/core/api/admin/operations';
import { yanitBelirsizMi } from '@/core/api/client';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import type { Paket } from '@/core/members/packages';
import { paragraphs } from '@/core/text/joined';
import { kimlikGoster } from '@/panel/access/credentials/show';
import { calisanBilgisi } from '@/panel/access/staff/texts';
import { explained } from '@/panel/kit/changes/outcome';
import { kisaTarih } from '@/panel/kit/dates';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';
import { paketOf } from '@/panel/kit/membership';
import { BILDIRIM_BELIRSIZ } from '@/panel/messages/outcome';
import { showAlert } from '@/platform/alert';
import { useApp } from '@/shell/state/use-app';
import { useStillOpen } from '@/ui/use-still-open';
import { GIRIS_TARIFI, type UyeProps } from '../changes';
import { bitiseKalanGun, rehberdeMi } from '../status';
import { useAdmin, useChanges } from '../use-admin';

const UYELIK_BELIRSIZ =
  'Sunucudan yanıt gelmedi; üyelik açılmış olabilir. Kartında “Şifre” görünüyorsa oradan yeni şifre üret.';

function yeniMagazaDuyur(token: string, { id, name, paketDurum }: AdminKuyumcuKaydi) {
  const baslik = 'Yeni mağaza yayında';
  const metin = `${name} vitrinini paylaşmaya başladı. Ürünlerine ve güncel fiyatlarına göz at.`;
  const gonder = () =>
    herkeseBildirimGonder(token, baslik, metin, `/magaza/${id}`).then(
      () => bildir('Gönderildi ✓', 'Bildirim yayınlandı.'),
      explained(BILDIRIM_BELIRSIZ),
    );
  showAlert(
    'Duyuralım mı?',
    paragraphs(
      'Bildirim açık olan tüm kullanıcılara gönderilecek:',
      `“${baslik}”\n${metin}`,
      'Dokunan kişi doğrudan bu mağazanın sayfasına gider.',
      paketDurum?.kullanim?.vitrin === 0 && 'Dikkat: mağazanın vitrini henüz boş.',
    ),
    [
      { text: 'Şimdi değil', style: 'cancel' },
      { text: 'Gönder', onPress: gonder },
    ],
  );
}

/** What a member's card can do, each with its question. */
export function useUyeEylemleri({ j, islem }: UyeProps) {
  const { vekaletenGir } = useApp();
  const { token } = useAdmin();
  const changes = useChanges({ j, islem });
  const { run, change, write } = changes;
  const stillOpen = useStillOpen();
  const receiver = { tel: j.phone, wa: j.whatsapp };

  const sil = () =>
    onayIste(
      'Kuyumcuyu sil?',
      `"${j.name}" kalıcı olarak silinecek; giriş hesabı da kapanır. Bu işlem geri alınamaz.`,
      'Kalıcı Olarak Sil',
      () =>
        change(
          'SİLİNDİ',
          { silme: true },
          () => deleteJeweler(token, j.id),
          (now) => !now,
        ),
      true,
    );

  const sifreSifirla = () =>
    onayIste(
      'Şifreyi sıfırla?',
      `"${j.name}" ana hesabı için yeni şifre üretilecek; eski şifre ve açık oturumlar geçersiz olur.`,
      'Sıfırla',
      () =>
        run({ sifre: true }, () =>
          resetKuyumcuAnaSifreAyrinti(token, j.id).then(
            ({ credentials, calisanlar }) =>
              kimlikGoster('Şifre sıfırlandı ✓', credentials, {
                ...receiver,
                ekMesaj: 'İlk girişte yeni şifrenizi belirlemeniz istenecek.',
                bilgi: calisanBilgisi(calisanlar),
              }),
            explained(
              'Sunucudan yanıt gelmedi; eski şifre geçersiz olmuş olabilir. Yeniden sıfırla: yeni şifre o zaman görünür.',
            ),
          ),
        ),
    );

  const uyeYap = () =>
    onayIste(
      'Üye yapılsın mı?',
      `"${j.name}" Standart üyeliğe geçirilecek ve giriş hesabı açılacak. Kullanıcı adı ve şifre ekranda çıkacak, WhatsApp’tan gönderebilirsin.`,
      'Üye Yap',
      () =>
        change('→ Standart üye', { membership: 'standart' }, async () => {
          try {
            await updateJeweler(token, j.id, { membership: 'standart', membershipStatus: 'active' });
            kimlikGoster('Üyelik açıldı ✓', await resetKuyumcuAnaSifre(token, j.id), {
              ...receiver,
              ekMesaj: `${GIRIS_TARIFI} İlk girişte yeni şifrenizi ve işletme bilgilerinizi belirleyeceksiniz.`,
            });
          } catch (error) {
            throw yanitBelirsizMi(error) ? new Error(UYELIK_BELIRSIZ) : error;
          }
        }),
    );

  function paneleGir() {
    const metin = gizliHesapMi(j)
      ? 'Bu yönetim hesabının panelini onun gözünden açacaksın: ekranları salt okunur görürsün, kayıt yapamazsın (döviz kaydını kendi Fiyat › Döviz ekranından yaparsın). Şifre değiştirilemez.'
      : 'Bu işletmenin panelini kendi hesabınmış gibi açacaksın: vitrin, mağaza bilgileri ve istatistikler düzenlenebilir. Şifre değiştirme, çalışan ekleme ve sözleşme onayı yapılamaz.';
    onayIste(`${j.name} paneline gir`, `${metin}\n\nGiriş kayda geçer ve 2 saat sonra düşer.`, 'Gir', () =>
      run({ vekalet: true }, () =>
        vekaletIste(token, j.id).then(
          (vekalet) => {
            // The admin may be typing elsewhere by now, or have logged out and handed the phone on.
            if (stillOpen()) vekaletenGir(vekalet.token, vekalet.jeweler);
          },
          (error) => bildir('Girilemedi', hataMesaji(error)),
        ),
      ),
    );
  }

  async function paketSec(membership: Paket) {
    if (membership === paketOf(j)) return;
    const body = { membership, membershipStatus: 'active' };
    if (membership === 'standart') {
      const send = () =>
        write(`→ ★ Standart${j.membershipExpiresAt ? ' · bitiş tarihi silindi' : ''}`, {
          ...body,
          membershipExpiresAt: null,
        });
      // One tap beside "★ Premium" would take away time that has been paid for, and nothing brings the date back.
      if ((bitiseKalanGun(j) ?? 0) <= 0) return void send();
      onayIste(
        'Standart üyeliğe geçsin mi?',
        `"${j.name}" premium üyeliğinin bitiş tarihi (${kisaTarih(j.membershipExpiresAt)}) silinecek; kalan süre geri gelmez.`,
        'Standart Yap',
        send,
        true,
      );
    } else if ((await write('→ ★ Premium', body)) && rehberdeMi(j)) yeniMagazaDuyur(token, j);
  }

  const bitisiKaldir = () =>
    onayIste(
      'Bitiş tarihi kaldırılsın mı?',
      `"${j.name}" kaydındaki bitiş tarihi silinecek; üyelik süresiz standart olarak sürer ve Dikkat listesindeki uyarı kalkar. Standart süre sattıysan kaldırma, “+30 gün” / “+1 yıl” kullan.`,
      'Kaldır',
      () => write('bitiş tarihi kaldırıldı', { membershipExpiresAt: null }),
      true,
    );

  return { ...changes, sil, sifreSifirla, uyeYap, paneleGir, paketSec, bitisiKaldir };
}
