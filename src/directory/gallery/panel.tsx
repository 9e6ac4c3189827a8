import { StyleSheet, Text, View } from 'react-native';
import type { VitrinUrunu } from '@/core/members/showcase';
import { tlOkunan } from '@/core/text/spoken';
import { fixed, palette, serif } from '@/core/theme';
import { Button } from '@/ui/controls/button';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { BoundedText } from '@/ui/text/bounded-text';
import { FittingText } from '@/ui/text/fitting-text';
import { begeniEtiketi } from '../showcase/texts';

/** Without the bottom inset. */
export const PANEL_HEIGHT = 150;
/** The panel keeps its height, so its texts can grow only so far. */
const LARGEST = 1.25;
/**
 * Up to so many letters a text shrinks to fit its line. A longer one, as the sentence that a member writes in a price's
 * place, would shrink until nobody could read it.
 */
const SHORT = 18;

/** The gallery decides nothing: what is said of a product and done with it comes from the showcase. */
export interface UrunIslemleri {
  fiyat(urun: VitrinUrunu): string | null;
  fiyatNotu?(urun: VitrinUrunu): string | null;
  detay(urun: VitrinUrunu): string;
  begendim(urun: VitrinUrunu): boolean;
  begeniSayisi(urun: VitrinUrunu): number;
  begen(urun: VitrinUrunu): void;
  sor(urun: VitrinUrunu): void;
  /** Absent for a shop without a phone. */
  ara?(): void;
}

export function UrunPaneli({
  urun,
  inset,
  islemler,
}: {
  urun: VitrinUrunu;
  inset: number;
  islemler: UrunIslemleri;
}) {
  const fiyat = islemler.fiyat(urun);
  const fiyatNotu = islemler.fiyatNotu?.(urun);
  const detay = islemler.detay(urun);
  const begendim = islemler.begendim(urun);
  const sayi = islemler.begeniSayisi(urun);
  const { ara } = islemler;
  const Name = urun.name.length > SHORT ? BoundedText : FittingText;
  return (
    <View style={[styles.panel, { height: PANEL_HEIGHT + inset, paddingBottom: inset + 12 }]}>
      <View style={styles.facts}>
        <View style={styles.names}>
          <Name role="heading" numberOfLines={1} maxFontSizeMultiplier={LARGEST} style={styles.name}>
            {urun.name}
          </Name>
          {!!detay && (
            <Text numberOfLines={1} maxFontSizeMultiplier={LARGEST} style={styles.detail}>
              {detay}
            </Text>
          )}
        </View>
        {!!fiyat && (
          <View style={styles.prices}>
            {fiyat.length > SHORT ? (
              <BoundedText
                numberOfLines={3}
                maxFontSizeMultiplier={LARGEST}
                style={[styles.price, styles.sentence]}
              >
                {fiyat}
              </BoundedText>
            ) : (
              <FittingText
                aria-label={tlOkunan(fiyat, String)}
                maxFontSizeMultiplier={LARGEST}
                style={styles.price}
              >
                {fiyat}
              </FittingText>
            )}
            {!!fiyatNotu && (
              <FittingText maxFontSizeMultiplier={LARGEST} style={styles.note}>
                {fiyatNotu}
              </FittingText>
            )}
          </View>
        )}
      </View>
      <View style={styles.buttons}>
        <Press
          spoken={begeniEtiketi(begendim, sayi)}
          aria-selected={begendim}
          onPress={() => islemler.begen(urun)}
          style={[styles.button, styles.like]}
        >
          <Icon
            name={begendim ? 'heart' : 'heart-outline'}
            size={22}
            color={begendim ? fixed.heart : fixed.bordo}
          />
          {sayi > 0 && (
            <Text maxFontSizeMultiplier={LARGEST} style={styles.count}>
              {sayi}
            </Text>
          )}
        </Press>
        <Button
          look="whatsapp"
          icon="logo-whatsapp"
          label="WhatsApp'tan sor"
          oneLine
          onPress={() => islemler.sor(urun)}
          style={styles.ask}
        />
        {ara && (
          <Press spoken="Kuyumcuyu ara" onPress={() => ara()} style={[styles.button, styles.call]}>
            <Icon name="call" size={19} color="#fff" />
          </Press>
        )}
      </View>
    </View>
  );
}

// Light in both looks, as a jeweler's tray is.
const { ink, inkDim, hair, appBg, goldDim } = palette.light;

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: 16,
    paddingTop: 8,
    gap: 6,
    backgroundColor: appBg,
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
  },
  facts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1, gap: 3 },
  name: { fontFamily: serif, fontSize: 22, fontWeight: '700', color: ink },
  detail: { fontSize: 12.5, color: inkDim },
  prices: { maxWidth: '50%', gap: 3 },
  price: {
    fontSize: 22,
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: goldDim,
    textAlign: 'right',
  },
  sentence: { fontSize: 13.5, lineHeight: 17 },
  note: { fontSize: 11.5, color: inkDim, textAlign: 'right' },
  buttons: { flexDirection: 'row', gap: 8 },
  button: {
    height: 48,
    minWidth: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
  like: { borderWidth: 1, borderColor: hair, backgroundColor: '#fff' },
  count: { fontSize: 14, fontWeight: '700', fontVariant: ['tabular-nums'], color: fixed.bordo },
  ask: { flex: 1 },
  call: { backgroundColor: fixed.bordo },
});
