// The step that the has is rounded to, and the threshold that hangs on it.

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KatlamaOku } from '@/panel/gold-settings/kit/card';
import { useFR } from '@/panel/gold-settings/kit/colors';
import { TaslakRozet } from '@/panel/gold-settings/kit/marks';
import { parts } from '@/panel/gold-settings/kit/parts';
import { Metin, Note } from '@/panel/gold-settings/kit/words';
import { type SettledView, useAltinAyar } from '@/panel/gold-settings/provider/context';
import { yuvarlaSatiri } from '@/panel/gold-settings/view/main/status';
import { type EsikSatiri, esikSatiri } from '@/panel/gold-settings/view/main/threshold';
import { Chip } from '@/ui/controls/chip';
import { Press } from '@/ui/controls/press';

export function YuvarlamaGrubu({ v }: { v: SettledView }) {
  const { d, st, durum, kilit, esikCipli, esikBekleyen, esikSec } = useAltinAyar();
  const [acik, setAcik] = useState(false);
  const row = yuvarlaSatiri(v.yuvarlaErisim, !!kilit, acik);
  const es =
    st &&
    esikSatiri(durum?.kaynak?.esikOrani, st.yayin.kaynakAdim, {
      cipli: esikCipli,
      bekleyen: esikBekleyen,
      taslakAdim: st.taslak.kaynakAdim,
    });

  return (
    <View style={styles.group}>
      {row.acilir ? (
        <Press
          spoken={row.etiket}
          aria-expanded={acik}
          hint={row.ipucu}
          onPress={() => setAcik(!acik)}
          style={[parts.row, styles.toggle]}
        >
          <Metin style={[parts.fill, styles.title]}>{v.yuvarlaYazi}</Metin>
          <KatlamaOku acik={acik} />
        </Press>
      ) : (
        <View style={styles.lines}>
          <Metin aria-label={row.etiket} style={styles.title}>
            {v.yuvarlaYazi}
          </Metin>
          {es && <Note aria-label={es.erisim}>{es.yazi}</Note>}
        </View>
      )}
      {row.acilir && acik && (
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
      {v.kaynakTaslak && <TaslakRozet yazi={v.kaynakTaslakYazi} />}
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
        <Chip
          key={cip.deger}
          role="radio"
          even
          look="bordo"
          label={cip.yazi}
          spoken={cip.etiket}
          selected={cip.secili}
          busy={gonderiliyor && cip.secili}
          disabled={gonderiliyor && !cip.secili}
          // The choice that is on its way stands out among those that wait.
          dim={gonderiliyor ? { pressed: 1, disabled: 0.5 } : undefined}
          onPress={() => sec(cip.deger)}
          style={[styles.chip, cip.secili && { borderWidth: 2, borderColor: fr.altinKenar }]}
        />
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
  chip: { minHeight: 44, borderRadius: 12 },
});
