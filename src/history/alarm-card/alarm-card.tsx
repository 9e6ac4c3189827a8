import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { type AlarmTarafi, alarmTarafi, type FiyatAlarmi } from '@/core/alarms/record';
import { trKucuk } from '@/core/text/turkish';
import { alarmFiyatOkunan, alarmFiyatYaz, ornekFiyat, TARAF_ADI, yonOkunan } from '@/shell/alarms/texts';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { type AlarmKartiGirdisi, useAlarmKarti } from './use-alarm-card';

const TARAFLAR: { taraf: AlarmTarafi; etiket: string }[] = [
  { taraf: 'satis', etiket: 'Satış' },
  { taraf: 'alis', etiket: 'Alış (bozdurma)' },
];

/** Sets and deletes the price alarms of one product or currency. */
export function AlarmKarti(girdi: AlarmKartiGirdisi) {
  const { colors, buyukYazi } = useApp();
  const { kod, alis } = girdi;
  const kart = useAlarmKarti(girdi);
  const tarafAdi = TARAF_ADI[kart.taraf];
  const b = buyukYazi ? buyuk : kucuk;
  return (
    <View style={[styles.kart, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
      <View style={styles.ust}>
        <Text accessibilityRole="header" style={[styles.baslik, b.baslik, { color: colors.accent }]}>
          FİYAT ALARMI
        </Text>
        <Text style={[b.metin, { color: colors.inkDim }]}>
          Bu fiyat belirlediğin değeri geçince telefonuna bildirim gelir. Bildirim bir kez gönderilir.
        </Text>
      </View>

      {kart.izin !== null && kart.izin !== 'acik' && <IzinKutusu ac={kart.izinAc} />}

      <View style={styles.grup}>
        <View
          accessibilityRole="radiogroup"
          accessibilityLabel="Hangi fiyat"
          style={[styles.taraflar, { backgroundColor: colors.appBg2 }]}
        >
          {TARAFLAR.map(({ taraf, etiket }) => {
            const secili = taraf === kart.taraf;
            const kapali = taraf === 'alis' && alis === null;
            return (
              <Pressable
                key={taraf}
                role="radio"
                aria-checked={secili}
                disabled={kapali}
                onPress={() => kart.setTaraf(taraf)}
                style={[
                  styles.taraf,
                  secili && [styles.secili, { backgroundColor: colors.card }],
                  kapali && styles.soluk,
                ]}
              >
                <Text style={[styles.kalin, b.dugme, { color: secili ? colors.accent : colors.inkDim }]}>
                  {etiket}
                </Text>
              </Pressable>
            );
          })}
        </View>
        <Text style={[b.not, { color: colors.inkDim }]}>
          {alis === null ? (
            'Bu üründe alış fiyatı yok — alarm satış fiyatına kurulur.'
          ) : (
            <>
              {tarafAdi} fiyatı:{' '}
              <Text style={[styles.rakam, { color: colors.num }]}>{alarmFiyatYaz(kod, kart.fiyat)}</Text>
            </>
          )}
        </Text>
      </View>

      <View style={styles.giris}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Alarm yönü: ${yonOkunan(kart.yon)}`}
          accessibilityHint="Dokununca yönü değiştirir"
          onPress={kart.yonDegistir}
          style={({ pressed }) => [
            styles.yon,
            { borderColor: colors.hair, backgroundColor: pressed ? colors.appBg2 : colors.seciliZemin },
          ]}
        >
          <Text style={[styles.kalin, b.dugme, { color: colors.accent }]}>
            {kart.yon === 'ust' ? '▲ Üstüne çıkarsa' : '▼ Altına düşerse'}
          </Text>
        </Pressable>
        <View style={[styles.alan, { borderColor: colors.hair, backgroundColor: colors.appBg }]}>
          <TextInput
            accessibilityLabel={`Alarm fiyatı, ${trKucuk(tarafAdi)} tarafı, lira`}
            keyboardType="decimal-pad"
            returnKeyType="done"
            maxLength={20}
            value={kart.metin}
            onChangeText={kart.setMetin}
            onSubmitEditing={kart.kur}
            placeholder={ornekFiyat(kod, kart.fiyat)}
            placeholderTextColor={colors.inkFaint}
            selectionColor={colors.goldDim}
            style={[styles.yazi, b.yazi, { color: colors.num }]}
          />
          <Text style={[b.dugme, { color: colors.inkDim }]}>₺</Text>
        </View>
      </View>

      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Alarm kur"
        onPress={kart.kur}
        style={({ pressed }) => [styles.kur, { backgroundColor: colors.accent, opacity: pressed ? 0.8 : 1 }]}
      >
        <Text style={[styles.kalin, b.yazi, { color: colors.card }]}>+ Alarm Kur</Text>
      </Pressable>

      <View accessibilityLiveRegion="polite" style={!kart.mesaj && styles.bos}>
        {kart.mesaj !== '' && (
          <Text style={[styles.mesaj, b.metin, { color: colors.accent }]}>{kart.mesaj}</Text>
        )}
      </View>

      {kart.satirlar.length > 0 && (
        <View>
          {kart.satirlar.map((alarm, i) => (
            <AlarmSatiri key={satirAnahtari(kart.satirlar, i)} alarm={alarm} sil={() => kart.sil(alarm)} />
          ))}
        </View>
      )}
    </View>
  );
}

/** An alarm that is set twice gets a key of its own the second time. */
function satirAnahtari(satirlar: FiyatAlarmi[], i: number): string {
  const metin = JSON.stringify(satirlar[i]);
  return `${metin} ${satirlar.slice(0, i).filter((each) => JSON.stringify(each) === metin).length}`;
}

function IzinKutusu({ ac }: { ac: () => void }) {
  const { colors, buyukYazi } = useApp();
  const b = buyukYazi ? buyuk : kucuk;
  return (
    <View style={[styles.izin, { backgroundColor: colors.appBg2, borderColor: colors.goldDim }]}>
      <View style={styles.izinMetni}>
        <Icon name="notifications-off-outline" size={20} color={colors.goldDim} />
        <Text style={[styles.esnek, b.metin, { color: colors.ink }]}>
          Bildirim izni kapalı — alarm çalsa da telefonunda görünmez.
        </Text>
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={ac}
        style={({ pressed }) => [
          styles.izinDugmesi,
          { borderColor: colors.accent, opacity: pressed ? 0.6 : 1 },
        ]}
      >
        <Text style={[styles.kalin, b.dugme, { color: colors.accent }]}>Bildirim iznini aç</Text>
      </Pressable>
    </View>
  );
}

function AlarmSatiri({ alarm, sil }: { alarm: FiyatAlarmi; sil: () => void }) {
  const { colors, buyukYazi } = useApp();
  const b = buyukYazi ? buyuk : kucuk;
  const taraf = TARAF_ADI[alarmTarafi(alarm)];
  const esik = alarmFiyatYaz(alarm.kod, alarm.esik);
  return (
    <View style={[styles.satir, { borderTopColor: colors.hair }]}>
      <Text
        accessibilityLabel={`${taraf} ${alarmFiyatOkunan(alarm.kod, alarm.esik)} ${yonOkunan(alarm.yon)}`}
        style={[styles.rakam, styles.esnek, b.yazi, { color: colors.num }]}
      >
        {alarm.yon === 'ust' ? '▲' : '▼'} {esik}
        {'  '}
        <Text style={[styles.tarafYazisi, b.not, { color: colors.inkDim }]}>{taraf}</Text>
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${taraf} ${esik} alarmını sil`}
        onPress={sil}
        style={({ pressed }) => [styles.sil, pressed && { backgroundColor: colors.appBg2 }]}
      >
        <Text style={[b.yazi, { color: colors.inkDim }]}>✕</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  kart: { borderRadius: 18, borderWidth: 1, padding: 16, gap: 14 },
  ust: { gap: 6 },
  baslik: { fontWeight: '800', letterSpacing: 1.4 },
  grup: { gap: 8 },
  taraflar: { flexDirection: 'row', borderRadius: 14, padding: 4, gap: 4 },
  taraf: {
    flex: 1,
    minHeight: 42,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  secili: { boxShadow: '0 1px 4px rgba(51, 25, 31, 0.14)' },
  soluk: { opacity: 0.45 },
  // They stand beside each other as long as both have room.
  giris: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  yon: {
    flexGrow: 1,
    minHeight: 50,
    borderRadius: 13,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
  },
  alan: {
    flexGrow: 1,
    flexBasis: 140,
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 13,
    borderWidth: 1,
    paddingHorizontal: 14,
  },
  yazi: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    paddingVertical: 8,
  },
  kur: { minHeight: 50, borderRadius: 14, alignItems: 'center', justifyContent: 'center', padding: 10 },
  mesaj: { textAlign: 'center', fontWeight: '700' },
  /** An empty line takes no room, not even the gap before it. */
  bos: { marginTop: -14 },
  satir: { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, minHeight: 50 },
  // Its sign, not its touch area, ends at the card's edge.
  sil: {
    width: 46,
    marginRight: -14,
    minHeight: 46,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  izin: { borderRadius: 14, borderWidth: 1, padding: 14, gap: 12 },
  izinMetni: { flexDirection: 'row', gap: 10 },
  izinDugmesi: {
    minHeight: 44,
    borderRadius: 22,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  esnek: { flex: 1 },
  kalin: { fontWeight: '700', textAlign: 'center' },
  rakam: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  tarafYazisi: { fontWeight: '400' },
});

const kucuk = StyleSheet.create({
  baslik: { fontSize: 12 },
  metin: { fontSize: 14, lineHeight: 20 },
  not: { fontSize: 13, lineHeight: 18 },
  dugme: { fontSize: 14 },
  yazi: { fontSize: 16 },
});

const buyuk = StyleSheet.create({
  baslik: { fontSize: 15 },
  metin: { fontSize: 18, lineHeight: 25 },
  not: { fontSize: 17, lineHeight: 23 },
  dugme: { fontSize: 18 },
  yazi: { fontSize: 21 },
});
