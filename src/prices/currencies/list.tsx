import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { dovizListeSatirlari } from '@/core/rates/currencies';
import {
  DOVIZ_ESKI_NOTU,
  type DovizAkisi,
  type DunkuKurlar,
  dovizDipnot,
  dovizDurumu,
  gunlukDegisim,
  kurlariOku,
} from '@/core/rates/document';
import { sonFiyatZamani } from '@/core/text/times';
import { cek, dovizBelgesi, dovizHatasi, dovizTaze, dunkuCek, useDovizDunku } from '@/shell/live/rates-store';
import { useApp } from '@/shell/state/use-app';
import { RetryButton } from '@/ui/controls/retry-button';
import { useStore } from '@/ui/use-store';
import { CurrencyRow } from './row';

const YENILEME_MS = 60_000;

/** The currency page of the prices tab. It keeps the rates fresh for as long as it is there. */
export function DovizListesi() {
  'use no memo'; // the age of the rates depends on the moment of drawing
  const belge = useStore(dovizBelgesi);
  const hata = useStore(dovizHatasi);
  const dunku = useDovizDunku();
  const { basarisiz, yukle } = usePolling();
  const yok = <NoRates yukleniyor={!belge && !basarisiz} tekrarDene={() => yukle(true)} />;
  return belge?.kurlar ? <Rates simdi={Date.now()} {...{ belge, hata, dunku, yok }} /> : yok;
}

/**
 * Fetches now, when that is due, and every minute. Each fetch redraws the list, also when it brought nothing: what is
 * shown grows older meanwhile, and must say so.
 */
function usePolling() {
  const [sonuc, setSonuc] = useState({ basarisiz: false });
  const yukle = async (zorla?: boolean) => {
    let basarisiz = true;
    try {
      basarisiz = !kurlariOku(await cek(zorla)) && !dovizBelgesi.get();
    } catch {
      // Said by the list itself.
    }
    setSonuc({ basarisiz });
  };
  useEffect(() => {
    if (!dovizTaze()) yukle();
    const sayac = setInterval(() => {
      yukle();
      quietly(dunkuCek());
    }, YENILEME_MS);
    return () => clearInterval(sayac);
  }, []);
  return { ...sonuc, yukle };
}

function NoRates({ yukleniyor, tekrarDene }: { yukleniyor: boolean; tekrarDene: () => Promise<void> }) {
  const { colors } = useApp();
  const [mesgul, setMesgul] = useState(false);
  const dene = async () => {
    setMesgul(true);
    await tekrarDene();
    setMesgul(false);
  };
  return (
    <View style={styles.bos}>
      <Text style={[styles.bosYazi, { color: colors.inkFaint }]}>
        {yukleniyor ? 'Yükleniyor…' : 'Döviz fiyatları şu an alınamadı.'}
      </Text>
      {!yukleniyor && <RetryButton busy={mesgul} onPress={dene} />}
    </View>
  );
}

interface RatesProps {
  simdi: number;
  belge: DovizAkisi;
  /** The newest request failed. */
  hata: boolean;
  dunku: DunkuKurlar | null;
  /** Stands in place of the list when no rate is left to show. */
  yok: ReactNode;
}

function Rates({ simdi, belge, hata, dunku, yok }: RatesProps) {
  const { colors } = useApp();
  const { kurlar, elle, updatedAt, eski, duzenlendi } = dovizDurumu(belge, simdi);
  const saat = sonFiyatZamani(updatedAt, simdi);
  const satirlar = dovizListeSatirlari(kurlar, elle, simdi);
  if (satirlar.length === 0) return yok;
  return (
    <>
      <View style={[styles.tablo, { backgroundColor: colors.card, borderColor: colors.cardEdge }]}>
        {satirlar.map(({ tanim, kur, elle: not }, i) => (
          <CurrencyRow
            key={tanim.k}
            tanim={tanim}
            alis={kur.alis}
            satis={kur.satis}
            degisim={not || eski ? null : gunlukDegisim(tanim.k, kur, updatedAt, dunku, simdi)}
            elleMetni={not?.metin}
            elleOkunan={not?.okunan}
            elleBayat={not?.bayat}
            ilk={i === 0}
          />
        ))}
      </View>
      <Text style={[styles.ipucu, { color: colors.inkFaint }]}>
        Bir satıra uzun basarak geçmiş grafiğini görebilirsin.
      </Text>
      <Text style={[styles.dipnot, { color: colors.inkFaint }]}>
        {hata && 'Bağlantı kurulamadı; son alınan fiyatlar gösteriliyor. '}
        {eski && `${DOVIZ_ESKI_NOTU} `}
        {saat && `Son güncelleme ${saat}. `}
        {dovizDipnot(duzenlendi)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  tablo: { borderRadius: 18, borderWidth: 1, overflow: 'hidden' },
  bos: { alignItems: 'center', gap: 18, paddingVertical: 56, paddingHorizontal: 20 },
  bosYazi: { fontSize: 14.5, lineHeight: 21, textAlign: 'center' },
  ipucu: { fontSize: 12.5, lineHeight: 18, fontStyle: 'italic', textAlign: 'center', paddingHorizontal: 16 },
  dipnot: { fontSize: 11.5, lineHeight: 17, textAlign: 'center', paddingHorizontal: 12 },
});
