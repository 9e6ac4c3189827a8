import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { trBuyuk } from '@/core/text/turkish';
import { captureView } from '@/platform/media/capture';
import { paylasiliyor } from '@/platform/one-share';
import { sekmeyeGit } from '@/shell/navigation/stacked-screens';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Chip } from '@/ui/controls/chip';
import { HiddenCard } from '@/ui/picture/hidden-card';
import { shareImage } from '@/ui/picture/share-image';
import { Caption } from '@/ui/text/caption';
import { useToday } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { layout, Words } from '../kit/texts';
import { ToolPage } from '../kit/tool-page';
import { Total } from '../kit/total';
import { useRemembered } from '../kit/use-remembered';
import { usePaylasimAni } from '../kit/use-share-moment';
import { takiDeposu } from '../stores';
import { TAKI_KARTI_W, TakiKarti } from './card';
import { JewelryRow } from './row';
import {
  degistir,
  ILK_TAKI,
  TAKI_PAKETLERI,
  type TakiHesabi,
  takiDokumu,
  takiyiGeriYukle,
  yaz,
} from './rules';
import { girisMetni, takiMetni, tarihliBaslik } from './texts';

const COUNTS = { store: takiDeposu, initial: ILK_TAKI, restore: takiyiGeriYukle, writeAtOnce: true };

export function TakiScreen() {
  const { products, yayin } = useApp();
  const sharing = useStore(paylasiliyor);
  const today = useToday();
  const an = usePaylasimAni();
  const { etiket } = an;
  const [hesap, change] = useRemembered(COUNTS);
  // "12," is no number yet: the field keeps it, or the next digit would make it ten times as much.
  const [typing, setTyping] = useState<{ kod: string; text: string } | null>(null);
  const dokum = takiDokumu(hesap, products);
  const paused = yayin.durum === 'durduruldu';
  const unpriced = dokum.toplam === 0 && dokum.sayilanlar.length > 0;
  const shareable = !paused && dokum.toplam > 0;

  const card = useRef<ViewInstance>(null);
  const stillShareable = useRef(false);
  useEffect(() => {
    stillShareable.current = shareable;
    return () => {
      stillShareable.current = false;
    };
  }, [shareable]);
  const paylas = () =>
    shareImage({
      capture: () => captureView(card.current),
      title: 'Takı hesabını paylaş',
      izinli: () => stillShareable.current,
      metin: () => takiMetni(dokum, an, Date.now()),
    });

  function press(apply: (current: TakiHesabi) => TakiHesabi) {
    setTyping(null);
    change(apply);
  }
  function type(kod: string, text: string) {
    setTyping({ kod, text });
    change((current) => yaz(current, kod, text));
  }

  const hidden = (
    <HiddenCard ref={card} width={TAKI_KARTI_W}>
      <TakiKarti dokum={dokum} title={tarihliBaslik(dokum, an.iso, today)} etiket={etiket} />
    </HiddenCard>
  );
  return (
    <ToolPage title="Takı hesabı" aside={hidden}>
      <Words>{girisMetni(etiket)}</Words>
      <View style={layout.wrap}>
        {TAKI_PAKETLERI.map(({ ad, adet }) => (
          <Chip
            key={ad}
            role="button"
            even
            label={ad}
            selected={ad === hesap.paket}
            onPress={() => press(() => ({ adet, paket: ad }))}
          />
        ))}
      </View>
      <Card style={styles.items}>
        {dokum.satirlar.map((satir) => (
          <JewelryRow
            key={satir.kod}
            satir={satir}
            typed={typing?.kod === satir.kod ? typing.text : null}
            onType={(text) => type(satir.kod, text)}
            onLeave={() => setTyping(null)}
            onStep={(yon) => press((current) => degistir(current, satir.kod, yon, satir.birim))}
          />
        ))}
      </Card>
      <Card accessible look="lit" style={styles.total}>
        <Caption style={layout.center}>{`TOPLAM · ${etiket ? trBuyuk(etiket.kisa) : 'BUGÜN'}`}</Caption>
        <Total tutar={unpriced ? null : dokum.toplam} />
        <Words kind="note" style={layout.center}>
          Bilezik işçiliği kuyumcuya göre değişir.
        </Words>
      </Card>
      <View style={layout.row}>
        {!paused && (
          <Button
            label="Paylaş"
            busy={sharing}
            disabled={!shareable}
            dim={{ disabled: 0.5 }}
            onPress={paylas}
            style={styles.button}
          />
        )}
        <Button
          label="Kuyumcuya sor"
          look="outlined"
          onPress={() => sekmeyeGit('/rehber')}
          style={styles.button}
        />
      </View>
    </ToolPage>
  );
}

const styles = StyleSheet.create({
  items: { gap: 14 },
  total: { gap: 2 },
  button: { flexGrow: 1, flexShrink: 1 },
});
