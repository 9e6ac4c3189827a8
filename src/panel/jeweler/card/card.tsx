import { useState } from 'react';
import { Image, type LayoutChangeEvent, Text, useWindowDimensions, View } from 'react-native';
import { UYGULAMA_ADI } from '@/core/settings';
import { muhurHarfi } from '@/core/text/initials';
import { trBuyuk } from '@/core/text/turkish';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { Press } from '@/ui/controls/press';
import { useKartFontlari } from '@/ui/picture/fonts';
import { Yazi } from '@/ui/picture/text';
import { usePicture } from '@/ui/picture/use-picture';
import { FittingText } from '@/ui/text/fitting-text';
import { type UyeKartiVerisi, uyeKartiErisim } from '../membership/status';
import { KartZemini } from './background';
import { KART_ORAN } from './size';
import { cardStyles, metalOf } from './styles';

interface Props {
  veri: UyeKartiVerisi;
  /** Without it the card takes its parent's width, and its texts follow the phone's font size. */
  genislik?: number;
  olcek?: number;
  onPress?: () => void;
  /** Added to what a screen reader says of the button. */
  erisimEki?: string;
}

/** The digital member card: gold for premium members, silver for all others. */
export function UyeKarti({ veri, genislik, olcek = 1, onPress, erisimEki }: Props) {
  const { ad, no, tur, kalan, seviye, bitis } = veri;
  const { uri, onError } = usePicture(veri.logo || undefined);
  const fontsReady = useKartFontlari();
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState<number | null>(null);
  const free = genislik === undefined;
  const width = genislik ?? measured ?? Math.max(0, window.width - 32);
  const narrow = width < 340;
  const styles = cardStyles({ tur, seviye, scale: olcek, narrow, fontsReady });
  const font = { allowFontScaling: free, maxFontSizeMultiplier: MAX_FONT_SCALE };

  function measure({ nativeEvent }: LayoutChangeEvent) {
    const whole = Math.round(nativeEvent.layout.width);
    if (free && whole > 0) setMeasured(whole);
  }

  const face = (
    <View onLayout={measure} style={[styles.body, { minHeight: width / KART_ORAN }]}>
      <KartZemini desenRenk={metalOf(tur).pattern} />
      <View pointerEvents="none" style={styles.frame} />
      <View style={styles.top}>
        <View style={styles.shrinking}>
          <Yazi numberOfLines={narrow ? 2 : 1} style={styles.appName}>
            {trBuyuk(UYGULAMA_ADI)}
          </Yazi>
          <Text {...font} numberOfLines={1} style={styles.kind}>
            {tur === 'kayit' ? 'Rehber Kaydı' : 'Dijital Üye Kartı'}
          </Text>
        </View>
        <View style={styles.marks}>
          {tur !== 'kayit' && (
            <View style={styles.badge}>
              <Text {...font} style={styles.badgeText}>
                {tur === 'premium' ? '★ PREMIUM' : 'ÜYE'}
              </Text>
            </View>
          )}
          {kalan !== null && (
            <View style={seviye !== 'normal' && styles.pill}>
              <Text {...font} numberOfLines={1} style={seviye === 'normal' ? styles.left : styles.pillText}>
                {kalan}
              </Text>
            </View>
          )}
        </View>
      </View>
      <View style={styles.middle}>
        <View style={styles.tileShadow}>
          <View style={styles.tile}>
            {uri ? (
              <Image source={{ uri }} onError={onError} resizeMode="contain" style={styles.logo} />
            ) : (
              <Text {...font} style={styles.letter}>
                {muhurHarfi(ad)}
              </Text>
            )}
          </View>
        </View>
        <FittingText {...font} numberOfLines={2} style={styles.name}>
          {ad}
        </FittingText>
      </View>
      <View style={styles.bottom}>
        <View style={styles.shrinking}>
          <Text {...font} style={styles.label}>
            ÜYE NO
          </Text>
          <FittingText {...font} style={styles.number}>
            {no}
          </FittingText>
        </View>
        {bitis !== null && (
          <View style={styles.end}>
            <Text {...font} style={styles.label}>
              BİTİŞ
            </Text>
            <Text {...font} numberOfLines={1} style={styles.date}>
              {bitis}
            </Text>
          </View>
        )}
      </View>
    </View>
  );

  const label = uyeKartiErisim(veri);
  const wrapper = [styles.shadow, { width: genislik }];
  return onPress ? (
    <Press
      spoken={erisimEki ? `${label}. ${erisimEki}` : label}
      dim={{ pressed: 0.9 }}
      onPress={onPress}
      style={wrapper}
    >
      {face}
    </Press>
  ) : (
    <View accessible role="img" aria-label={label} style={wrapper}>
      {face}
    </View>
  );
}
