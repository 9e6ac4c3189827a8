import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/base/async';
import { hesapTL } from '@/core/bill/amounts';
import { satilanTurleri } from '@/core/bill/bill';
import { isletmeFiyatDurumu, isletmeFiyatliMi } from '@/core/bill/quick-settings';
import { makbuzNoYaz } from '@/core/bill/receipt';
import { PAYLASIM_IMZA } from '@/core/settings';
import { fixed } from '@/core/theme';
import { paylasiliyor, shareText } from '@/platform/one-share';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { TARIHSIZ } from '../bills/days';
import type { SakliAdisyon } from '../bills/record';
import { type KayitGorunumu, kayitGorunumu, kayitMakbuzMetni, kayitOzetSatiri } from '../bills/view';
import { KalemSatiri } from '../cards/line';
import { elleIkramsizSayisi } from '../cards/texts';
import { ToplamKarti, YalnizSenKarti } from '../cards/totals';
import { inRow } from '../controls/in-row';
import { tarihSaat } from '../numbers';
import { kayitDukkani, type MakbuzDukkani } from '../receipt/shop';
import { CalculatorSheet } from './frame';
import { MAKBUZU_PAYLAS, MakbuzUstte } from './receipt';

function kisaltmaNotu({ tur, kisaltma }: KayitGorunumu): string {
  if (kisaltma === 'uzun')
    return 'Bu adisyon çok uzun olduğu için ayrıntısı kısaltılarak saklandı; birim fiyatlar saklanmadı.';
  if (kisaltma === 'yer')
    return 'Telefondaki kayıt alanı için bu eski adisyonun ayrıntısı kısaltıldı; birim fiyatlar artık yok.';
  return tur === 'toplanmis'
    ? 'Bu kayıt eski sürümde kaydedildi; birim fiyatlar saklanmamıştı.'
    : 'Bu kayıt eski sürümde kaydedildi; kalemler ve birim fiyatlar saklanmamıştı.';
}

const ISLETME_NOTU =
  "Altın kalemleri kapalı saat fiyatınızla hesaplandı (Oda'nın kapanışı + makasınız). Makbuzda “işletme fiyatı” yazar.";
const ISLETME_NOTU_KARISIK =
  "Altın kalemlerinin bir kısmı kapalı saat fiyatınızla hesaplandı (Oda'nın kapanışı + makasınız). Makbuzda bu kalemler * ile işaretli, “işletme fiyatı” yazar.";

interface Props {
  adisyon: SakliAdisyon;
  kapat(): void;
  sil(): void;
  jeweler: MakbuzDukkani | null;
}

