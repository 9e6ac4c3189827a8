import { StyleSheet, View } from 'react-native';
import { satilanTurleri } from '@/core/bill/bill';
import { isletmeFiyatDurumu } from '@/core/bill/quick-settings';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import type { FiyatUrunu } from '@/core/feed/types';
import { hapticSelect } from '@/platform/haptics';
import { Button } from '@/ui/controls/button';
import { Caption } from '@/ui/text/caption';
import { useNow } from '@/ui/use-now';
import { duzenle, makbuzuAc } from '../account/account';
import { eskiFiyatZamani } from '../account/old-price';
import { KalemSatiri } from '../cards/line';
import { elleIkramsizSayisi } from '../cards/texts';
import { ToplamKarti, YalnizSenKarti } from '../cards/totals';
import { inRow } from '../controls/in-row';
import { type Account, useAccount } from './use-account';

interface Props {
  hesap: Account;
  urunler: readonly FiyatUrunu[];
  kalemler: readonly HesapKalemi[];
  ozet: HesapOzeti;
  ikramAcik: boolean;
  kaydet(): void;
  tumunuSil(): void;
}

export function Lines({ hesap, urunler, kalemler, ozet, ikramAcik, kaydet, tumunuSil }: Props) {
  const saving = useAccount(hesap, (each) => each.saving);
  const now = useNow();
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
        <KalemSatiri
          key={k.id}
          k={k}
          ikramAcik={ikramAcik}
          eskiFiyat={eskiFiyatZamani(k, urunler, now)}
          onPress={edit}
        />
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
          onPress={() => hesap.set(makbuzuAc)}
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
