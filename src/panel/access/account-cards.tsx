import { Pressable, StyleSheet, Text, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import type { HesapSatiri } from '@/shell/state/app-state';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { cikisYapilmadiUyarisi, onayIste } from './dialogs';
import { Card, Strip } from './kit';

/** The jeweler accounts that this phone keeps: go to one without its password, leave one, add one. */
export function KayitliHesaplarKarti({ hesapEkle }: { hesapEkle: () => void }) {
  const { colors, vekil, kuyumcuHesaplari, kuyumcuHesapSiniri } = useApp();
  if (vekil !== null) return null;
  if (kuyumcuHesaplari.length <= 1)
    return (
      <Strip
        isaret="＋"
        baslik="Başka bir hesap ekle"
        alt="Yönetim hesabın ya da ikinci bir hesabın varsa ekle; sonra şifresiz geçersin"
        eylem="Ekle"
        onPress={hesapEkle}
      />
    );
  return (
    <Card title="Bu telefondaki hesaplar">
      <Text style={[styles.metin, { color: colors.inkDim }]}>
        Panelin üstündeki “Hesap” düğmesiyle şifresiz geçersin. Her hesap kendi yetkisiyle çalışır; birinden
        çıkmak öbürlerini kapatmaz.
      </Text>
      {kuyumcuHesaplari.map((hesap) => (
        <HesapSatirGorunumu key={hesap.yuva} hesap={hesap} />
      ))}
      {kuyumcuHesaplari.length >= kuyumcuHesapSiniri ? (
        <Text style={[styles.metin, { color: colors.inkFaint }]}>
          {`Bu telefonda en çok ${kuyumcuHesapSiniri} hesap tutulur.`}
        </Text>
      ) : (
        <Baglanti metin="＋ Hesap ekle" okunan="Hesap ekle" renk={colors.accent} onPress={hesapEkle} />
      )}
    </Card>
  );
}

function HesapSatirGorunumu({ hesap }: { hesap: HesapSatiri }) {
  const { colors, kuyumcuHesabinaGec, kuyumcuHesabiKaldir } = useApp();
  const { yuva, ad, gizli, kullanici, aktif } = hesap;
  const tur = `${gizli ? 'Yönetim hesabı' : 'Kuyumcu hesabı'}${kullanici ? ` · ${kullanici}` : ''}`;
  const cik = () =>
    onayIste(
      `${ad} hesabından çıkılsın mı?`,
      'Bu hesap telefondan kaldırılır; öbür hesapların açık kalır. Yeniden eklemek için şifreyle giriş gerekir.',
      'Çıkış Yap',
      () => kuyumcuHesabiKaldir(yuva),
      true,
    );
  return (
    <View style={[styles.satir, { borderTopColor: colors.hair }]}>
      <Icon
        name={gizli ? 'shield-checkmark-outline' : 'storefront-outline'}
        size={20}
        color={colors.goldDim}
      />
      <View style={styles.satirMetni}>
        <Text numberOfLines={1} style={[styles.ad, { color: colors.ink }]}>
          {ad}
        </Text>
        <Text numberOfLines={1} style={[styles.tur, { color: colors.inkDim }]}>
          {aktif ? `Şu an açık · ${tur}` : tur}
        </Text>
      </View>
      {!aktif && (
        <Baglanti
          metin="Geç"
          okunan={`${ad} hesabına geç`}
          renk={colors.accent}
          onPress={() => kuyumcuHesabinaGec(yuva)}
        />
      )}
      <Baglanti metin="Çık" okunan={`${ad} hesabından çık`} renk={colors.down} onPress={cik} />
    </View>
  );
}

function Baglanti(props: { metin: string; okunan: string; renk: string; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={props.okunan} hitSlop={8} onPress={props.onPress}>
      <Text style={[styles.baglanti, { color: props.renk }]}>{props.metin}</Text>
    </Pressable>
  );
}

/** Goes between the admin's side and the jeweler's without logging out. */
export function HesapSeridi() {
  const { role, jeweler, adminInfo, hesapDegistir } = useApp();
  const admin = adminInfo?.username ? `${adminInfo.username} (Süper Admin)` : 'Yönetici hesabı';
  const oburu = role === 'kuyumcu' ? admin : jeweler?.name || 'Kuyumcu hesabı';
  return (
    <Strip
      isaret="⇄"
      baslik={`${oburu} hesabına geç`}
      alt="Çıkış yapmadan anında geçiş yapılır"
      eylem="Geç"
      onPress={hesapDegistir}
    />
  );
}

export function KuyumcuHesabiEkleKarti({ onPress }: { onPress: () => void }) {
  return (
    <Strip
      isaret="＋"
      baslik="Kuyumcu hesabınla da giriş yap"
      alt="Kendi dükkânın varsa ekle; sonra iki hesap arasında çıkış yapmadan geçersin"
      eylem="Giriş"
      onPress={onPress}
    />
  );
}

/** Logs out of the account in use, or of everything on the phone. */
export function CikisKarti() {
  const { colors, acikOturumSayisi, cikisJetonu, cikisYap } = useApp();
  const sor = () => {
    if (acikOturumSayisi <= 1)
      return onayIste('Çıkış yapılsın mı?', 'Oturumun kapatılacak.', 'Çıkış Yap', () => cikisYap(true), true);
    showAlert(
      'Çıkış',
      `Bu telefonda ${acikOturumSayisi} hesabın açık. Yalnızca bu hesaptan mı çıkmak istiyorsun?`,
      [
        { text: 'Vazgeç', style: 'cancel' },
        {
          text: 'Sadece bu hesaptan çık',
          // The session that was asked about: another one may have come into use meanwhile.
          onPress: () => cikisYap(false, cikisJetonu) || cikisYapilmadiUyarisi(),
        },
        { text: 'Tümünden çık', style: 'destructive', onPress: () => cikisYap(true) },
      ],
    );
  };
  return (
    <Pressable
      role="button"
      onPress={sor}
      style={({ pressed }) => [
        styles.cikis,
        { backgroundColor: pressed ? colors.seciliZemin : colors.card, borderColor: colors.hair },
      ]}
    >
      <Text style={[styles.cikisYazisi, { color: colors.down }]}>Çıkış Yap</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  metin: { fontSize: 13, lineHeight: 19 },
  satir: { flexDirection: 'row', alignItems: 'center', gap: 12, borderTopWidth: 1, paddingTop: 12 },
  satirMetni: { flex: 1, gap: 2 },
  ad: { fontSize: 15, fontWeight: '700' },
  tur: { fontSize: 12 },
  baglanti: { fontSize: 14, fontWeight: '700', paddingVertical: 4 },
  cikis: { minHeight: 52, borderWidth: 1, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  cikisYazisi: { fontSize: 15, fontWeight: '700' },
});
