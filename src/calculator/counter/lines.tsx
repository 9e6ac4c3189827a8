import { StyleSheet, View } from 'react-native';
import { satilanTurleri } from '@/core/bill/bill';
import { isletmeFiyatDurumu } from '@/core/bill/quick-settings';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import { hapticSelect } from '@/platform/haptics';
import { Button } from '@/ui/controls/button';
import { Caption } from '@/ui/text/caption';
import { duzenle, makbuzuAc } from '../account/account';
import { KalemSatiri } from '../cards/line';
import { elleIkramsizSayisi } from '../cards/texts';
import { ToplamKarti, YalnizSenKarti } from '../cards/totals';
import { inRow } from '../controls/in-row';
import type { Account } from './use-account';

interface Props {
  hesap: Account;
  kalemler: readonly HesapKalemi[];
  ozet: HesapOzeti;
  ikramAcik: boolean;
  saving: boolean;
  kaydet(): void;
  tumunuSil(): void;
}

export function Lines({ hesap, kalemler, ozet, ikramAcik, saving, kaydet, tumunuSil }: Props) {
  const edit = (id: string) => {
    hesap.set((latest) => duzenle(latest, id));
    hapticSelect();
  };
  return (
    <View style={styles.lines}>
      <View style={styles.head}>
        <Caption role="heading" tone="goldDim">{`HESAPTAKİ KALEMLER (${kalemler.length})`}</Caption>
        <Button
          label="Tümünü sil"
          spoken="Tüm kalemleri sil"
          look="text"
          tone="down"
          low
          onPress={tumunuSil}
          style={styles.clear}
        />
      </View>
      {kalemler.map((k) => (
        <KalemSatiri key={k.id} k={k} ikramAcik={ikramAcik} onPress={edit} />
      ))}
      <ToplamKarti
        ozet={ozet}
        satilanTurler={satilanTurleri(kalemler)}
        elleIkramsiz={elleIkramsizSayisi(kalemler, ikramAcik)}
      />
      <YalnizSenKarti ozet={ozet} isletme={isletmeFiyatDurumu(kalemler)} />
      <View style={inRow.row}>
        <Button
          label="🧾 Makbuz"
          spoken="Makbuz"
          look="gold"
          onPress={() => hesap.set((latest) => makbuzuAc(latest, Date.now()))}
          style={inRow.even}
        />
        <Button label="✓ Kaydet" spoken="Adisyonu kaydet" busy={saving} onPress={kaydet} style={inRow.even} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 7 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  // Its touch area reaches over the lines' edges, its word doesn't.
  clear: { paddingHorizontal: 0, marginVertical: -10 },
});
