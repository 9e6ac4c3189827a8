import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { GELISTIRICI_TEL, UYGULAMA_ADI } from '@/core/settings';
import { Muted } from '@/panel/kit/text';
import { showAlert } from '@/platform/alert';
import { whatsappAc } from '@/platform/links/links';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Field, PasswordField } from '@/ui/controls/field';
import { Press } from '@/ui/controls/press';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useStillOpen } from '@/ui/use-still-open';
import { girisYap } from './sequence';

/** Whoever has forgotten a password writes to those who can make a new one. */
export function sifremiUnuttum(yazilanAd: string): void {
  const ad = yazilanAd.trim();
  const mesaj = ad
    ? `Merhaba, ${UYGULAMA_ADI} uygulamasındaki "${ad}" kullanıcı adlı hesabımın şifresini unuttum.`
    : `Merhaba, ${UYGULAMA_ADI} uygulamasındaki kuyumcu hesabımın şifresini unuttum. İşletme adım: `;
  showAlert(
    'Şifremi unuttum',
    'Mağaza sahibiysen bize WhatsApp’tan yaz; yeni geçici şifreni iletelim.\n\nÇalışan hesabıysan şifreni mağaza sahibi Hesap › Çalışan Hesapları bölümünden sıfırlayabilir.',
    [
      { text: 'Vazgeç', style: 'cancel' },
      { text: '💬 WhatsApp’tan yaz', onPress: () => whatsappAc(GELISTIRICI_TEL, GELISTIRICI_TEL, mesaj) },
    ],
  );
}

/** One form for every login of the hidden area, also for a further account beside an open one. */
export function LoginForm({ ekHesap = false, onGiris }: { ekHesap?: boolean; onGiris?: () => void }) {
  const { kuyumcuHesapSiniri: hesapSiniri, kuyumcuGiris, setAdminToken, setAdminInfo, setRole } = useApp();
  const oturumlar = { kuyumcuGiris, setAdminToken, setAdminInfo, setRole };
  const [ad, setAd] = useState('');
  const [sifre, setSifre] = useState('');
  const { mesgul, calistir } = useIslemKilidi();
  const stillOpen = useStillOpen();
  // A slow login must not take over the panel that the user has gone back to.
  const vazgecildi = () => ekHesap && !stillOpen();
  const gir = () =>
    void calistir(async () => {
      const sonuc = await girisYap({ ad, sifre, ekHesap, hesapSiniri, vazgecildi }, oturumlar);
      if (vazgecildi()) return;
      if (sonuc.girildi) onGiris?.();
      showAlert(sonuc.baslik, sonuc.metin);
    });
  return (
    <Card title={ekHesap ? 'Hesap ekle' : 'Giriş'}>
      <Muted>
        {ekHesap
          ? 'Bu telefona ikinci bir hesap ekle (ör. yönetim hesabın ve kendi kuyumcu hesabın). Açık hesapların kapanmaz; sonra panelin üstündeki “Hesap” düğmesiyle şifresiz geçersin. Her hesap kendi yetkisiyle çalışır.'
          : 'Bu alan sadece üye kuyumcular içindir.'}
      </Muted>
      <Field
        placeholder="Kullanıcı adı"
        value={ad}
        onChangeText={setAd}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
      />
      <PasswordField
        placeholder="Şifre"
        value={sifre}
        onChangeText={setSifre}
        autoComplete="current-password"
        onSubmitEditing={gir}
      />
      <Button label="Giriş Yap" busy={mesgul} busyLabel="Giriş yapılıyor…" onPress={gir} />
      <Press hitSlop={10} onPress={() => sifremiUnuttum(ad)} style={styles.forgotten}>
        <Muted tone="inkFaint" style={styles.underlined}>
          Şifremi unuttum
        </Muted>
      </Press>
    </Card>
  );
}

const styles = StyleSheet.create({
  forgotten: { alignSelf: 'center', paddingVertical: 4 },
  underlined: { textDecorationLine: 'underline' },
});
