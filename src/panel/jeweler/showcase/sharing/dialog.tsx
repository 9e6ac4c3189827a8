import { useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { urunFotolari, type VitrinUrunu } from '@/core/members/showcase';
import { paylasimBitti } from '@/panel/kit/dialogs';
import { captureView } from '@/platform/media/capture';
import { PictureWindow, useWindowShare } from '../../pictures/window';
import { ProductShareCard } from './card';

export function ShareDialog({ urun, onClose }: { urun: VitrinUrunu; onClose: () => void }) {
  const card = useRef<ViewInstance>(null);
  const [hazir, setHazir] = useState(urunFotolari(urun).length === 0);
  const { busy, share } = useWindowShare();

  async function gorseliPaylas() {
    const result = await share({ capture: () => captureView(card.current), title: 'Ürünü paylaş' });
    paylasimBitti(result, onClose);
  }

  return (
    <PictureWindow veil={0.94} kapat={onClose} ready={hazir && !busy} onShare={gorseliPaylas}>
      <ProductShareCard ref={card} urun={urun} onPhoto={() => setHazir(true)} />
    </PictureWindow>
  );
}
