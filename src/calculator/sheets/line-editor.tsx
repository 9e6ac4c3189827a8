import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { createStore } from '@/core/base/store';
import { hesapTL } from '@/core/bill/amounts';
import { resmiFiyat } from '@/core/bill/products';
import type { HesapKalemi, IkramTablosu, Yon } from '@/core/bill/types';
import type { FiyatUrunu } from '@/core/feed/types';
import { tied } from '@/core/text/tied';
import { hapticWarning } from '@/platform/haptics';
import { Button } from '@/ui/controls/button';
import { useTheme } from '@/ui/theme';
import { useStore } from '@/ui/use-store';
import { birimEtiketi, miktarEtiketi } from '../account/labels';
import {
  type KalemTaslagi,
  taslakAc,
  taslakCoz,
  taslakNotu,
  taslakResmiye,
  taslakTusu,
  taslakYonu,
} from '../account/line-draft';
import { ODEME_TURLERI, ODEME_YONLERI, URUN_YONLERI } from '../constants';
import { Secim } from '../controls/choice';
import { BirimGostergesi, Gosterge, Gostergeler } from '../controls/field';
import { inRow } from '../controls/in-row';
import { TusTakimi } from '../controls/keypad';
import { CalculatorSheet } from './frame';

const TURLER = ODEME_TURLERI.map((tur) => ({ k: tur, yazi: tur }));
const RESMIYE = { yazi: '↺ resmi', okunan: 'Resmi fiyata dön' };

interface Props {
  kalem: HesapKalemi;
  kapat(): void;
  kaydet(kalem: HesapKalemi): void;
  sil(id: string): void;
  /** The product as it is offered now. */
  urunBul(code: string): FiyatUrunu | null;
  ikramAcik: boolean;
  ikramListe: IkramTablosu | null;
}

export function KalemDuzenleSayfasi({ kalem, kapat, kaydet, sil, urunBul, ikramAcik, ikramListe }: Props) {
  const { colors } = useTheme();
  // A store, so that "Kaydet" right after a digit saves that digit too.
  const [draft] = useState(() => createStore(taslakAc(kalem)));
  const urun = kalem.nakit ? null : urunBul(kalem.kod);
  const baglam = { urun, ikramAcik, ikramListe };
  const onTus = (key: string) => draft.set((latest) => taslakTusu(latest, key, baglam));
  const patch = (change: Partial<KalemTaslagi>) => draft.set((latest) => ({ ...latest, ...change }));
  const yonSec = (yon: Yon) => draft.set((latest) => taslakYonu(latest, yon));
  const save = () => {
    const latest = taslakCoz(draft.get(), baglam);
    if (latest.gecerli) kaydet(latest.yeni);
    else hapticWarning();
  };
  const taslak = useStore(draft);
  const { yeni, birimMetni, gecerli } = taslakCoz(taslak, baglam);
  return (
    <CalculatorSheet
      caption="KALEMİ DÜZENLE"
      title={kalem.nakit ? `Ödeme · ${taslak.tur}` : kalem.ad}
      closeLabel="Vazgeç"
      onClose={kapat}
    >
      {kalem.nakit && (
        <Secim label="Ödeme türü" items={TURLER} deger={taslak.tur} sec={(tur) => patch({ tur })} />
      )}
      <Secim
        label="Yön"
        items={kalem.nakit ? ODEME_YONLERI : URUN_YONLERI}
        deger={taslak.yon}
        sec={yonSec}
        soluk={(yon) => !kalem.nakit && yon !== kalem.yon && (!urun || resmiFiyat(urun, yon) === null)}
      />
      <Gostergeler>
        <Gosterge
          buyuk
          etiket={kalem.nakit ? 'TUTAR ₺' : miktarEtiketi(kalem.kod, kalem.birimAd === 'gr')}
          deger={taslak.miktarMetni}
          yer="0"
          aktif={taslak.alan === 'miktar'}
          onPress={() => patch({ alan: 'miktar' })}
        />
        {!kalem.nakit && (
          <BirimGostergesi
            etiket={birimEtiketi(yeni.elle, yeni.ikram)}
            deger={birimMetni}
            aktif={taslak.alan === 'birim'}
            onPress={() => patch({ alan: 'birim' })}
            donus={yeni.elle && (urun || kalem.resmi !== undefined) ? RESMIYE : null}
            don={() => draft.set(taslakResmiye)}
          />
        )}
      </Gostergeler>
      {!kalem.nakit && (
        <Text style={[styles.note, { color: colors.inkDim }]}>{tied(taslakNotu(yeni, ikramAcik))}</Text>
      )}
      <TusTakimi
        onTus={onTus}
        ekle={save}
        ekleEtiket={gecerli ? `Kaydet · ${hesapTL(yeni.tutar)}` : 'Kaydet'}
      />
      <View style={inRow.row}>
        <Button
          label="Sil"
          spoken="Kalemi hesaptan sil"
          look="outlined"
          tone="down"
          icon="trash-outline"
          onPress={() => sil(kalem.id)}
          style={inRow.even}
        />
        <Button label="Vazgeç" look="outlined" tone="ink" onPress={kapat} style={inRow.even} />
      </View>
    </CalculatorSheet>
  );
}

const styles = StyleSheet.create({ note: { fontSize: 12, paddingHorizontal: 2 } });
