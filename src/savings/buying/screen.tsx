import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { fiyatNiteleyici } from '@/core/text/times';
import { paylasiliyor, shareText } from '@/platform/one-share';
import { degerliEylem } from '@/shell/device/review-prompt';
import { useApp } from '@/shell/state/use-app';
import { Button } from '@/ui/controls/button';
import { SegmentBar } from '@/ui/controls/segment-bar';
import { Caption } from '@/ui/text/caption';
import { useStore } from '@/ui/use-store';
import { layout, Words } from '../kit/texts';
import { ToolPage } from '../kit/tool-page';
import { useFiyatlar } from '../kit/use-prices';
import { useSaved } from '../kit/use-saved';
import { usePaylasimAni } from '../kit/use-share-moment';
import { birikimDeposu } from '../stores';
import { kalemleriOku } from '../valuation';
import { HoldingQuestion, MoneyQuestion } from './question';
import { PurchaseRows } from './rows';
import { type AlimSorusu, ILK_SORU, neAlirim } from './rules';
import { alimMetni, altinYokNotu, DOVIZ_NOTU, dipnot } from './texts';

const MODES = [
  { key: 'para', label: 'Param var' },
  { key: 'altin', label: 'Altınım var' },
] as const;

const READING_MS = 3000;

/** An answer that stood long enough to be read is a valuable action, once for each opening. */
function useValuedAnswer(sonucVar: boolean, butce: number) {
  const counted = useRef(false);
  useEffect(() => {
    if (!sonucVar || counted.current) return;
    const timer = setTimeout(() => {
      counted.current = true;
      quietly(degerliEylem());
    }, READING_MS);
    return () => clearTimeout(timer);
  }, [sonucVar, butce]);
}

export function NeAlirim() {
  const { yayin } = useApp();
  const sharing = useStore(paylasiliyor);
  const [openedAt] = useState(Date.now);
  const fiyatlar = useFiyatlar(openedAt);
  const an = usePaylasimAni();
  const { etiket } = an;
  const kalemler = kalemleriOku(useSaved(birikimDeposu).value ?? []);
  const [soru, setSoru] = useState(ILK_SORU);
  const set = (fields: Partial<AlimSorusu>) => setSoru((current) => ({ ...current, ...fields }));
  const cevap = neAlirim(soru, kalemler, fiyatlar);
  const { altinlar, dovizler, sonucVar, dovizNotu } = cevap;
  const altinYok = altinYokNotu(cevap, fiyatlar.products);
  useValuedAnswer(sonucVar, cevap.butce);

  const paylas = () => quietly(shareText(alimMetni(soru, cevap, fiyatlar.eski, an)));
  const question = { soru, cevap, fiyatlar, set };
  return (
    <ToolPage title="Ne Alırım?">
      <SegmentBar segments={MODES} selected={soru.mod} onSelect={(mod) => set({ mod })} />
      {soru.mod === 'para' ? (
        <MoneyQuestion {...question} niteleyici={fiyatNiteleyici(etiket) ?? 'güncel'} />
      ) : (
        <HoldingQuestion {...question} birikimVar={kalemler.length > 0} />
      )}
      {altinYok !== null && (
        <Words tone="ink" style={layout.center}>
          {altinYok}
        </Words>
      )}
      <PurchaseRows satirlar={altinlar} fiyatlar={fiyatlar} />
      {dovizler.length > 0 && <Caption role="heading">DÖVİZ · GÜMÜŞ</Caption>}
      <PurchaseRows satirlar={dovizler} fiyatlar={fiyatlar} />
      {altinlar.length > 0 && <Words kind="note">{dipnot(etiket)}</Words>}
      {sonucVar && dovizNotu && (
        <Words kind="note">{fiyatlar.eski ? `${DOVIZ_ESKI_NOTU} ${DOVIZ_NOTU}` : DOVIZ_NOTU}</Words>
      )}
      {sonucVar && yayin.durum !== 'durduruldu' && (
        <Button label="↗ Sonucu paylaş" spoken="Sonucu paylaş" busy={sharing} onPress={paylas} />
      )}
    </ToolPage>
  );
}
