import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { GELISTIRICI_TEL, UYGULAMA_ADI } from '@/core/settings';
import { showAlert } from '@/platform/alert';
import { whatsappAc } from '@/platform/links';
import { useApp } from '@/shell/state/use-app';
import { BordoBtn, Card, Input } from './kit';
import { girisYap } from './login';
import { useIslemKilidi } from './use-action-lock';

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
  const { colors, kuyumcuHesapSiniri: hesapSiniri, ...oturumlar } = useSessionActions();
  const [ad, setAd] = useState('');
  const [sifre, setSifre] = useState('');
  const { mesgul, calistir } = useIslemKilidi();
  const gir = () =>
    void calistir(async () => {
      const { girildi, baslik, metin } = await girisYap({ ad, sifre, ekHesap, hesapSiniri }, oturumlar);
      if (girildi) onGiris?.();
      showAlert(baslik, metin);
    });
  return (
    <Card title={ekHesap ? 'Hesap ekle' : 'Giriş'}>
      <Text style={[styles.ipucu, { color: colors.inkDim }]}>
        {ekHesap
          ? 'Bu telefona ikinci bir hesap ekle (ör. yönetim hesabın ve kendi kuyumcu hesabın). Açık hesapların kapanmaz; sonra panelin üstündeki “Hesap” düğmesiyle şifresiz geçersin. Her hesap kendi yetkisiyle çalışır.'
          : 'Bu alan sadece üye kuyumcular içindir.'}
      </Text>
      <Input
        placeholder="Kullanıcı adı"
        value={ad}
        onChangeText={setAd}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
      />
      <Input
        placeholder="Şifre"
        value={sifre}
        onChangeText={setSifre}
        secureTextEntry
        autoComplete="current-password"
        onSubmitEditing={gir}
      />
      <BordoBtn label={mesgul ? 'Giriş yapılıyor…' : 'Giriş Yap'} disabled={mesgul} onPress={gir} />
      <Pressable role="button" hitSlop={10} onPress={() => sifremiUnuttum(ad)} style={styles.unuttum}>
        <Text style={[styles.unuttumYazisi, { color: colors.inkFaint }]}>Şifremi unuttum</Text>
      </Pressable>
    </Card>
  );
}

function useSessionActions() {
  const { colors, kuyumcuHesapSiniri, kuyumcuGiris, setAdminToken, setAdminInfo, setRole } = useApp();
  return { colors, kuyumcuHesapSiniri, kuyumcuGiris, setAdminToken, setAdminInfo, setRole };
}

const styles = StyleSheet.create({
  ipucu: { fontSize: 13, lineHeight: 19 },
  unuttum: { alignSelf: 'center', paddingVertical: 4 },
  unuttumYazisi: { fontSize: 13, textDecorationLine: 'underline' },
});
