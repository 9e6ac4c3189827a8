import { Image, StyleSheet, Text, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';
import { gorsel } from '@/core/api/images';
import { trackJeweler } from '@/core/api/public';
import type { RehberKuyumcusu } from '@/core/members/types';
import { telVarMi, waHedef } from '@/core/text/phone';
import { faded, fixed, serif } from '@/core/theme';
import { HikayeHalkasi, halkaIcCap } from '@/stories/ring';
import { Press } from '@/ui/controls/press';
import { FittingText } from '@/ui/text/fitting-text';
import { LogoCircle } from '../list/logo';
import { magazayiAc } from '../open-store';
import { iletisim } from '../store/actions';
import type { Slayt } from './slides';

const LOGO = 42;
/** A slide's height is fixed: its texts can grow only so far. */
const MAX_SCALE = 1.2;

interface Props {
  s: Slayt;
  en: number;
  boy: number;
  /** The jeweler has a story that was not seen yet. */
  hikaye: boolean;
}

/** One slide. The buttons lie on the slide's own button, not inside it, so that a screen reader reaches each. */
export function Banner({ s: { shop, foto }, en, boy, hikaye }: Props) {
  const premium = shop.tier === 'premium';
  const circle = { shop, ground: '#fff', letter: styles.monogram };
  return (
    <View style={[styles.slide, { width: en, height: boy }]}>
      <Press
        spoken={`Öne çıkan kuyumcu: ${shop.name}${hikaye ? ', yeni hikâyesi var' : ''}. Mağazayı aç`}
        onPress={() => magazayiAc(shop.id)}
        style={StyleSheet.absoluteFill}
      >
        {foto ? (
          <Image source={{ uri: gorsel(foto, 600) }} resizeMode="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <View style={styles.plain}>
            {!!shop.logo && (
              <Image source={{ uri: gorsel(shop.logo, 300) }} resizeMode="contain" style={styles.largeLogo} />
            )}
          </View>
        )}
        <Shade width={en} height={boy} />
      </Press>
      <View style={[styles.badge, premium ? styles.premium : styles.member]}>
        <Text
          maxFontSizeMultiplier={MAX_SCALE}
          style={[styles.badgeText, { color: premium ? fixed.bordo : fixed.cream }]}
        >
          {premium ? '★ PREMIUM' : 'ÜYE'}
        </Text>
      </View>
      <View style={styles.bottom}>
        <View style={styles.identity}>
          {hikaye ? (
            <HikayeHalkasi boy={LOGO} koyu>
              <LogoCircle {...circle} size={halkaIcCap(LOGO)} />
            </HikayeHalkasi>
          ) : (
            !!(shop.logo && foto) && <LogoCircle {...circle} size={LOGO} border={styles.logoBorder} />
          )}
          <Text numberOfLines={1} maxFontSizeMultiplier={MAX_SCALE} style={styles.name}>
            {shop.name}
          </Text>
        </View>
        <Buttons shop={shop} />
      </View>
    </View>
  );
}

/** Darkens the lower part for the light text. */
function Shade({ width, height }: { width: number; height: number }) {
  return (
    <View aria-hidden style={styles.shade}>
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient id="ocAlt" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#000" stopOpacity={0.2} />
            <Stop offset="0.4" stopColor="#000" stopOpacity={0} />
            <Stop offset="1" stopColor="#1e080e" stopOpacity={0.92} />
          </LinearGradient>
        </Defs>
        <Rect width={width} height={height} fill="url(#ocAlt)" />
      </Svg>
    </View>
  );
}

function Buttons({ shop }: { shop: RehberKuyumcusu }) {
  const { id, name, tel, whatsapp } = shop;
  const { ara, yaz } = iletisim(shop, (action) => trackJeweler(id, action));
  return (
    <View style={styles.buttons}>
      {waHedef(whatsapp, tel) !== null && (
        <Contact
          text="WhatsApp"
          label={`${name} WhatsApp`}
          color="#fff"
          ground={fixed.whatsapp}
          onPress={() => yaz()}
        />
      )}
      {telVarMi(tel) && (
        <Contact
          text="Ara"
          label={`${name} ara`}
          color={fixed.bordo}
          ground={fixed.goldBright}
          onPress={ara}
        />
      )}
      <Press role="link" hitSlop={8} onPress={() => magazayiAc(id)} style={styles.link}>
        <FittingText
          maxFontSizeMultiplier={MAX_SCALE}
          style={[styles.buttonText, { color: fixed.goldBright }]}
        >
          Mağazayı gör ›
        </FittingText>
      </Press>
    </View>
  );
}

interface ContactProps {
  text: string;
  label: string;
  color: string;
  ground: string;
  onPress: () => void;
}

function Contact({ text, label, color, ground, onPress }: ContactProps) {
  return (
    <Press spoken={label} hitSlop={6} onPress={onPress} style={[styles.button, { backgroundColor: ground }]}>
      <Text maxFontSizeMultiplier={MAX_SCALE} style={[styles.buttonText, { color }]}>
        {text}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  slide: { backgroundColor: fixed.bordo2, overflow: 'hidden' },
  plain: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: fixed.bordo },
  largeLogo: { width: '34%', height: '52%', marginBottom: '14%', borderRadius: 14 },
  shade: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  badge: {
    position: 'absolute',
    top: 12,
    left: 12,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 999,
    borderWidth: 1,
    pointerEvents: 'none',
  },
  premium: { backgroundColor: fixed.goldBright, borderColor: fixed.goldBright },
  member: { backgroundColor: 'rgba(0,0,0,0.4)', borderColor: faded(fixed.cream, 0.5) },
  badgeText: { fontSize: 10, fontWeight: '800', letterSpacing: 0.8 },
  bottom: { position: 'absolute', left: 14, right: 14, bottom: 14, gap: 9, pointerEvents: 'box-none' },
  identity: { flexDirection: 'row', alignItems: 'center', gap: 10, pointerEvents: 'none' },
  logoBorder: { borderWidth: 2, borderColor: fixed.goldBright },
  monogram: { fontFamily: serif, fontSize: 16, color: fixed.bordo },
  name: {
    flexShrink: 1,
    fontFamily: serif,
    fontSize: 19,
    fontWeight: '700',
    color: fixed.cream,
    // The veil is still thin at the name's height, and a photo may be light.
    textShadowColor: 'rgba(30, 8, 14, 0.85)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8, pointerEvents: 'box-none' },
  button: { minHeight: 32, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 999 },
  link: { flexShrink: 1, minHeight: 32, justifyContent: 'center', marginLeft: 'auto' },
  buttonText: { fontSize: 13, fontWeight: '700' },
});
