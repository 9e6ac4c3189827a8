import { type ReactNode, useRef } from 'react';
import { type Animated, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { fixed, serif } from '@/core/theme';
import { Icon } from '@/ui/icon';
import { TanitimMadalyonu } from './medallion';
import type { TanitimSayfasi } from './pages';

interface Props {
  sayfa: TanitimSayfasi;
  sira: number;
  onde: boolean;
  donus: Animated.AnimatedInterpolation<string> | undefined;
  /** Only the title, to leave room for what is being typed below it. */
  yalnizBaslik: boolean;
  /** Something below has to be read: the page moves up for it. */
  sonuGoster: boolean;
  /** Stands under the bullets. */
  children?: ReactNode;
}

const arasinda = (enAz: number, deger: number, enCok: number) =>
  Math.round(Math.max(enAz, Math.min(deger, enCok)));

/** The coin gives way first where there is little room: on small phones, with large text, above the invite step. */
function yerlesim(yukseklik: number, davetli: boolean) {
  const cap = arasinda(76, (yukseklik - (davetli ? 610 : 450)) * 0.62, davetli ? 170 : 210);
  // From one page to the next the coins roll along one line.
  return { cap, ustBosluk: arasinda(0, (yukseklik - 640) * 0.34, 90) };
}

/** Keeps the last word from standing alone on a line. */
const sonuBagla = (metin: string) => metin.replace(/ (\S+)$/, '\u00a0$1');

export function TanitimSayfasiGorunumu(props: Props) {
  const { sayfa, sira, onde, donus, yalnizBaslik, sonuGoster, children } = props;
  const kaydirici = useRef<ScrollView>(null);
  const { width, height, fontScale } = useWindowDimensions();
  const { cap, ustBosluk } = yerlesim(height / fontScale, Boolean(children));
  return (
    <ScrollView
      ref={kaydirici}
      onContentSizeChange={() => sonuGoster && kaydirici.current?.scrollToEnd()}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={{ width }}
      contentContainerStyle={[styles.ic, !yalnizBaslik && { paddingTop: ustBosluk }]}
    >
      <View aria-hidden={!onde} style={styles.sutun}>
        {!yalnizBaslik && <TanitimMadalyonu ikon={sayfa.ikon} sira={sira} cap={cap} donus={donus} />}
        <Text role="heading" maxFontSizeMultiplier={1.6} textBreakStrategy="balanced" style={styles.baslik}>
          {sayfa.baslik}
        </Text>
        {!yalnizBaslik && (
          <>
            <Text textBreakStrategy="balanced" style={styles.metin}>
              {sonuBagla(sayfa.metin)}
            </Text>
            <View style={styles.maddeler}>
              {sayfa.maddeler.map((madde) => (
                <View key={madde} style={styles.madde}>
                  <Icon name="checkmark-circle" size={20} color={fixed.goldBright} />
                  <Text style={styles.maddeYazisi}>{sonuBagla(madde)}</Text>
                </View>
              ))}
            </View>
          </>
        )}
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  ic: { paddingHorizontal: 26, paddingBottom: 14 },
  sutun: { width: '100%', maxWidth: 420, alignSelf: 'center' },
  baslik: {
    marginTop: 22,
    fontFamily: serif,
    fontSize: 29,
    lineHeight: 36,
    color: fixed.cream,
    textAlign: 'center',
  },
  metin: {
    marginTop: 10,
    maxWidth: 320,
    alignSelf: 'center',
    fontSize: 16.5,
    lineHeight: 24,
    color: fixed.creamDim,
    textAlign: 'center',
  },
  // As wide as its longest line, in the middle of the page.
  maddeler: { marginTop: 22, gap: 11, alignSelf: 'center' },
  madde: { flexDirection: 'row', gap: 10 },
  maddeYazisi: { flexShrink: 1, fontSize: 15, lineHeight: 21, color: fixed.cream },
});
