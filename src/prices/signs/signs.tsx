import { router } from 'expo-router';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { YayinDurduruldu, YayinKapali } from '@/core/feed/types';
import { fixed, type Palette } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';
import { useToday } from '@/ui/use-today';
import { AsiliTabela } from './hanging-sign';
import { acilisSatiri, durmaMetni, kapanisEtiketi, sonDogruFiyat, tabelaUstYazi } from './texts';

/** Stands in place of the prices while the chamber has stopped them. */
export function FiyatArasi({ yayin, colors }: { yayin: YayinDurduruldu; colors: Palette }) {
  const { updatedAtIso } = useApp();
  const bugun = useToday();
  const sonFiyat = sonDogruFiyat(yayin, updatedAtIso, bugun);
  const alarmlarBekliyor = yayin.alarmDurdur !== false;
  return (
    <View style={styles.ara}>
      <View style={[styles.pano, styles.buyukPano]}>
        <AsiliTabela
          boyut="buyuk"
          ustYazi="FİYAT YAYINI"
          baslik="Kısa Bir Ara"
          altSatir="Birazdan döneceğiz"
          erisimEtiketi="Fiyat yayınında kısa bir ara. Birazdan döneceğiz."
        />
      </View>
      <View style={styles.aciklama}>
        <Text style={[styles.baslik, { color: colors.ink }]}>Fiyatlar şu an güncellenmiyor</Text>
        <Text style={[styles.metin, { color: colors.inkDim }]}>{durmaMetni(yayin)}</Text>
      </View>
      {(sonFiyat || alarmlarBekliyor) && (
        <View style={styles.rozetler}>
          {sonFiyat && <Rozet icon="time-outline" colors={colors} metin="Son doğru fiyat " saat={sonFiyat} />}
          {alarmlarBekliyor && (
            <Rozet icon="notifications-off-outline" colors={colors} metin="Alarmlar beklemede" />
          )}
        </View>
      )}
      <Pressable
        accessibilityRole="button"
        onPress={() => router.navigate('/(tabs)/rehber')}
        style={({ pressed }) => [styles.dugme, { borderColor: colors.accent, opacity: pressed ? 0.6 : 1 }]}
      >
        <Icon name="storefront-outline" size={19} color={colors.accent} />
        <Text style={[styles.dugmeYazi, { color: colors.accent }]}>Kuyumculara göz at</Text>
      </Pressable>
    </View>
  );
}

interface RozetProps {
  icon: IconName;
  colors: Palette;
  metin: string;
  saat?: string;
}

function Rozet({ icon, colors, metin, saat }: RozetProps) {
  return (
    <View style={[styles.rozet, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
      <Icon name={icon} size={15} color={colors.goldDim} />
      <Text style={[styles.rozetYazi, { color: colors.ink }]}>
        {metin}
        {saat && <Text style={styles.saat}>{saat}</Text>}
      </Text>
    </View>
  );
}

/** The "closed" sign with the next opening, for a day that is over. */
export function KapaliTabela({ yayin }: { yayin: YayinKapali; colors?: Palette }) {
  const bugun = useToday();
  const acilis = acilisSatiri(yayin);
  return (
    <View style={[styles.pano, styles.kucukPano]}>
      <AsiliTabela
        boyut="kucuk"
        ustYazi={tabelaUstYazi(yayin, bugun)}
        baslik="Kapalıyız"
        altSatir={
          acilis && (
            <>
              {acilis.on}
              <Text style={styles.acilisSaati}>{acilis.saat}</Text>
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
    <View style={styles.kapanis}>
      <Text style={[styles.kapanisYazi, { color: colors.goldDim }]}>{etiket}</Text>
      <View style={[styles.cizgi, { backgroundColor: colors.hair }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  pano: { backgroundColor: fixed.bordo, alignItems: 'center', overflow: 'hidden' },
  buyukPano: { borderRadius: 28, paddingTop: 26, paddingBottom: 40 },
  kucukPano: { borderRadius: 24, paddingTop: 18, paddingBottom: 26 },
  ara: { gap: 18 },
  aciklama: { gap: 8, paddingHorizontal: 4 },
  baslik: { fontSize: 19, fontWeight: '700' },
  metin: { fontSize: 14.5, lineHeight: 21.5 },
  rozetler: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  rozet: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 999,
    paddingHorizontal: 12,
    paddingVertical: 7,
  },
  rozetYazi: { fontSize: 13, flexShrink: 1 },
  saat: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  dugme: {
    minHeight: 50,
    borderRadius: 14,
    borderWidth: 1.5,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  dugmeYazi: { fontSize: 15, fontWeight: '700', flexShrink: 1 },
  acilisSaati: { color: '#33191f', fontWeight: '700', fontVariant: ['tabular-nums'] },
  kapanis: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  kapanisYazi: { fontSize: 10.5, fontWeight: '800', letterSpacing: 1.2, flexShrink: 1 },
  cizgi: { flex: 1, minWidth: 16, height: 1 },
});
