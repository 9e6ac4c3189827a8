import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { sayiYaz } from '@/core/text/numbers';
import { fixed, serif } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Button } from '@/ui/controls/button';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { useNow } from '@/ui/use-now';
import { hikayeHakKisa } from '../stories/quota';
import type { HikayeHakki } from '../stories/use-stories';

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
  const narrow = useWindowDimensions().width < 360;
  const kisa = hikayeHakKisa(hak, useNow());
  const button = [styles.button, narrow && styles.tight];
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
        <Button
          oneLine
          icon="add"
          label="Ürün ekle"
          disabled={urunEkleKapali}
          dim={{ disabled: 0.5 }}
          onPress={urunEkle}
          style={button}
        />
        {hikayeAcik && (
          <Button
            oneLine
            look="outlined"
            tone="goldDim"
            icon="aperture-outline"
            label="Hikâye paylaş"
            onPress={() => router.navigate('/hikaye-paylas')}
            style={[button, styles.gold]}
          />
        )}
      </View>
      {children}
    </Card>
  );
}

export function HakKutusu(props: { etiket: string; deger: string; alt: string; uyari?: boolean }) {
  const { etiket, deger, alt, uyari = false } = props;
  const { colors } = useTheme();
  const isCount = /^[\d.,/ ]+$/.test(deger);
  return (
    <View accessible style={[styles.box, { backgroundColor: colors.appBg, borderColor: colors.hair }]}>
      <Caption tone="inkFaint" numberOfLines={1} style={styles.boxLabel}>
        {etiket}
      </Caption>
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
  button: { flex: 1, gap: 6, paddingHorizontal: 8 },
  tight: { gap: 4, paddingHorizontal: 5 },
  gold: { borderColor: fixed.gold },
  // Room for the hat of an Â, which a single line would cut off.
  boxLabel: { lineHeight: 17 },
  box: { flex: 1, borderWidth: 1, borderRadius: 14, paddingHorizontal: 12, paddingVertical: 10 },
  figureRoom: { minHeight: 40, justifyContent: 'center' },
  figure: { fontFamily: serif, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
