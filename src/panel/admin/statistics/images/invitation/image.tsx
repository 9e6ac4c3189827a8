import { StyleSheet, View } from 'react-native';
import { faded, fixed } from '@/core/theme';
import {
  anaMesaj,
  anaSayiYaz,
  buyuk,
  MAGAZA_SATIRI,
  SITE,
  SON_SATIR_ALT,
  tarihYaz,
  UYGULAMA_ADI,
} from '@/ui/picture/canvas';
import { useKartFontlari } from '@/ui/picture/fonts';
import { FittingYazi, Yazi } from '@/ui/picture/text';
import { Canvas, OZELLIKLER, Seal } from '../paint';
import type { StoryProps } from '../story-props';
import { Zemin } from './ground';
import { Telefon } from './phone';
import { Plaka } from './plate';

const { bordo2, cream, goldBright } = fixed;

/** "Sen de Katıl": the count on a golden plate, over a phone with today's price. */
export function Davet(props: StoryProps) {
  useKartFontlari();
  return (
    <Canvas ground={bordo2}>
      <Zemin />
      <Plaka metin={anaSayiYaz(props)} mesaj={anaMesaj(props)} />
      <FittingYazi minScale={0.85} style={styles.call}>
        <Yazi style={styles.join}>Sen de katıl</Yazi> — altın fiyatları cebinde.
      </FittingYazi>
      <Telefon gram={props.gramSatis} />
      <View style={styles.features}>
        {OZELLIKLER.map((feature) => (
          <View key={feature} style={styles.pill}>
            <View style={styles.diamond} />
            <Yazi numberOfLines={1} style={styles.feature}>
              {feature}
            </Yazi>
          </View>
        ))}
      </View>
      <View style={[styles.across, styles.brand]}>
        <Seal size={30} style={styles.seal} />
        <View>
          <Yazi style={styles.name}>{UYGULAMA_ADI}</Yazi>
          <Yazi style={styles.date}>{buyuk(tarihYaz(props.tarih))}</Yazi>
        </View>
      </View>
      <FittingYazi minScale={0.85} style={styles.stores}>
        {MAGAZA_SATIRI}
      </FittingYazi>
      <View style={[styles.across, styles.web]}>
        <View style={styles.webPill}>
          <Yazi numberOfLines={1} style={styles.site}>
            {SITE}
          </Yazi>
        </View>
      </View>
    </Canvas>
  );
}

const styles = StyleSheet.create({
  call: {
    position: 'absolute',
    top: 228,
    left: 16,
    right: 16,
    fontFamily: 'KartSerifItalik',
    fontSize: 19.5,
    lineHeight: 24,
    textAlign: 'center',
    color: cream,
    textShadowColor: 'rgba(22,4,10,0.55)',
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 6,
  },
  join: { color: goldBright },
  features: {
    position: 'absolute',
    top: 262,
    left: 158,
    right: 18,
    height: 156,
    justifyContent: 'center',
    gap: 10,
  },
  pill: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: faded(fixed.goldBright, 0.55),
    borderRadius: 15,
    backgroundColor: 'rgba(26,5,10,0.32)',
  },
  diamond: { width: 5, height: 5, backgroundColor: goldBright, transform: [{ rotate: '45deg' }] },
  feature: { fontSize: 12.5, lineHeight: 16, fontWeight: '700', color: cream },
  across: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  brand: { top: 428, gap: 9 },
  seal: { borderWidth: 1, borderColor: faded(fixed.goldBright, 0.75) },
  name: { fontFamily: 'KartSerif', fontSize: 16.5, lineHeight: 19, letterSpacing: 0.2, color: cream },
  date: {
    fontFamily: 'KartCinzel',
    fontSize: 9,
    lineHeight: 12,
    letterSpacing: 1.6,
    color: goldBright,
    fontVariant: ['tabular-nums'],
  },
  stores: {
    position: 'absolute',
    top: 464,
    left: 18,
    right: 18,
    fontSize: 12.5,
    lineHeight: 16,
    fontWeight: '700',
    letterSpacing: 0.3,
    textAlign: 'center',
    color: cream,
  },
  web: { top: SON_SATIR_ALT - 26 },
  webPill: {
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1.2,
    borderColor: goldBright,
    borderRadius: 12,
    backgroundColor: 'rgba(26,5,10,0.3)',
  },
  site: { fontFamily: 'KartMono', fontSize: 13.5, lineHeight: 17, letterSpacing: 0.2, color: goldBright },
});
