import { StyleSheet, type TextStyle, View } from 'react-native';
import { finiteNumber, kendi } from '@/core/base/readers';
import type { FiyatUrunu } from '@/core/feed/types';
import type { KuyumcuProfili } from '@/core/members/types';
import { UYGULAMA_ADI } from '@/core/settings';
import { formatTL, sayiYaz } from '@/core/text/numbers';
import { useIndirmeAlani } from '@/shell/invites/sharing';
import { useApp } from '@/shell/state/use-app';
import { Yazi } from '@/ui/picture/text';
import { bolunmez, kimlik, UYARI } from './rules';

/** The download line of a card: a customer's carries the customer's own invite code. */
export function useIndirAltYazi(): string | null {
  return useIndirmeAlani(useApp().role === null);
}

interface AlisProps {
  u: FiyatUrunu;
  stil: TextStyle;
  notStil: TextStyle;
}

/** What a product is bought for, in whole lira, or why there is no such price. */
export function Alis({ u, stil, notStil }: AlisProps) {
  const alis = finiteNumber(u.alis);
  if (alis !== null) return <Yazi style={[ortak.rakam, stil]}>{sayiYaz(alis)}</Yazi>;
  return (
    <Yazi numberOfLines={3} style={[ortak.sag, notStil]}>
      {u.note ?? '—'}
    </Yazi>
  );
}

interface DipProps {
  j: KuyumcuProfili | null | undefined;
  renk: string;
}

/** Whose card it is, and what its prices are worth. */
export function Dip({ j, renk }: DipProps) {
  const { tel, adres } = kimlik(j);
  const iletisim = tel !== null || adres !== null;
  return (
    <View style={styles.dip}>
      <View style={styles.iletisim}>
        <Yazi style={[styles.kimlik, { color: renk }]}>{iletisim ? (tel ?? '') : UYGULAMA_ADI}</Yazi>
        {iletisim && (
          <Yazi numberOfLines={1} style={[styles.kimlik, styles.adres, { color: renk }]}>
            {adres ?? ''}
          </Yazi>
        )}
      </View>
      <Yazi style={[styles.uyari, { color: renk }]}>{UYARI}</Yazi>
      {j && iletisim && <Yazi style={[styles.marka, { color: renk }]}>{UYGULAMA_ADI}</Yazi>}
    </View>
  );
}

interface TabloProps {
  products: FiyatUrunu[];
  dun?: Readonly<Record<string, number>> | null;
  renk: string;
  soluk: string;
  cizgi: string;
  baslikRenk: string;
  /** Colour of a soft glow that keeps the texts clear of what is drawn behind them. */
  hale?: string;
}

export function Tablo({ products, dun, renk, soluk, cizgi, baslikRenk, hale }: TabloProps) {
  const isik: TextStyle | undefined = hale ? { textShadowColor: hale, textShadowRadius: 4 } : undefined;
  return (
    <View style={styles.tablo}>
      <View style={styles.basliklar}>
        <View style={ortak.bos} />
        <Yazi style={[styles.baslik, styles.alis, { color: baslikRenk }]}>ALIŞ</Yazi>
        <Yazi style={[styles.baslik, styles.satis, { color: baslikRenk }]}>SATIŞ</Yazi>
      </View>
      {products.map((u) => (
        <View key={u.code} style={[styles.satir, { borderBottomColor: cizgi }]}>
          <Yazi style={[styles.ad, isik, { color: renk }]}>{bolunmez(u.name)}</Yazi>
          <View style={styles.alis}>
            <Alis
              u={u}
              stil={{ ...isik, fontSize: 13, color: soluk }}
              notStil={{ ...isik, fontSize: 8.5, lineHeight: 11, fontStyle: 'italic', color: soluk }}
            />
          </View>
          <Yazi style={[ortak.rakam, styles.satis, styles.fiyat, isik, { color: renk }]}>
            <Degisim dun={dun && kendi(dun, u.code)} bugun={u.satis} />
            {formatTL(u.satis)}
          </Yazi>
        </View>
      ))}
    </View>
  );
}

/** Whether a price stands below or above yesterday's closing. */
function Degisim({ dun, bugun }: { dun: unknown; bugun: number }) {
  if (typeof dun !== 'number' || dun === bugun || Number.isNaN(dun)) return null;
  return bugun < dun ? (
    <Yazi style={[styles.isaret, { color: '#b0413e' }]}>▼ </Yazi>
  ) : (
    <Yazi style={[styles.isaret, { color: '#3f8a5a' }]}>▲ </Yazi>
  );
}

/** Styles that every table of figures needs. */
export const ortak = StyleSheet.create({
  bos: { flex: 1 },
  sag: { textAlign: 'right' },
  rakam: { textAlign: 'right', fontVariant: ['tabular-nums'] },
});

const styles = StyleSheet.create({
  dip: { marginTop: 14, gap: 6 },
  iletisim: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  kimlik: { fontSize: 11, fontWeight: '600' },
  adres: { flex: 1, textAlign: 'right' },
  uyari: { fontSize: 8.5, opacity: 0.7 },
  marka: { fontSize: 9.5, fontWeight: '700', letterSpacing: 0.8, marginTop: -2 },

  tablo: { marginTop: 16 },
  basliklar: { flexDirection: 'row', paddingBottom: 4 },
  // Letter spacing also follows the last letter; without the margin the heads would miss their column's edge.
  baslik: { fontSize: 9.5, fontWeight: '700', letterSpacing: 2.2, textAlign: 'right', right: -2.2 },
  alis: { width: 92 },
  satis: { width: 116 },
  satir: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  ad: { flex: 1, fontSize: 12.5, fontWeight: '700', letterSpacing: 1.2 },
  fiyat: { fontSize: 16.5, fontWeight: '800' },
  isaret: { fontSize: 11 },
});
