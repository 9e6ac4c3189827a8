import { StyleSheet } from 'react-native';
import { adminTumCihazlardanCik, changeAdminPassword } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import { GIZLILIK_ADRESI } from '@/core/settings';
import { usePasswordForm } from '@/panel/access/accounts/use-password-form';
import { bildir, olmadi, onayIste } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { baglantiAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';

/** The admin's own password and sessions. */
export function AdminAyarlar() {
  const { adminToken, adminInfo, setAdminToken, jetonunOturumunuKapat } = useApp();
  const { mesgul, calistir } = useIslemKilidi('admin account');
  const { fields, submit } = usePasswordForm('Şifreler aynı değil.', mesgul);
  if (!adminToken || !adminInfo) return null;

  const changePassword = async (current: string, next: string) => {
    const outcome = await certain({
      send: () => changeAdminPassword(adminToken, adminInfo.id ?? '', next, current),
    });
    if (outcome.kind === 'unknown')
      throw new Error(
        'Sunucudan yanıt gelmedi; şifren değişmiş olabilir. Oturumun kapanırsa önce yeni şifreni dene.',
      );
    if (outcome.kind === 'refused') throw outcome.error;
    const token = outcome.reply?.token;
    if (token) setAdminToken(token, adminToken);
    bildir(
      'Değişti',
      token
        ? 'Şifren güncellendi. Başka cihazlardaki yönetici oturumların kapatıldı.'
        : 'Şifren güncellendi. Sonraki girişte yeni şifreni kullan.',
    );
  };

  const logOutEverywhere = async () => {
    const outcome = await certain({ send: () => adminTumCihazlardanCik(adminToken) });
    if (outcome.kind !== 'done') return bildir('Olmadı', yazmaHatasi(outcome));
    jetonunOturumunuKapat(adminToken);
    bildir('Çıkış yapıldı', 'Bu yönetici hesabının bütün oturumları kapatıldı.');
  };

  const askToLogOut = () =>
    onayIste(
      'Tüm cihazlardan çıkılsın mı?',
      'Bu yönetici hesabıyla giriş yapılmış bütün cihazlarda (web paneli dahil) oturum kapanır; bu cihazda da yeniden giriş yapman gerekir.',
      'Tümünden Çık',
      () => calistir(logOutEverywhere),
      true,
    );

  return (
    <Card title="Ayarlar">
      <Muted>
        Hesap: <PanelText style={panelStyles.bold}>{adminInfo.username}</PanelText> ( Süper Admin)
      </Muted>
      {fields}
      <Button
        label="Şifreyi Değiştir"
        busy={mesgul}
        busyLabel="Bekle…"
        onPress={() => calistir(() => submit(changePassword)).catch(olmadi)}
      />
      <Chip label="Tüm cihazlardan çıkış yap" tone="down" disabled={mesgul} onPress={askToLogOut} />
      <TextLink
        label="Gizlilik Politikası ve KVKK Metni ↗"
        onPress={() => baglantiAc(GIZLILIK_ADRESI)}
        style={styles.link}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ link: { alignSelf: 'center' } });
