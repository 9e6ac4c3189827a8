import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { fixed, type Palette } from '@/core/theme';
import { paylasiliyor } from '@/platform/one-share';
import { SABLONLAR } from '@/prices/cards/price-card';
import { useApp } from '@/shell/state/use-app';
import { BottomSheet } from '@/ui/sheet/bottom-sheet';
import { useStore } from '@/ui/use-store';
import { BEKLIYOR, ILK_ORAN, type Preview, PreviewedCard } from './preview';
import type { TemplateChoice } from './template';

interface Props {
  acik: boolean;
  kapat: () => void;
  sablon: TemplateChoice;
  /** Is given the picture on the sheet; it fails when there is none to be had. */
  paylas: (resim: () => Promise<string>) => void;
}

/** Where a jeweler sees the card and chooses its look before sharing it. */
export function TemplateSheet({ acik, kapat, sablon, paylas }: Props) {
  const { colors, buyukYazi } = useApp();
  const [onizleme, setOnizleme] = useState<Preview>(BEKLIYOR);
  const [oran, setOran] = useState(ILK_ORAN);
  const suruyor = useStore(paylasiliyor);
  const bekliyor = onizleme.durum === 'bekliyor' || suruyor;
  const bas = () =>
    paylas(async () => {
      if (onizleme.durum !== 'hazir') throw new Error('The card could not be captured');
      return onizleme.adres;
    });
  return (
    <>
      {acik && <PreviewedCard sablon={sablon.id} onPreview={setOnizleme} onRatio={setOran} />}
      <BottomSheet open={acik} onClose={kapat} scroll={false} title="Fiyatları paylaş">
        <PreviewBox onizleme={onizleme} oran={oran} sablon={sablon.id} colors={colors} />
        <Chips sablon={sablon} colors={colors} buyukYazi={buyukYazi} />
        <Pressable
          accessibilityRole="button"
          aria-label="Paylaş"
          aria-busy={bekliyor}
          disabled={bekliyor}
          onPress={bas}
          style={({ pressed }) => [styles.paylas, (bekliyor || pressed) && styles.soluk]}
        >
          {bekliyor ? (
            <ActivityIndicator color={fixed.cream} />
          ) : (
            <Text style={[styles.paylasYazi, buyukYazi && styles.buyukPaylas]}>Paylaş</Text>
          )}
        </Pressable>
      </BottomSheet>
    </>
  );
}

const secilen = (id: string | null) => SABLONLAR.find((her) => her.id === id) ?? SABLONLAR[0]!;

interface BoxProps {
  onizleme: Preview;
  oran: number;
  sablon: string | null;
  colors: Palette;
}

function PreviewBox({ onizleme, oran, sablon, colors }: BoxProps) {
  return (
    <View style={[styles.kutu, { backgroundColor: colors.appBg2, borderColor: colors.hair }]}>
      {onizleme.durum === 'hazir' ? (
        <ScrollView contentContainerStyle={styles.kutuIci}>
          <Image
            source={{ uri: onizleme.adres }}
            accessible
            accessibilityRole="image"
            aria-label={`Paylaşılacak kartın önizlemesi, ${secilen(sablon).ad} şablonu`}
            resizeMode="contain"
            style={[styles.resim, { aspectRatio: oran }]}
          />
        </ScrollView>
      ) : (
        <ActivityIndicator color={colors.accent} style={styles.bekleme} />
      )}
    </View>
  );
}

/** So much of the row stays in sight before the chosen template. */
const ONCEKI_PAYI = 60;

function Chips({
  sablon,
  colors,
  buyukYazi,
}: {
  sablon: TemplateChoice;
  colors: Palette;
  buyukYazi: boolean;
}) {
  const { id: secili } = secilen(sablon.id);
  const sira = useRef<ScrollView>(null);
  const [acilista] = useState(secili);
  // The last choice may lie beyond the edge.
  const goster = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    sira.current?.scrollTo({ x: Math.max(0, layout.x - ONCEKI_PAYI), animated: false });
  return (
    <ScrollView
      ref={sira}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label="Kart şablonu"
      style={styles.sira}
      contentContainerStyle={styles.siraIci}
    >
      {SABLONLAR.map(({ id, ad }) => (
        <Pressable
          key={id}
          role="radio"
          aria-checked={id === secili}
          onLayout={id === acilista ? goster : undefined}
          onPress={() => sablon.sec(id)}
          style={[
            styles.sablon,
            id === secili
              ? { backgroundColor: fixed.bordo, borderColor: fixed.bordo }
              : { backgroundColor: colors.card, borderColor: colors.hair },
          ]}
        >
          <Text
            style={[
              styles.sablonYazi,
              buyukYazi && styles.buyukSablon,
              { color: id === secili ? fixed.cream : colors.accent },
            ]}
          >
            {ad}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // It gives way on a low screen, so that the buttons under it stay in sight.
  kutu: { height: 430, flexShrink: 1, borderRadius: 16, borderWidth: 1, overflow: 'hidden' },
  kutuIci: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  resim: { width: '92%', maxWidth: 300 },
  bekleme: { flex: 1 },
  // To the sheet's edges: a cut chip shows that there are more.
  sira: { flexGrow: 0, flexShrink: 0, marginHorizontal: -18 },
  siraIci: { gap: 8, paddingHorizontal: 18 },
  sablon: {
    minHeight: 42,
    justifyContent: 'center',
    borderRadius: 21,
    borderWidth: 1,
    paddingHorizontal: 16,
  },
  sablonYazi: { fontSize: 13.5, fontWeight: '700' },
  buyukSablon: { fontSize: 17 },
  paylas: {
    height: 50,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: fixed.bordo,
  },
  soluk: { opacity: 0.6 },
  paylasYazi: { fontSize: 16, fontWeight: '700', color: fixed.cream },
  buyukPaylas: { fontSize: 20 },
});
