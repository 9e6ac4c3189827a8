import { StyleSheet, View } from 'react-native';
import { kalanGun, tarihMetni } from '@/core/goldday/dates';
import { type AltinGunuGrubu, katilimciMi } from '@/core/goldday/group';
import { type AltinGunuTuru, turMiktari } from '@/core/goldday/turns';
import { miktarYaz } from '@/core/goldday/units';
import { trBuyuk } from '@/core/text/turkish';
import { fixed, serif } from '@/core/theme';
import { Badge, Caption, Metin, shared } from '@/goldday/kit';
import { FittingText } from '@/ui/text/fitting-text';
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
  if (!t) {
    return (
      <View style={styles.card}>
        <Caption color={fixed.goldBright}>ALTIN GÜNÜ TAMAMLANDI</Caption>
        <Metin title size={24} color={fixed.cream}>
          Herkes gününü aldı 🎉
        </Metin>
        {!katilimciMi(g) && (
          <Metin size={14} color={fixed.creamDim}>
            Yeni tur için ilk günü değiştirip yeniden başlatabilirsin.
          </Metin>
        )}
      </View>
    );
  }
  const { ben, ad } = t.alan;
  return (
    <View style={styles.card}>
      <View style={shared.row}>
        <Metin size={12} bold color={fixed.goldBright} style={styles.day}>
          {t.durum === 'bugun' ? 'BUGÜN · ' : 'SIRADAKİ GÜN · '}
          {trBuyuk(tarihMetni(t.tarih, true, today))}
        </Metin>
        <Badge text={kalanMetni(kalanGun(t.tarih, today))} ground={fixed.goldBright} color={fixed.bordo2} />
      </View>
      <FittingText minScale={0.5} style={styles.name}>
        {ben ? 'Sıra sende!' : ad}
      </FittingText>
      <Metin size={17} bold color={fixed.cream}>
        {miktarYaz(turMiktari(g), g.birim)} {ben ? 'toplayacaksın' : 'toplayacak'}
      </Metin>
      {deger && (
        <Metin size={14} color={fixed.creamDim}>
          {deger}
        </Metin>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: fixed.bordo, borderRadius: 20, padding: 18, gap: 5 },
  day: { flex: 1, letterSpacing: 0.4 },
  name: { fontFamily: serif, fontWeight: '700', fontSize: 30, color: fixed.cream, marginVertical: 3 },
});
