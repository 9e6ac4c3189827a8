// The step that the has is rounded to, and the threshold that hangs on it.

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { TaslakRozet } from '@/panel/gold-settings/kit/marks';
import { useAltinAyar } from '@/panel/gold-settings/provider/context';
import { yuvarlaSatiri } from '@/panel/gold-settings/view/main/status';
import { type EsikSatiri, esikSatiri } from '@/panel/gold-settings/view/main/threshold';
import type { AltinAyarGorunumu } from '@/panel/gold-settings/view/main/view';
import { FittingText } from '@/ui/text/fitting-text';
import { KatlamaOku, Metin, Note, Press, parts } from '../parts';

export function YuvarlamaGrubu({ v }: { v: AltinAyarGorunumu }) {
  const { d, st, durum, kilit, esikCipli, esikBekleyen, esikSec } = useAltinAyar();
  const fr = useFR();
  const [acik, setAcik] = useState(false);
  const satir = yuvarlaSatiri(v.yuvarlaErisim, !!kilit, acik);
  const es =
    st &&
    esikSatiri(durum?.kaynak?.esikOrani, st.yayin.kaynakAdim, {
      cipli: esikCipli,
      bekleyen: esikBekleyen,
      taslakAdim: st.taslak.kaynakAdim,
    });

  return (
    <View style={styles.group}>
      {satir.acilir ? (
        <Press
          aria-label={satir.etiket}
          aria-expanded={acik}
          accessibilityHint={satir.ipucu}
          onPress={() => setAcik(!acik)}
          style={[parts.row, styles.toggle]}
        >
          <Metin style={[parts.fill, styles.title]}>{v.yuvarlaYazi}</Metin>
          <KatlamaOku acik={acik} />
        </Press>
      ) : (
        <View style={styles.lines}>
          <Metin aria-label={satir.etiket} style={styles.title}>
            {v.yuvarlaYazi}
          </Metin>
          {es && <Note aria-label={es.erisim}>{es.yazi}</Note>}
        </View>
      )}
      {satir.acilir && acik && (
        <>
          <Note>Has alış ve has satış bu adıma yuvarlanır; bütün ürünler bundan hesaplanır.</Note>
          <Cipler
            etiket="Kaynak yuvarlaması"
            cipler={v.kaynakCipleri.map((cip) => ({ ...cip, yazi: `${cip.yazi} ₺` }))}
            sec={(a) => d({ tur: 'kaynakSec', a })}
          />
          {es && <EsikGrubu es={es} sec={esikSec} />}
        </>
      )}
      {v.kaynakTaslak && <TaslakRozet yazi={v.kaynakTaslakYazi} fr={fr} />}
    </View>
  );
}

function EsikGrubu({ es, sec }: { es: EsikSatiri; sec: (oran: number) => unknown }) {
  const texts = (
    <>
      <Metin style={styles.title}>{es.cipli ? 'Değişim eşiği' : es.yazi}</Metin>
      <Note>{es.aciklama}</Note>
      {!!es.taslakNotu && <Note renk="altin">{es.taslakNotu}</Note>}
    </>
  );
  if (!es.cipli) {
    const spoken = [es.erisim, es.aciklama, es.taslakNotu].filter(Boolean).join('. ');
    return (
      <View accessible role="group" aria-label={spoken} style={[styles.lines, styles.threshold]}>
        {texts}
      </View>
    );
  }
  return (
    <>
      <View style={[styles.lines, styles.threshold]}>{texts}</View>
      <Cipler etiket="Değişim eşiği" cipler={es.cipler} sec={sec} gonderiliyor={es.gonderiliyor} />
    </>
  );
}

interface CiplerProps {
  etiket: string;
  cipler: EsikSatiri['cipler'];
  sec: (deger: number) => unknown;
  gonderiliyor?: boolean;
}

function Cipler({ etiket, cipler, sec, gonderiliyor = false }: CiplerProps) {
  const fr = useFR();
  return (
    <View role="radiogroup" aria-label={etiket} style={parts.row}>
      {cipler.map((cip) => (
        <Press
          key={cip.deger}
          role="radio"
          aria-label={cip.etiket}
          aria-checked={cip.secili}
          aria-busy={gonderiliyor && cip.secili}
          disabled={gonderiliyor}
          onPress={() => sec(cip.deger)}
          style={[
            parts.button,
            parts.fill,
            cip.secili
              ? { backgroundColor: fr.bordo, borderColor: fr.altinKenar, borderWidth: 2 }
              : { backgroundColor: fr.zemin, borderColor: fr.cizgi, borderWidth: 1 },
            gonderiliyor && !cip.secili && styles.waiting,
          ]}
        >
          <FittingText
            style={[
              parts.buttonText,
              cip.secili ? { color: fr.bordoYazi, fontWeight: '800' } : { color: fr.ad, fontWeight: '600' },
            ]}
          >
            {cip.yazi}
          </FittingText>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  // The finger's 44 points reach into the card's gaps.
  toggle: { minHeight: 44, marginVertical: -6 },
  title: { fontSize: 14.5, fontWeight: '700' },
  lines: { gap: 2 },
  threshold: { marginTop: 4 },
  waiting: { opacity: 0.5 },
});
