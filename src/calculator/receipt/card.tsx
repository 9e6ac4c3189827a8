// The receipt that the customer gets: no pure gold, no gain, and no word of which price was typed.
import type { ReactNode, Ref } from 'react';
import { Image, StyleSheet, type TextStyle, View, type ViewInstance } from 'react-native';
import { gorsel } from '@/core/api/images';
import { phoneClock } from '@/core/base/clock';
import { hesapTL } from '@/core/bill/amounts';
import { ISLETME_ISARETI, isletmeFiyatDurumu } from '@/core/bill/quick-settings';
import { ikramNotu, kalemMetni, makbuzEtiketi, makbuzNoYaz } from '@/core/bill/receipt';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import { telBicimle } from '@/core/text/phone';
import { fixed, serif } from '@/core/theme';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import { HAS_GUMUS_NOTU } from '../constants';
import { birimYaz, gumusNotuVar, tarihSaat } from '../numbers';
import type { MakbuzDukkani } from './shop';

export interface Makbuz {
  /** Newest first. */
  kalemler: readonly HesapKalemi[];
  no: number | null;
  ozet: HesapOzeti;
  kalemSayisi: number;
  jeweler: MakbuzDukkani | null;
  birimBilinmiyor?: boolean;
  /** Stands for the lines of a bill that kept none. */
  ozetSatiri?: string;
}

const DIPNOT = {
  tumu: (saat: string) => `Altın fiyatları ${saat} işletme fiyatıdır (fiyat saatleri dışı) · bilgi amaçlıdır`,
  karisik: (saat: string) =>
    `* işaretli altın fiyatları işletme fiyatıdır (fiyat saatleri dışı); diğerleri ${saat} Tolvaz kuyumcu tahtası · bilgi amaçlıdır`,
  yok: (saat: string) => `Fiyatlar ${saat} Tolvaz kuyumcu tahtası · bilgi amaçlıdır`,
};

function odemeSatirlari(kalemler: readonly HesapKalemi[], ozet: HesapOzeti, summaryOnly: boolean) {
  if (summaryOnly) {
    return [
      { id: 'alinan', ad: 'Alınan ödeme', alinan: true, tutar: ozet.nakitAlinan },
      { id: 'verilen', ad: 'Müşteriye verilen', alinan: false, tutar: ozet.nakitVerilen },
    ].filter(({ tutar }) => tutar > 0);
  }
  return kalemler
    .filter((k) => k.nakit)
    .map((k) => {
      const alinan = k.yon === 'alis';
      return { id: k.id, ad: alinan ? `${k.ad} ile ödenen` : kalemMetni(k), alinan, tutar: k.tutar };
    });
}