export function AdisyonDetay({ adisyon, kapat, sil, jeweler }: Props) {
  const { colors } = useTheme();
  const sharing = useStore(paylasiliyor);
  const [makbuzAcik, setMakbuzAcik] = useState(false);
  const view = kayitGorunumu(adisyon);
  const { kalemler, ozet, kalemSayisi, ikramAcik, makbuzNo, zaman, ozetMetni } = view;
  const birimBilinmiyor = view.tur !== 'tam';
  const isletme = isletmeFiyatDurumu(kalemler);
  const dukkan = kayitDukkani(view.dukkan, jeweler);
  const metin = () =>
    kayitMakbuzMetni(view, {
      tl: hesapTL,
      dukkanAd: dukkan?.name,
      zaman: tarihSaat(view.makbuzZamani ?? Date.now()),
      imza: PAYLASIM_IMZA,
    });
  return (
    <CalculatorSheet
      caption="KAYITLI ADİSYON"
      title={zaman ? tarihSaat(zaman) : TARIHSIZ}
      subtitle={[
        makbuzNo !== null && `Makbuz No ${makbuzNoYaz(makbuzNo)}`,
        kalemSayisi > 0 && `${kalemSayisi} kalem`,
      ]
        .filter(Boolean)
        .join(' · ')}
      closeLabel="Kapat"
      onClose={makbuzAcik ? () => setMakbuzAcik(false) : kapat}
      buttons={
        <>
          <View style={inRow.row}>
            <Button
              label="🧾 Makbuz"
              spoken="Makbuz"
              hint="Makbuzu kaydın numarasıyla açar; görsel ya da metin paylaşılır"
              look="gold"
              onPress={() => setMakbuzAcik(true)}
              style={inRow.even}
            />
            <Button
              label="↗ Paylaş"
              spoken="Paylaş"
              hint="Makbuzu metin olarak paylaşır"
              look="outlined"
              busy={sharing}
              onPress={() => quietly(shareText(metin(), MAKBUZU_PAYLAS))}
              style={inRow.even}
            />
          </View>
          <View style={inRow.row}>
            <Button
              label="Sil"
              spoken="Adisyonu sil"
              hint="Önce sorar; kayıt geri alınamaz"
              look="outlined"
              tone="down"
              icon="trash-outline"
              onPress={sil}
              style={inRow.even}
            />
            <Button label="Kapat" look="outlined" tone="ink" onPress={kapat} style={inRow.even} />
          </View>
        </>
      }
      above={
        makbuzAcik && (
          <MakbuzUstte
            kapat={() => setMakbuzAcik(false)}
            kalemler={kalemler}
            no={makbuzNo}
            ozet={ozet}
            kalemSayisi={Math.max(1, kalemSayisi)}
            metin={metin}
            jeweler={dukkan}
            zaman={view.makbuzZamani}
            birimBilinmiyor={birimBilinmiyor}
            ozetSatiri={kayitOzetSatiri(view)}
          />
        )
      }
    >
      {birimBilinmiyor && <Notice text={kisaltmaNotu(view)} edge={colors.inkFaint} />}
      {isletmeFiyatliMi(kalemler) && (
        <Notice text={isletme === 'karisik' ? ISLETME_NOTU_KARISIK : ISLETME_NOTU} edge={fixed.gold} />
      )}
      {kalemler.length > 0 ? (
        <Caption role="heading" tone="goldDim">
          {birimBilinmiyor ? 'KALEMLER (ürün ürün toplanmış)' : `HESAPTAKİ KALEMLER (${kalemler.length})`}
        </Caption>
      ) : (
        <Card accessible aria-label={`Özet: ${ozetMetni || 'yok'}`} style={styles.box}>
          <Caption tone="goldDim">ÖZET</Caption>
          <Text style={[styles.summary, { color: colors.ink }]}>{ozetMetni || '—'}</Text>
        </Card>
      )}
      {kalemler.map((k) => (
        <KalemSatiri key={k.id} k={k} ikramAcik={ikramAcik} birimBilinmiyor={birimBilinmiyor} />
      ))}
      <ToplamKarti
        ozet={ozet}
        satilanTurler={satilanTurleri(kalemler)}
        elleIkramsiz={elleIkramsizSayisi(kalemler, ikramAcik)}
      />
      <YalnizSenKarti ozet={ozet} isletme={isletme} />
      <Text style={[styles.foot, { color: colors.inkFaint }]}>
        Kayıtlı adisyon değiştirilemez · yalnız bu telefonda saklanır
      </Text>
    </CalculatorSheet>
  );
}

function Notice({ text, edge }: { text: string; edge: string }) {
  const { colors } = useTheme();
  return (
    <Card accessible aria-label={text} style={[styles.box, styles.dashed, { borderColor: edge }]}>
      <Text style={[styles.notice, { color: colors.inkDim }]}>{text}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  box: { paddingVertical: 10, paddingHorizontal: 12, gap: 3 },
  dashed: { borderStyle: 'dashed', backgroundColor: 'transparent' },
  notice: { fontSize: 12.5, lineHeight: 17 },
  summary: { fontSize: 14 },
  foot: { fontSize: 11, textAlign: 'center' },
});
