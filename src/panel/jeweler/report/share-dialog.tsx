import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { UYGULAMA_ADI } from '@/core/settings';
import { fixed } from '@/core/theme';
import { closeAfterShare, onayIste } from '@/panel/kit/dialogs';
import { captureView } from '@/platform/media/capture';
import { shareText } from '@/platform/one-share';
import { useKartFontlari } from '@/ui/picture/fonts';
import { Waiting } from '@/ui/waiting';
import { useLogo } from '../pictures/logo';
import { PictureWindow, useWindowShare } from '../pictures/window';
import { RAPOR_W, RaporGorseli } from './picture';
import { type AylikRapor, aylikRaporMetni } from './summary';

const MARGIN = 32;

interface Props {
  ozet: AylikRapor;
  magaza: string;
  logo: string | null | undefined;
  kapat: () => void;
}

export function PaylasModal({ ozet, magaza, logo: logoAddress, kapat }: Props) {
  const fontsReady = useKartFontlari();
  const logo = useLogo(logoAddress, fontsReady);
  const { busy, share } = useWindowShare();
  const scale = Math.min(1, (useWindowDimensions().width - MARGIN) / RAPOR_W);
  const [height, setHeight] = useState(0);
  const picture = useRef<ViewInstance>(null);

  const yaziPaylas = () =>
    shareText(aylikRaporMetni(ozet, magaza || 'Mağazam', UYGULAMA_ADI)).catch(() => undefined);

  async function paylas() {
    const result = await share({ capture: () => captureView(picture.current), title: 'Aylık raporu paylaş' });
    if (result === 'no-sheet') await yaziPaylas();
    if (result === 'image' || result === 'no-sheet') closeAfterShare(kapat);
    else if (result === 'no-picture' || result === 'sheet-failed')
      onayIste(
        'Görsel oluşturulamadı',
        'Rapor yazı olarak paylaşılsın mı?',
        'Yazı olarak paylaş',
        yaziPaylas,
      );
  }

  return (
    <PictureWindow veil={0.88} kapat={kapat} ready={fontsReady && logo.settled && !busy} onShare={paylas}>
      {fontsReady ? (
        <View
          style={[
            styles.box,
            scale < 1 && height > 0 && { height: height * scale },
            { width: RAPOR_W * scale },
          ]}
        >
          <View style={{ transform: [{ scale }] }}>
            <View
              ref={picture}
              collapsable={false}
              onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
            >
              <RaporGorseli {...logo.props} ozet={ozet} magaza={magaza} />
            </View>
          </View>
        </View>
      ) : (
        <Waiting spoken="Yükleniyor" size="large" color={fixed.gold} style={styles.spinner} />
      )}
    </PictureWindow>
  );
}

const styles = StyleSheet.create({
  // A row: a phone would squeeze a column's content into the smaller height, and the picture with it.
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  spinner: { height: 400 },
});
