import { StyleSheet, View } from 'react-native';
import { finiteNumber } from '@/core/base/readers';
import { kurYaz } from '@/core/rates/format';
import { canliYayinlanir } from '@/core/rates/manual';
import { ciftYaz, farkUygula, TARAF_ADLARI, TARAFLAR, type Taraf, yayinKuru } from '@/core/rates/spreads';
import { trKucuk } from '@/core/text/turkish';
import { Muted, PanelText } from '@/panel/kit/text';
import { ANA_KURLAR, adimi, kipDestegi, kisaAd, satirDegistiMi, satirSorunu } from '../checks';
import { satirFarki } from '../draft';
import { FarkKutusu, YuvarlaSecici } from './inputs';
import { Caution, DisaridanUyarisi, Footer, Row, type RowProps, rowStyles } from './pieces';

export const BUYUK_FARK_ESIGI = 0.5;

/** A currency that follows the market: its spreads, its step, and the rate that they give. */
export function LiveRow(props: RowProps) {
  const { editor, editing, writing, readOnly, kod } = props;
  const { kayit, taslak, kapsam } = editing;
  const ham = kayit.ham?.[kod];
  const fark = satirFarki(taslak.fark[kod]);
  const adim = adimi(editing, kod);
  const sorun = satirSorunu(editing, kod);
  const edited = satirDegistiMi(editing, kod);
  const onizleme = ham && yayinKuru(ham, fark, adim);
  const askida = !edited && onizleme?.farkAskida;
  /** The provider's rate contradicts itself, and is not published. */
  const unlisted = ham && kipDestegi(kayit) && !canliYayinlanir(ham);
  const kilitli = readOnly || writing === 'save';

  const shown = (taraf: Taraf) =>
    onizleme && ((edited ? null : finiteNumber(kayit.yayinda[kod]?.[taraf])) ?? onizleme.kur[taraf]);
  const figure = (taraf: Taraf) => (
    <PanelText tone={Object.is(shown(taraf), ham?.[taraf]) ? 'ink' : 'goldDim'}>
      {kurYaz(shown(taraf))}
    </PanelText>
  );
  const market = (
    <View accessible style={styles.market}>
      <PanelText tone="inkFaint" style={rowStyles.caption}>
        PİYASA
      </PanelText>
      <PanelText tone="inkDim" style={styles.marketRate}>
        {ham ? ciftYaz(ham) : '—'}
      </PanelText>
    </View>
  );

  return (
    <Row {...props} main={ANA_KURLAR.includes(kod)} right={market}>
      <View style={rowStyles.sides}>
        {TARAFLAR.map((taraf) => (
          <FarkKutusu
            key={taraf}
            kurAd={kisaAd(kod)}
            etiket={TARAF_ADLARI[taraf]}
            girdi={taslak.fark[kod][taraf]}
            ham={ham?.[taraf]}
            sonuc={shown(taraf)}
            degis={(girdi) => editor.girdiDegis(kod, taraf, girdi)}
            kilitli={kilitli}
            hatali={sorun?.taraflar.includes(taraf)}
          />
        ))}
      </View>
      {kayit.yuvarla && (
        <YuvarlaSecici
          kurAd={kisaAd(kod)}
          deger={adim}
          degis={(yeni) => editor.adimDegis(kod, yeni)}
          kilitli={kilitli}
          hatali={sorun?.yuvarlama}
        />
      )}
      <Footer edited={edited}>
        <PanelText style={unlisted ? rowStyles.word : rowStyles.pair}>
          {unlisted ? (
            `listede görün${edited ? 'mez' : 'müyor'}`
          ) : ham ? (
            <>
              {figure('alis')} / {figure('satis')}
            </>
          ) : (
            '—'
          )}
        </PanelText>
      </Footer>
      <DisaridanUyarisi {...props} />
      {unlisted && (
        <Muted tone="down">
          Sağlayıcı verisi şu an tutarsız (alış {kurYaz(ham.alis)} / satış {kurYaz(ham.satis)}): bu kur
          listede görünmüyor.{kapsam === 'admin' && ' Elle fiyata geçirebilirsiniz.'}
        </Muted>
      )}
      {ham &&
        TARAFLAR.filter((taraf) => Math.abs(fark[taraf]) >= BUYUK_FARK_ESIGI).map((taraf) => (
          <Caution
            key={taraf}
            text={`Büyük ${trKucuk(TARAF_ADLARI[taraf])} farkı: ${kurYaz(ham[taraf])} → ${kurYaz(farkUygula(ham[taraf], fark[taraf]))}`}
          />
        ))}
      {askida && (
        <Muted tone="down">
          {`Kayıtlı fark bu piyasada uygulanamıyor (kuru ters çeviriyor ya da fiyatın %5'ini aşıyor); piyasa fiyatı ${adim > 0 ? 'yuvarlanarak ' : ''}yayında. Farkı düzeltip kaydedin.`}
        </Muted>
      )}
      {!askida && !sorun && onizleme?.satisItildi && (
        <Muted>
          Piyasa aralığı daraldı: yuvarlama alışı satışa eşitlediği için satış bir adım yukarı yazılıyor.
        </Muted>
      )}
      {sorun && <Muted tone="down">{sorun.mesaj}</Muted>}
    </Row>
  );
}

const styles = StyleSheet.create({
  market: { alignItems: 'flex-end' },
  marketRate: { fontSize: 12.5, fontWeight: '600', fontVariant: ['tabular-nums'] },
});