export function MakbuzKarti({ ref, an, ...makbuz }: Makbuz & { ref: Ref<ViewInstance>; an: Date | number }) {
  const { kalemler, no, ozet, kalemSayisi, jeweler, birimBilinmiyor, ozetSatiri } = makbuz;
  const oldestFirst = [...kalemler].reverse();
  const urunler = oldestFirst.filter((k) => !k.nakit);
  const summaryOnly = kalemler.length === 0 && Boolean(ozetSatiri);
  const odemeler = odemeSatirlari(oldestFirst, ozet, summaryOnly);
  const isletme = isletmeFiyatDurumu(kalemler);
  const toplam =
    urunler.length === 0 && ozetSatiri
      ? ozet.satisToplam - ozet.alisToplam
      : urunler.reduce((sum, k) => sum + (k.yon === 'alis' ? -k.tutar : k.tutar), 0);
  const logo = gorsel(jeweler?.logo, 200);
  return (
    <View ref={ref} collapsable={false} testID="receipt" style={styles.card}>
      <View style={styles.head}>
        {logo !== undefined && (
          <View aria-hidden style={styles.ring}>
            <Image source={{ uri: logo }} resizeMode="contain" style={styles.logo} />
          </View>
        )}
        <Yazi role="heading" style={styles.shop}>
          {jeweler?.name ?? 'Kuyumcu'}
        </Yazi>
        <Yazi style={styles.small}>{`${tarihSaat(an)}${no === null ? '' : ` · No ${makbuzNoYaz(no)}`}`}</Yazi>
      </View>
      <Rule />
      {summaryOnly && <Yazi style={styles.name}>{ozetSatiri}</Yazi>}
      {urunler.map((k) => {
        const alis = k.yon === 'alis';
        const isaret = isletme === 'karisik' && k.taban === 'isletme' ? ISLETME_ISARETI : '';
        return (
          <Row
            key={k.id}
            name={`${alis ? 'Bozdurma · ' : ''}${kalemMetni(k)}${isaret}`}
            amount={`${alis ? '−' : ''}${hesapTL(k.tutar)}`}
            nameStyle={alis && styles.brown}
            amountStyle={alis && styles.red}
          >
            {!birimBilinmiyor && (
              <Yazi style={styles.small}>
                {`birim ${birimYaz(k)}${gumusNotuVar(k) ? ` · ${HAS_GUMUS_NOTU}` : ''}`}
                {k.ikram ? <Yazi style={styles.treat}>{` · ${ikramNotu(k)}`}</Yazi> : null}
              </Yazi>
            )}
          </Row>
        );
      })}
      <Row name="Toplam" amount={hesapTL(toplam)} nameStyle={styles.total} amountStyle={styles.total} />
      {ozet.ikramToplam !== 0 && (
        <Yazi style={[styles.treat, styles.treatTotal]}>
          {`Bu hesapta ikram: ${hesapTL(ozet.ikramToplam)} · fiyatlara dahildir`}
        </Yazi>
      )}
      {odemeler.length > 0 && <Rule />}
      {odemeler.map(({ id, ad, alinan, tutar }) => (
        <Row key={id} name={ad} amount={`${alinan ? '−' : '+'}${hesapTL(tutar)}`} />
      ))}
      <View style={styles.band}>
        <Yazi style={styles.bandLabel}>{makbuzEtiketi(ozet, kalemSayisi)}</Yazi>
        <FittingYazi style={[styles.amount, styles.net]}>{hesapTL(Math.abs(ozet.net))}</FittingYazi>
      </View>
      <Yazi style={[styles.small, styles.foot]}>
        {`${DIPNOT[isletme](phoneClock(an).saat)}${jeweler?.phone ? `\n${telBicimle(jeweler.phone)}` : ''}`}
      </Yazi>
    </View>
  );
}

interface RowProps {
  name: string;
  amount: string;
  nameStyle?: TextStyle | false;
  amountStyle?: TextStyle | false;
  children?: ReactNode;
}

function Row({ name, amount, nameStyle, amountStyle, children }: RowProps) {
  return (
    <View accessible style={styles.row}>
      <View style={styles.left}>
        <Yazi style={[styles.name, nameStyle]}>{name}</Yazi>
        {children}
      </View>
      <FittingYazi style={[styles.amount, amountStyle]}>{amount}</FittingYazi>
    </View>
  );
}

/** Phones dash a border only when it goes all round: this is the upper edge of a box that is cut off. */
function Rule() {
  return (
    <View style={styles.rule}>
      <View style={styles.dashes} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: '#ffffff', borderRadius: 18, padding: 18, gap: 9 },
  head: { alignItems: 'center', gap: 4 },
  ring: {
    width: 60,
    height: 60,
    borderRadius: 30,
    borderWidth: 2,
    borderColor: fixed.gold,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 2,
  },
  logo: { width: 52, height: 52, borderRadius: 26 },
  shop: { color: fixed.bordo, fontFamily: serif, fontSize: 22, fontWeight: '700', textAlign: 'center' },
  small: { color: '#9d8a8d', fontSize: 11, lineHeight: 15 },
  rule: { height: 1, overflow: 'hidden', marginVertical: 3 },
  dashes: { height: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: '#e6d7cb' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  left: { flex: 1, gap: 1 },
  name: { color: '#33191f', fontSize: 13.5, fontWeight: '600' },
  amount: {
    maxWidth: '55%',
    color: '#1c1c1c',
    fontSize: 13.5,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    textAlign: 'right',
  },
  brown: { color: '#8a6d2a' },
  red: { color: '#c44b3d' },
  total: { fontSize: 15, fontWeight: '800' },
  treat: { color: '#8a6d2a', fontWeight: '700' },
  treatTotal: { fontSize: 11.5, textAlign: 'right' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 4,
    borderRadius: 12,
    padding: 12,
    backgroundColor: fixed.bordo,
  },
  bandLabel: { flex: 1, color: fixed.creamDim, fontSize: 11, fontWeight: '800', letterSpacing: 1 },
  net: { maxWidth: '62%', color: fixed.goldBright, fontFamily: serif, fontSize: 24 },
  foot: { textAlign: 'center' },
});
