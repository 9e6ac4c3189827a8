import { Pressable, StyleSheet, Text, View } from 'react-native';
import { satilanTurleri } from '@/core/bill/bill';
import { isletmeFiyatDurumu } from '@/core/bill/quick-settings';
import type { HesapKalemi, HesapOzeti } from '@/core/bill/types';
import { hafifTitresim } from '@/platform/haptics';
import { useApp } from '@/shell/state/use-app';
import { duzenle, makbuzuAc } from '../account/account';
import { KalemSatiri } from '../cards/line';
import { Caption } from '../cards/pieces';
import { elleIkramsizSayisi } from '../cards/texts';
import { ToplamKarti, YalnizSenKarti } from '../cards/totals';
import { BORDO, Button, ButtonRow, GOLD } from '../controls/buttons';
import type { Account } from './use-account';

interface Props {
  hesap: Account;
  kalemler: readonly HesapKalemi[];
  ozet: HesapOzeti;
  ikramAcik: boolean;
  kaydet(): void;
  tumunuSil(): void;
}

export function Lines({ hesap, kalemler, ozet, ikramAcik, kaydet, tumunuSil }: Props) {
  const { colors } = useApp();
  const edit = (id: string) => {
    hesap.set((latest) => duzenle(latest, id));
    hafifTitresim();
  };
  return (
    <View style={styles.lines}>
      <View style={styles.head}>
        <Caption>{`HESAPTAKİ KALEMLER (${kalemler.length})`}</Caption>
        <Pressable role="button" aria-label="Tüm kalemleri sil" hitSlop={10} onPress={tumunuSil}>
          <Text style={[styles.clear, { color: colors.down }]}>Tümünü sil</Text>
        </Pressable>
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
      <ButtonRow>
        <Button
          label="🧾 Makbuz"
          spoken="Makbuz"
          look={BORDO}
          onPress={() => hesap.set((latest) => makbuzuAc(latest, Date.now()))}
        />
        <Button label="✓ Kaydet" spoken="Adisyonu kaydet" look={GOLD} onPress={kaydet} />
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 7 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  clear: { fontSize: 13, fontWeight: '700' },
});
