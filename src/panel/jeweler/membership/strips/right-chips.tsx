import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { serif } from '@/core/theme';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import type { HakCipi } from '../rights';
import { Pane } from './pane';

const ICONS = { vitrin: 'diamond-outline', hikaye: 'aperture-outline', calisan: 'people-outline' } as const;
const LEADS_TO = { vitrin: 'Vitrin sekmesini aç', hesap: 'Çalışan hesaplarını aç (Hesap)' };
const ONE_LINE = 11;
const EN_SPACE = '\u2002';
const WORD_JOINER = '\u2060';

interface Props {
  cipler: HakCipi[];
  vitrinSekmesi: boolean;
  git: (sekme: HakCipi['hedef']) => void;
}

export function RightChips({ cipler, vitrinSekmesi, git }: Props) {
  const { colors } = useTheme();
  const { width, fontScale } = useWindowDimensions();
  const roomForIcons = width >= (fontScale >= 1.15 ? 400 : 360);
  return (
    <View style={styles.row}>
      {cipler.map(({ k, etiket, deger, uyari, okunan, hedef }) => (
        <Pane
          key={k}
          spoken={okunan}
          link={
            hedef === 'hesap' || vitrinSekmesi
              ? { spoken: LEADS_TO[hedef], open: () => git(hedef) }
              : undefined
          }
          style={[styles.chip, uyari && { borderColor: colors.down }]}
        >
          {roomForIcons && <Icon name={ICONS[k]} size={14} color={colors.goldDim} />}
          <FittingText
            numberOfLines={etiket.length + deger.length <= ONE_LINE ? 1 : 2}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            style={[styles.label, { color: colors.inkDim }]}
          >
            {etiket + EN_SPACE}
            <PanelText tone={uyari ? 'down' : 'accent'} style={styles.value}>
              {deger.replace('/', `/${WORD_JOINER}`)}
            </PanelText>
          </FittingText>
        </Pane>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  chip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 42,
    borderRadius: 14,
    paddingHorizontal: 6,
    paddingVertical: 4,
  },
  label: { flexShrink: 1, fontSize: 12, fontWeight: '600', textAlign: 'center' },
  value: { fontFamily: serif, fontSize: 14.5, fontWeight: '700' },
});
