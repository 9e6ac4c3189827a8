import { StyleSheet, View } from 'react-native';
import { kalanGun, tarihMetni } from '@/core/goldday/dates';
import { type AltinGunuGrubu, katilimciMi } from '@/core/goldday/group';
import { type AltinGunuTuru, turMiktari } from '@/core/goldday/turns';
import { miktarYaz } from '@/core/goldday/units';
import { tied } from '@/core/text/tied';
import { trBuyuk } from '@/core/text/turkish';
import { fixed, onBordo, serif } from '@/core/theme';
import { Metin, shared } from '@/goldday/text';
import { Badge } from '@/ui/badge';
import { FittingText } from '@/ui/text/fitting-text';
import { Theme } from '@/ui/theme';
import { kalanMetni } from './texts';

interface Props {
  g: AltinGunuGrubu;
  /** Today's or the next turn; none when all are past. */
  t?: AltinGunuTuru;
  /** What the turn is worth in lira. */
  deger: string | null;
  today: number;
}

export function TurKarti({ g, t, deger, today }: Props) {
  return (
    <Theme colors={onBordo}>
      <View style={styles.card}>
        {t ? <Turn g={g} t={t} deger={deger} today={today} /> : <AllPast katilimci={katilimciMi(g)} />}
      </View>
    </Theme>
  );
}

function AllPast({ katilimci }: { katilimci: boolean }) {
  return (
    <>
      <Metin role="heading" size={12} bold tone="accent" style={styles.day}>
        ALTIN GÜNÜ TAMAMLANDI
      </Metin>
      <Metin title size={24}>
        Herkes gününü aldı 🎉
      </Metin>
      {!katilimci && (
        <Metin size={14} tone="inkDim">
          Yeni tur için ilk günü değiştirip yeniden başlatabilirsin.
        </Metin>
      )}
    </>
  );
}

function Turn({ g, t, deger, today }: Props & { t: AltinGunuTuru }) {
  const { ben, ad } = t.alan;
  return (
    <>
      <View style={shared.row}>
        <Metin size={12} bold tone="accent" style={[shared.fill, styles.day]}>
          {t.durum === 'bugun' ? 'BUGÜN · ' : 'SIRADAKİ GÜN · '}
          {trBuyuk(tied(tarihMetni(t.tarih, true, today)))}
        </Metin>
        <Badge solid label={kalanMetni(kalanGun(t.tarih, today))} />
      </View>
      <FittingText minScale={0.5} style={styles.name}>
        {ben ? 'Sıra sende!' : ad}
      </FittingText>
      <Metin size={17} bold>
        {tied(miktarYaz(turMiktari(g), g.birim))} {ben ? 'toplayacaksın' : 'toplayacak'}
      </Metin>
      {deger && (
        <Metin size={14} tone="inkDim">
          {deger}
        </Metin>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: fixed.bordo, borderRadius: 16, padding: 18, gap: 5 },
  day: { letterSpacing: 0.4 },
  name: { fontFamily: serif, fontWeight: '700', fontSize: 30, color: fixed.cream, marginVertical: 3 },
});
