import { addMyAdminUser, deleteMyAdminUser, getMyAdminUsers } from '@/core/api/admin/accounts';
import {
  addJewelerUser,
  deleteJewelerUser,
  getJewelerUsers,
  resetJewelerUserPassword,
  setCalisanIzinleri,
} from '@/core/api/jeweler';
import type { KuyumcuYetkileri } from '@/core/api/records';
import { useApp } from '@/shell/state/use-app';
import { KullaniciYonetimKarti } from './users-card';

const YONETIM = {
  aciklama:
    'Çalışanlar kendi kullanıcı adlarıyla giriş yapar. “Döviz kurları” izni kapalı başlar; verdiğin çalışan kurları senin gibi değiştirebilir, izni olmayan çalışan hiçbir yönetim ekranı görmez.',
  dovizYetkisi: true,
  gizli: true,
  doluIletisi: {
    dolu: 'Çalışan hesabı sınırına ulaştın — artış için bize yaz.',
    kapali: 'Bu hesapta çalışan hesabı yok — bilgi için bize yaz.',
  },
};

const magaza = ({ doviz, kapaliMakas }: KuyumcuYetkileri) => ({
  aciklama:
    'Çalışanlar kendi kullanıcı adlarıyla giriş yapar. Her çalışanın hangi bölümlere erişebileceğini aşağıdaki çiplerden seçebilirsin.' +
    (doviz
      ? ' “Döviz kurları” izni kapalı başlar; verdiğin çalışan kurları senin gibi değiştirebilir.'
      : '') +
    (kapaliMakas
      ? ' “Kapalı saat fiyatı” izni de kapalı başlar; verdiğin çalışan Oda kapalıyken geçen makasını değiştirebilir.'
      : ''),
  dovizYetkisi: doviz,
  kapaliMakasYetkisi: kapaliMakas,
  doluIletisi: {
    dolu: 'Paketindeki çalışan hesabı sınırına ulaştın — artış için bize yaz.',
    kapali: 'Paketinde çalışan hesabı yok — bilgi için bize yaz.',
  },
});

/** The employees of a shop, or of a management account. */
export function CalisanHesaplari({ gizli, yetkiler }: { gizli: boolean; yetkiler: KuyumcuYetkileri }) {
  const { jewelerToken: token } = useApp();
  if (!token) return null;
  return (
    <KullaniciYonetimKarti
      title="Çalışan Hesapları"
      {...(gizli ? YONETIM : magaza(yetkiler))}
      ekMesaj="İlk girişte yeni şifrenizi belirleyeceksiniz."
      fetchList={() => getJewelerUsers(token)}
      add={() => addJewelerUser(token)}
      remove={(id) => deleteJewelerUser(token, id)}
      resetPassword={(id) => resetJewelerUserPassword(token, id)}
      izinDegistir={(id, izin) => setCalisanIzinleri(token, id, izin)}
    />
  );
}

/** The admin's team. */
export function PanelKullanicilari() {
  const { adminToken: token } = useApp();
  if (!token) return null;
  return (
    <KullaniciYonetimKarti
      title="Panel Kullanıcıları"
      // Nothing asks a colleague for a password of their own.
      ekMesaj="İlk girişten sonra şifrenizi Ayarlar'dan değiştirin."
      aciklama="Ekibin için ek panel hesapları — aynı yetkilerle yönetim panelini kullanırlar."
      fetchList={() => getMyAdminUsers(token)}
      add={() => addMyAdminUser(token)}
      remove={(id) => deleteMyAdminUser(token, id)}
    />
  );
}
