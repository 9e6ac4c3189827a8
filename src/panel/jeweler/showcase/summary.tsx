import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { sayiYaz } from '@/core/text/numbers';
import { fixed, serif } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Card } from '@/ui/card';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import type { HikayeHakki } from '../stories/use-stories';
import { hikayeHakKisa } from './rules';

interface VitrinSayilari {
  sayi: number;
  /** Absent where the server names no limit. */
  sinir?: number;
  sinirsiz: boolean;
  yayinda: number;
}

interface Props {
  urun: VitrinSayilari | null;
  hikayeAcik: boolean;
  hak: HikayeHakki | null;
  urunEkle: () => void;
  urunEkleKapali: boolean;
  children?: ReactNode;
}

function vitrinKutusu(urun: VitrinSayilari | null) {
  if (!urun) return { deger: '—', alt: 'ürün' };
  const { sayi, sinir, sinirsiz, yayinda } = urun;
  if (sinirsiz) return { deger: sayiYaz(sayi), alt: 'ürün · sınırsız vitrin' };
  const alt = `ürün · ${sayiYaz(yayinda)} yayında`;
  if (sinir === undefined) return { deger: sayiYaz(sayi), alt };
  return { deger: `${sayiYaz(sayi)}/${sayiYaz(sinir)}`, alt, uyari: sayi >= sinir };
}

export function VitrinOzeti({ urun, hikayeAcik, hak, urunEkle, urunEkleKapali, children }: Props) {
  const { colors } = useApp();
  const narrow = useWindowDimensions().width < 360;
  const kisa = hikayeHakKisa(hak);
  const label = (text: string, color: string) => (
    <View style={styles.labelRoom}>
      <FittingText
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[panelStyles.bold, { color, fontSize: narrow ? 12.5 : 14 }]}
      >
        {text}
      </FittingText>
    </View>
  );
  return (
    <Card title="Vitrinim">
      <View style={styles.row}>
        <HakKutusu etiket="VİTRİN" {...vitrinKutusu(urun)} />
        {hikayeAcik && (
          <HakKutusu
            etiket="HİKÂYE"
            deger={kisa?.deger ?? '—'}
            alt={kisa?.alt ?? 'bugünkü hakkın'}
            uyari={kisa?.dolu}
          />
        )}
      </View>
      <View style={styles.row}>
        <Pressable
          role="button"
          disabled={urunEkleKapali}
          onPress={urunEkle}
          style={({ pressed }) => [styles.button, styles.filled, (pressed || urunEkleKapali) && styles.half]}
        >
          <Icon name="add" size={narrow ? 15 : 17} color={fixed.cream} />
          {label('Ürün ekle', fixed.cream)}
        </Pressable>
        {hikayeAcik && (
          <Pressable
            role="button"
            onPress={() => router.navigate('/hikaye-paylas')}
            style={({ pressed }) => [
              styles.button,
              styles.outlined,
              narrow && styles.tight,
              pressed && styles.half,
            ]}
          >
            <Icon name="aperture-outline" size={narrow ? 14 : 16} color={colors.goldDim} />
            {label('Hikâye paylaş', colors.goldDim)}
          </Pressable>
        )}
      </View>
      {children}
    </Card>
  );
}

export function HakKutusu(props: { etiket: string; deger: string; alt: string; uyari?: boolean }) {
  const { etiket, deger, alt, uyari = false } = props;
  const { colors } = useApp();
  const isCount = /^[\d.,/ ]+$/.test(deger);
  return (
    <View accessible style={[styles.box, { backgroundColor: colors.appBg, borderColor: colors.hair }]}>
      <PanelText tone="inkFaint" numberOfLines={1} style={styles.boxLabel}>
        {etiket}
      </PanelText>
      <View style={styles.figureRoom}>
        <FittingText
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[styles.figure, { fontSize: isCount ? 26 : 20, color: uyari ? colors.down : colors.accent }]}
        >
          {deger}
        </FittingText>
      </View>
      <PanelText tone={uyari ? 'down' : 'inkDim'} numberOfLines={2} style={panelStyles.rowDetail}>
        {alt}
      </PanelText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: {
    flex: 1,
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 14,
    paddingHorizontal: 8,
  },
  filled: { backgroundColor: fixed.bordo, borderColor: fixed.bordo },
  outlined: { borderColor: fixed.gold },
  tight: { gap: 4 },
  half: { opacity: 0.5 },
  labelRoom: { flexShrink: 1 },
  box: { flex: 1, borderWidth: 1, borderRadius: 14, paddingHorizontal: 12, paddingVertical: 10 },
  boxLabel: { fontSize: 10.5, fontWeight: '700', letterSpacing: 1 },
  figureRoom: { minHeight: 40, justifyContent: 'center' },
  figure: { fontFamily: serif, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
