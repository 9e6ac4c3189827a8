import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { tarihMetni } from '@/core/goldday/dates';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import { guncelMi, turlar } from '@/core/goldday/turns';
import { miktarYaz } from '@/core/goldday/units';
import { UYGULAMA_ADI } from '@/core/settings';
import { trBuyuk } from '@/core/text/turkish';
import { fixed, serif } from '@/core/theme';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import { useToday } from '@/ui/use-now';

/** The calendar as a picture: the same in both looks, without prices and without who has not brought. */
export function PaylasimKarti({ g, ref }: { g: AltinGunuGrubu; ref: Ref<ViewInstance> }) {
  const today = useToday();
  return (
    <HiddenCard ref={ref} width={360}>
      <View style={styles.card}>
        <View style={styles.head}>
          <Yazi style={styles.amount}>ALTIN GÜNÜ · KİŞİ BAŞI {trBuyuk(miktarYaz(g.miktar, g.birim))}</Yazi>
          <Yazi style={styles.title}>{g.ad}</Yazi>
          {g.sira?.tur === 'kura' && (
            <Yazi style={styles.draw}>
              {g.sira.degisti ? 'SIRA KURADAN SONRA DEĞİŞTİRİLDİ' : '🎲 SIRA KURA İLE BELİRLENDİ'}
            </Yazi>
          )}
        </View>
        <View style={styles.rows}>
          {turlar(g, today).map((t) => (
            <View key={t.no} style={[styles.row, t.no > 0 && styles.divided]}>
              <Yazi style={styles.date}>{tarihMetni(t.tarih, false, today)}</Yazi>
              <View style={styles.place}>
                <FittingYazi minScale={0.6} style={[styles.name, guncelMi(t) && styles.bold]}>
                  {t.alan.ad}
                </FittingYazi>
              </View>
              {t.durum === 'gecti' && t.getiren.length === t.getirecekler.length && (
                <Yazi style={styles.tick}>✓</Yazi>
              )}
              {guncelMi(t) && <Yazi style={styles.state}>{t.durum === 'bugun' ? 'BUGÜN' : 'SIRADAKİ'}</Yazi>}
            </View>
          ))}
        </View>
        <Yazi style={styles.foot}>{UYGULAMA_ADI} uygulamasıyla hazırlandı</Yazi>
      </View>
    </HiddenCard>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: '#fbf8f3' },
  head: { backgroundColor: fixed.bordo, paddingHorizontal: 18, paddingVertical: 20, gap: 7 },
  amount: {
    color: fixed.goldBright,
    fontSize: 11,
    fontWeight: '700',
    letterSpacing: 1.4,
    textAlign: 'center',
  },
  title: { color: fixed.cream, fontFamily: serif, fontSize: 26, fontWeight: '700', textAlign: 'center' },
  draw: { color: fixed.creamDim, fontSize: 10.5, letterSpacing: 1, textAlign: 'center' },
  rows: { paddingHorizontal: 18, paddingTop: 6 },
  row: { height: 38, flexDirection: 'row', alignItems: 'center', gap: 6 },
  divided: { borderTopWidth: 1, borderTopColor: '#eadfd4' },
  date: { width: 110, color: '#8a7478', fontSize: 13 },
  place: { flex: 1 },
  name: { color: '#33191f', fontSize: 15 },
  bold: { fontWeight: '700' },
  tick: { color: '#2f8f5b', fontSize: 15, fontWeight: '700' },
  state: { color: '#a07c1f', fontSize: 10, fontWeight: '800', letterSpacing: 0.6 },
  foot: { color: '#9d8a8d', fontSize: 11, textAlign: 'center', paddingTop: 10, paddingBottom: 14 },
});
