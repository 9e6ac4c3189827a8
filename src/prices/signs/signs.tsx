import { router } from 'expo-router';
import { StyleSheet, Text, View } from 'react-native';
import type { YayinDurduruldu, YayinKapali } from '@/core/feed/types';
import { fiyatAniIso } from '@/core/text/times';
import { fixed, type Palette } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { Icon, type IconName } from '@/ui/icon';
import { useToday } from '@/ui/use-now';
import { AsiliTabela } from './hanging-sign';
import { acilisSatiri, durmaMetni, kapanisEtiketi, sonDogruFiyat, tabelaUstYazi } from './texts';

/** Stands in place of the prices while the chamber has stopped them. */
export function FiyatArasi({ yayin, colors }: { yayin: YayinDurduruldu; colors: Palette }) {
  const { updatedAtIso, degisimAtIso } = useApp();
  const today = useToday();
  const sonFiyat = sonDogruFiyat(yayin, fiyatAniIso(yayin, updatedAtIso, degisimAtIso), today);
  const alarmsWait = yayin.alarmDurdur !== false;
  return (
    <View style={styles.pause}>
      <View style={[styles.ground, styles.largeGround]}>
        <AsiliTabela
          boyut="buyuk"
          ustYazi="FİYAT YAYINI"
          baslik="Kısa Bir Ara"
          altSatir="Birazdan döneceğiz"
          erisimEtiketi="Fiyat yayınında kısa bir ara. Birazdan döneceğiz."
        />
      </View>
      <View style={styles.words}>
        <Text style={[styles.baslik, { color: colors.ink }]}>Fiyatlar şu an güncellenmiyor</Text>
        <Text style={[styles.metin, { color: colors.inkDim }]}>{durmaMetni(yayin)}</Text>
      </View>
      {(sonFiyat || alarmsWait) && (
        <View style={styles.chips}>
          {sonFiyat && <Fact icon="time-outline" colors={colors} metin="Son doğru fiyat " saat={sonFiyat} />}
          {alarmsWait && <Fact icon="notifications-off-outline" colors={colors} metin="Alarmlar beklemede" />}
        </View>
      )}
      <Button
        look="outlined"
        icon="storefront-outline"
        label="Kuyumculara göz at"
        dim={{ pressed: 0.6 }}
        onPress={() => router.navigate('/(tabs)/rehber')}
        style={{ minHeight: 50, borderColor: colors.accent }}
      />
    </View>
  );
}

interface FactProps {
  icon: IconName;
  colors: Palette;
  metin: string;
  saat?: string;
}

function Fact({ icon, colors, metin, saat }: FactProps) {
  return (
    <View style={[styles.chip, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
      <Icon name={icon} size={15} color={colors.goldDim} />
      <Text style={[styles.chipText, { color: colors.ink }]}>
        {metin}
        {saat && <Text style={styles.saat}>{saat}</Text>}
      </Text>
    </View>
  );
}

/** The "closed" sign with the next opening, for a day that is over. */
export function KapaliTabela({ yayin }: { yayin: YayinKapali; colors?: Palette }) {
  const today = useToday();
  const acilis = acilisSatiri(yayin, today);
  return (
    <View style={[styles.ground, styles.smallGround]}>
      <AsiliTabela
        boyut="kucuk"
        ustYazi={tabelaUstYazi(yayin, today)}
        baslik="Kapalıyız"
        altSatir={
          acilis && (
            <>
              {acilis.on}
              <Text style={styles.openingTime}>{acilis.saat}</Text>
            </>
          )
        }
        erisimEtiketi={acilis ? `Kapalıyız. ${acilis.on}${acilis.saat}.` : 'Kapalıyız.'}
      />
    </View>
  );
}

/** Says which day's closing prices stand below it. */
export function KapanisSatiri({ yayin, colors }: { yayin: YayinKapali; colors: Palette }) {
  const etiket = kapanisEtiketi(yayin, useToday());
  if (!etiket) return null;
  return (
    <View style={styles.closing}>
      <Text style={[styles.closingText, { color: colors.goldDim }]}>{etiket}</Text>
      <View style={[styles.rule, { backgroundColor: colors.hair }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: fixed.bordo, alignItems: 'center', overflow: 'hidden' },
  largeGround: { borderRadius: 28, paddingTop: 26, paddingBottom: 40 },
  smallGround: { borderRadius: 24, paddingTop: 18, paddingBottom: 26 },
  pause: { gap: 18 },
  words: { gap: 8, paddingHorizontal: 4 },
  baslik: { fontSize: 19, fontWeight: '700' },
  metin: { fontSize: 14.5, lineHeight: 21.5 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 999,
    paddingHorizontal: 12,
    paddingVertical: 7,
  },
  chipText: { fontSize: 13, flexShrink: 1 },
  saat: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  openingTime: { color: '#33191f', fontWeight: '700', fontVariant: ['tabular-nums'] },
  closing: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  closingText: { fontSize: 10.5, fontWeight: '800', letterSpacing: 1.2, flexShrink: 1 },
  rule: { flex: 1, minWidth: 16, height: 1 },
});
