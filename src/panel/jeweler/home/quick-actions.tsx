import { StyleSheet, View } from 'react-native';
import { useProfilPaylas } from '@/directory/business-card/use-share';
import { magazayiAc } from '@/directory/open-store';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Press } from '@/ui/controls/press';
import { Icon, type IconName } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

interface HizliIs {
  k: string;
  ad: string;
  alt: string;
  ikon: IconName;
  git: () => void;
}

export function HizliIsler({ vitrinVar, vitrinAc }: { vitrinVar: boolean; vitrinAc: () => void }) {
  const { jeweler, shops } = useApp();
  const { colors } = useTheme();
  const { paylas, kart } = useProfilPaylas();
  const dukkan = jeweler && shops.find(({ id }) => id === String(jeweler.id));

  const isler: HizliIs[] = [];
  if (vitrinVar)
    isler.push({ k: 'urun', ad: 'Ürün ekle', alt: 'Vitrin', ikon: 'diamond-outline', git: vitrinAc });
  if (dukkan && dukkan.tier !== 'yok')
    isler.push(
      { k: 'kart', ad: 'Kartvizit', alt: 'Gönder', ikon: 'card-outline', git: () => paylas(dukkan) },
      { k: 'magaza', ad: 'Mağazam', alt: 'Önizle', ikon: 'eye-outline', git: () => magazayiAc(dukkan.id) },
    );
  if (isler.length === 0) return null;

  return (
    <View style={styles.row}>
      {isler.map(({ k, ad, alt, ikon, git }) => (
        <Press
          key={k}
          spoken={`${ad}, ${alt}`}
          onPress={git}
          style={[styles.tile, { backgroundColor: colors.card, borderColor: colors.hair }]}
        >
          <Icon name={ikon} size={22} color={colors.accent} />
          <FittingText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.title, { color: colors.ink }]}>
            {ad}
          </FittingText>
          <PanelText tone="inkFaint" style={styles.detail}>
            {alt}
          </PanelText>
        </Press>
      ))}
      {kart}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  tile: {
    flex: 1,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 16,
    paddingHorizontal: 6,
    paddingVertical: 13,
  },
  title: { alignSelf: 'stretch', marginTop: 6, fontSize: 13.5, fontWeight: '700', textAlign: 'center' },
  detail: { marginTop: 1, fontSize: 11.5 },
});
