import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { gorsel } from '@/core/api/images';
import { gecerliTarih } from '@/core/base/clock';
import type { Hikaye } from '@/core/stories/feed';
import { fiyatAni, tarihliZaman } from '@/core/text/times';
import { fixed } from '@/core/theme';
import { paylasimBitti } from '@/panel/kit/dialogs';
import { Muted } from '@/panel/kit/text';
import { captureView } from '@/platform/media/capture';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';
import { STORY_CIKTI, STORY_H, STORY_W } from '@/ui/picture/canvas';
import { useKartFontlari } from '@/ui/picture/fonts';
import { LAYOUT_MS } from '@/ui/picture/use-card-shot';
import { useWindowInsets } from '@/ui/screen/use-window-insets';
import { Waiting } from '@/ui/waiting';
import { useLogo } from '../pictures/logo';
import { PictureWindow, useWindowShare } from '../pictures/window';
import { HikayeGorseli } from './picture';
import { gorselFiyatEtiketi } from './price-tag';
import { useStoryPhoto } from './use-photo';

/** Beside the preview, and under it for the note and the buttons. */
const FREE = { width: 32, height: 150 };

function usePriceTag({ etiket }: Hikaye) {
  const { products, yayin, updatedAtIso, degisimAtIso, lastUpdate } = useApp();
  const { iso, saat } = fiyatAni(yayin, updatedAtIso, lastUpdate, degisimAtIso);
  const zaman = gecerliTarih(iso) && saat && saat !== '—' ? tarihliZaman(iso, saat) : null;
  return gorselFiyatEtiketi(etiket, products, usePriceLabel(), zaman);
}

function usePreviewScale() {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useWindowInsets();
  return Math.max(
    0.4,
    Math.min(1, (width - FREE.width) / STORY_W, (height - top - bottom - FREE.height) / STORY_H),
  );
}

/** Makes a picture of a story, for a WhatsApp status or an Instagram story. */
export function HikayeGorselPaylas({ h, kapat }: { h: Hikaye; kapat: () => void }) {
  const { jeweler } = useApp();
  const uri = gorsel(h.gorsel, 1200);
  const fontsReady = useKartFontlari();
  const photo = useStoryPhoto(uri);
  const logo = useLogo(jeweler?.logo, fontsReady);
  const etiket = usePriceTag(h);
  const scale = usePreviewScale();
  const { busy, share } = useWindowShare();
  const canvas = useRef<ViewInstance>(null);

  async function paylas() {
    const result = await share({
      capture: () => captureView(canvas.current, STORY_CIKTI),
      title: 'Hikâyeni paylaş',
      delayMs: LAYOUT_MS,
    });
    paylasimBitti(result, kapat, 'Görsel oluşturulamadı.');
  }

  return (
    <PictureWindow
      veil={0.9}
      kapat={kapat}
      ready={fontsReady && photo.ready && logo.settled && !photo.failed && !busy}
      refusal={photo.failed ? 'Paylaşılamıyor' : undefined}
      spoken="Hikâyeyi görsel olarak paylaş"
      onShare={paylas}
    >
      <View style={[styles.preview, { width: STORY_W * scale, height: STORY_H * scale }]}>
        {photo.failed || !uri ? (
          <Muted style={styles.failure}>
            Hikâye fotoğrafı yüklenemedi. İnternetini kontrol edip tekrar dene.
          </Muted>
        ) : fontsReady && photo.dikey !== null ? (
          <View style={{ transform: [{ scale }] }}>
            <View ref={canvas} collapsable={false}>
              <HikayeGorseli
                {...logo.props}
                uri={uri}
                dikey={photo.dikey}
                magaza={jeweler?.name?.trim() ?? ''}
                baslik={h.baslik}
                etiket={etiket}
                fotoYuklendi={photo.fotoYuklendi}
                fotoHatali={photo.fotoHatali}
              />
            </View>
          </View>
        ) : (
          <Waiting spoken="Yükleniyor" size="large" color={fixed.gold} />
        )}
      </View>
      <Muted style={styles.note}>
        {etiket
          ? 'Fiyat etiketi şu anki fiyatla ve saatiyle görsele yazılır.'
          : 'WhatsApp durumu ve Instagram hikâyesi için 9:16 görsel.'}
      </Muted>
    </PictureWindow>
  );
}

const styles = StyleSheet.create({
  preview: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: '#1a060b',
  },
  failure: { padding: 16, textAlign: 'center', color: fixed.cream },
  note: { fontSize: 12, textAlign: 'center', color: fixed.creamDim },
});
