import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Kimlik } from '@/core/api/records';
import { withStop } from '@/core/text/joined';
import { fixed } from '@/core/theme';
import { hataMesaji } from '@/panel/kit/errors';
import { useGrowingCount } from '@/panel/kit/frame/use-growing-count';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { ErrorLink, Muted, PanelText } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Choices } from '@/ui/controls/chip';
import { SearchField } from '@/ui/controls/search-field';
import { useTheme } from '@/ui/theme';
import { TouchRest } from '@/ui/touch-rest';
import { UyeYonetimKarti } from '../member/card';
import { kartTakipcisi } from '../order/followers';
import { PaketAyarlariKarti } from '../packages/card';
import { useAdmin } from '../use-admin';
import { type Filtre, filterMembers, uyeSayilari } from './filter';
import { useMembers, useTakipciler } from './use-members';

const FILTRELER: { key: Filtre; label: string }[] = [
  { key: 'tumu', label: 'Tümü' },
  { key: 'premium', label: '★ Premium' },
  { key: 'standart', label: '★ Standart' },
  { key: 'kayit', label: 'Kayıt' },
  { key: 'pasif', label: 'Pasif' },
];

/** Every member, with what the admin may change of each. */
export function UyelikYonetimi() {
  const { colors } = useTheme();
  const { superadminMi } = useAdmin();
  const { liste, error, reload, log, islem } = useMembers();
  const takipciler = useTakipciler(superadminMi);
  const [arama, setArama] = useState('');
  const [filtre, setFiltre] = useState<Filtre>('tumu');
  const [acik, setAcik] = useState<Kimlik | null>(null);
  const eslesenler = filterMembers(liste ?? [], filtre, arama);
  const { drawn, end } = useGrowingCount(`${filtre} ${arama}`, eslesenler.length);

  const failure = error && (
    <ErrorLink text={`${withStop(hataMesaji(error))} Tekrar denemek için dokun.`} onPress={reload} />
  );

  if (!liste) return <Card title="Üyelik Yönetimi">{failure ?? <Muted>Kuyumcular yükleniyor…</Muted>}</Card>;

  const sayi = uyeSayilari(liste);
  const cipler: typeof FILTRELER =
    sayi.gizli > 0 || filtre === 'gizli'
      ? [...FILTRELER, { key: 'gizli', label: `Yönetim hesabı (${sayi.gizli})` }]
      : FILTRELER;

  return (
    <>
      {superadminMi && <PaketAyarlariKarti liste={liste} islem={islem} />}
      <View style={styles.counts}>
        <Count
          value={sayi.premium}
          label={sayi.dolmus > 0 ? `PREMIUM · ${sayi.dolmus} DOLMUŞ` : 'PREMIUM'}
          color={fixed.starGold}
        />
        <Count value={sayi.standart} label="STANDART" color={fixed.starSilver} />
        <Count value={sayi.kayit} label="KAYIT" color={colors.inkDim} />
        <Count value={sayi.pasif} label="PASİF" color={colors.accent} />
      </View>
      {failure}
      <SearchField placeholder="Kuyumcu ara…" value={arama} onChangeText={setArama} />
      <Choices label="Süz" options={cipler} value={filtre} onChange={setFiltre} />
      {/* A card that opens or closes moves the others, and so may a change of the list. */}
      <TouchRest since={`${acik} ${log[0]?.key}`} style={styles.cards}>
        {eslesenler
          // The open card holds pending extras, so it is drawn wherever it stands.
          .filter(({ id }, index) => index < drawn || id === acik)
          .map((j) => (
            <UyeYonetimKarti
              key={j.id}
              j={j}
              liste={liste}
              islem={islem}
              takipci={kartTakipcisi(takipciler, j.id)}
              acik={j.id === acik}
              ac={setAcik}
            />
          ))}
        {end}
      </TouchRest>
      {eslesenler.length === 0 && <Muted style={styles.centred}>Filtreyle eşleşen kuyumcu yok.</Muted>}
      {log.length > 0 && (
        <Card title="Bu Oturumdaki İşlemler">
          {log.map(({ key, text }) => (
            <Note key={key}>{text}</Note>
          ))}
        </Card>
      )}
    </>
  );
}

function Count({ value, label, color }: { value: number; label: string; color: string }) {
  const { colors } = useTheme();
  return (
    <View accessible style={[styles.count, { backgroundColor: colors.card, borderColor: colors.hair }]}>
      <PanelText style={[styles.figure, styles.centred, { color }]}>{value}</PanelText>
      <PanelText tone="inkDim" maxFontSizeMultiplier={1.1} style={[styles.label, styles.centred]}>
        {label}
      </PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: panelStyles.content.gap },
  counts: { flexDirection: 'row', gap: 6 },
  count: { flex: 1, gap: 2, borderWidth: 1, borderRadius: 14, paddingHorizontal: 2, paddingVertical: 10 },
  figure: { fontSize: 20, fontWeight: '800', fontVariant: ['tabular-nums'] },
  label: { fontSize: 9.5, fontWeight: '700' },
  centred: { textAlign: 'center' },
});
