import { View } from 'react-native';
import { kurTL } from '@/core/rates/format';
import { formatTL, miktarBicimle } from '@/core/text/numbers';
import { Card } from '@/ui/card';
import { Chip } from '@/ui/controls/chip';
import { Field } from '@/ui/controls/field';
import { Caption } from '@/ui/text/caption';
import { layout, Words } from '../kit/texts';
import { Total } from '../kit/total';
import { paraBicimle, tutarOku } from '../numbers';
import { type Fiyatlar, kurNotu } from '../prices';
import { DOVIZ_VARLIK } from '../valuation';
import { type AlimCevabi, type AlimSorusu, altinCipleri, BIRIKIM, PARA_SECENEKLERI } from './rules';
import { degerSatiri, KUR_YOK } from './texts';

interface Props {
  soru: AlimSorusu;
  cevap: AlimCevabi;
  fiyatlar: Fiyatlar;
  set: (fields: Partial<AlimSorusu>) => void;
}

export function MoneyQuestion({ soru, cevap, fiyatlar, set, niteleyici }: Props & { niteleyici: string }) {
  const { para, tutar } = soru;
  const { kur, butce } = cevap;
  const typed = tutarOku(tutar) > 0;
  const not = kurNotu(para.kod, fiyatlar);
  return (
    <>
      <Words>{`Elindeki parayı yaz, ${niteleyici} satış fiyatlarıyla neyi kaç tane alabileceğini gör.`}</Words>
      <View style={layout.wrap}>
        {PARA_SECENEKLERI.map((choice) => (
          <Chip
            key={choice.kod}
            role="button"
            even
            label={choice.simge}
            spoken={choice.okunan}
            selected={choice.kod === para.kod}
            onPress={() => set({ para: choice })}
          />
        ))}
      </View>
      <Field
        large
        aria-label={`Tutar, ${para.okunan}`}
        keyboardType="number-pad"
        placeholder={`0 ${para.simge}`}
        value={tutar}
        onChangeText={(text) => set({ tutar: paraBicimle(text) })}
      />
      {kur === null && (
        <Words kind="note" tone="down">
          {KUR_YOK}
        </Words>
      )}
      {kur !== null && para.kod !== 'TL' && (
        <Words kind="note">
          {`${typed ? `≈ ${formatTL(butce)} · ` : ''}alış kuruyla, 1 ${para.simge} = ${kurTL(kur)}`}
          {not && <Words kind="note" tone="goldDim">{` · ${not.metin}`}</Words>}
        </Words>
      )}
      {!typed && <Words style={layout.center}>Tutarı yazınca liste burada çıkar.</Words>}
    </>
  );
}

export function HoldingQuestion({ soru, cevap, fiyatlar, set, birikimVar }: Props & { birikimVar: boolean }) {
  const { varlik, butce, degerlenemeyen, kurNotlari } = cevap;
  const birim = varlik?.birim ?? 'adet';
  const chip = (kod: string, text: string) => (
    <Chip key={kod} role="button" label={text} selected={kod === varlik?.kod} onPress={() => set({ kod })} />
  );
  return (
    <>
      <Words>
        Elindeki altını, dövizi ya da gümüşü seç ve miktarını yaz: bozdurursan kaç lira eder, onunla ne
        alırsın?
      </Words>
      <View style={layout.wrap}>
        {birikimVar && chip(BIRIKIM, 'Birikimimdekiler')}
        {altinCipleri(fiyatlar.products).map(({ code, name }) => chip(code, name))}
      </View>
      <View style={layout.stack}>
        <Caption>DÖVİZ · GÜMÜŞ</Caption>
        <View style={layout.wrap}>{DOVIZ_VARLIK.map(({ kod, ad }) => chip(kod, ad))}</View>
      </View>
      {varlik?.tur !== 'birikim' && (
        <View style={layout.row}>
          <Field
            large
            selectTextOnFocus
            aria-label={`${varlik?.ad ?? 'Altın'} miktarı, ${birim}`}
            keyboardType="decimal-pad"
            value={soru.miktar}
            onChangeText={(text) => set({ miktar: miktarBicimle(text, 8) })}
            style={layout.fill}
          />
          <Words kind="name" tone="inkDim">
            {birim}
          </Words>
        </View>
      )}
      {varlik?.alis === null && varlik.tur !== 'birikim' && (
        <Words kind="note" tone="down">
          {KUR_YOK}
        </Words>
      )}
      {varlik && butce > 0 && (
        <Card accessible look="lit" style={{ gap: 2 }}>
          <Caption style={layout.center}>BOZDURURSAN ELİNE GEÇER</Caption>
          <Total tutar={butce} />
          <Words kind="note" style={layout.center}>
            {degerSatiri(varlik)}
            {kurNotlari.length > 0 && (
              <Words kind="note" tone="goldDim">{` · ${kurNotlari.join(' · ')}`}</Words>
            )}
          </Words>
        </Card>
      )}
      {degerlenemeyen > 0 && (
        <Words kind="note" tone="goldDim">
          {`Alış fiyatı yayınlanmayan ya da şu an alınamayan ${degerlenemeyen} kalem dahil edilmedi.`}
        </Words>
      )}
      {butce > 0 && <Caption role="heading">BU PARAYLA ALABİLECEKLERİN</Caption>}
    </>
  );
}
