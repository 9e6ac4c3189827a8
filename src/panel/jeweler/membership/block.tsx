import { StyleSheet, View } from 'react-native';
import type { PanelHesapBilgisi } from '@/core/api/records';
import type { PaketBilgisi } from '@/core/members/packages';
import { Muted } from '@/panel/kit/text';
import { standartBitisKuyumcuya } from '@/shell/notifications/reminders';
import { useApp } from '@/shell/state/use-app';
import { useNow } from '@/ui/use-now';
import { UyeKarti } from '../card/card';
import { UyeKartiTamEkran } from '../card/full-screen';
import { hakCipleri } from './rights';
import { kartAltNotu, uyeKartiVerisi, uyelikDurumu } from './status';
import { RenewalStrip } from './strips/renewal';
import { RightChips } from './strips/right-chips';
import { UpgradeStrip } from './strips/upgrade';
import { WeekStrip } from './strips/week';
import { useFreshAccount } from './use-fresh-account';
import type { HaftaOzeti } from './week';

interface Props {
  premium: boolean;
  bitis: string | null;
  paket: string | null;
  /** The very record that the panel read, never a copy. */
  paketBilgi: PaketBilgisi | null;
  /** The account has been read again. */
  hesapOkundu: (me: PanelHesapBilgisi) => void;
  hafta: HaftaOzeti;
  calisanGoster: boolean;
  gecisGoster: boolean;
  vitrinSekmesi: boolean;
  istatistikAc?: () => void;
  git: (sekme: 'vitrin' | 'hesap') => void;
  tamEkran: boolean;
  tamEkranAc: () => void;
  tamEkranKapat: () => void;
}

/** The head of the panel's home tab: the member card and what the membership brings. */
export function PanelUyeKarti(props: Props) {
  const { premium, bitis, paket, paketBilgi, hafta, calisanGoster, gecisGoster, vitrinSekmesi } = props;
  const { istatistikAc, git } = props;
  const { jeweler } = useApp();
  // A panel left open for days must not show the days that were left then.
  const simdi = useNow();
  useFreshAccount(paketBilgi, props.hesapOkundu);
  const durum = uyelikDurumu({
    premium,
    paket,
    bitis,
    standartBitis: standartBitisKuyumcuya(premium, paket),
    simdi,
  });
  const veri = uyeKartiVerisi(jeweler, durum);
  const altNot = kartAltNotu(durum);
  const cipler = hakCipleri(paketBilgi, calisanGoster, simdi);
  const haksiz =
    durum.tur === 'uye' && paketBilgi && !paketBilgi.ozellik.vitrin && !paketBilgi.ozellik.hikaye;
  return (
    <View style={styles.block}>
      <View style={styles.card}>
        <UyeKarti veri={veri} onPress={props.tamEkranAc} erisimEki="Dokun: kartı tam ekran göster" />
        <UyeKartiTamEkran gorunur={props.tamEkran} veri={veri} kapat={props.tamEkranKapat} />
      </View>
      {altNot && <Note text={altNot} />}
      {durum.tarihli && durum.seviye !== 'normal' && <RenewalStrip durum={durum} paketBilgi={paketBilgi} />}
      <WeekStrip hafta={hafta} onPress={istatistikAc} />
      {cipler.length > 0 && <RightChips cipler={cipler} vitrinSekmesi={vitrinSekmesi} git={git} />}
      {cipler.map(({ k, not }) => not && <Note key={k} text={not} />)}
      {haksiz && <Note text="Ürün vitrini ve hikâye için Vitrin sekmesine bak" />}
      {gecisGoster && durum.tur !== 'premium' && paket !== null && <UpgradeStrip uye={durum.tur === 'uye'} />}
    </View>
  );
}

const Note = ({ text }: { text: string }) => (
  <Muted maxFontSizeMultiplier={0} style={styles.note}>
    {text}
  </Muted>
);

const styles = StyleSheet.create({
  block: { gap: 10 },
  card: { marginBottom: 6 },
  note: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
});
