import { ScrollView, StyleSheet, Text, type TextProps, View } from 'react-native';
import { fixed } from '@/core/theme';
import { PanelText } from '@/panel/kit/text';
import { Chip, Choices } from '@/ui/controls/chip';
import { SwitchRow } from '@/ui/controls/switch-row';
import type { StoryProps } from '../images/story-props';
import { STORY_SABLONLARI } from '../images/templates';
import { istSayi } from '../numbers';
import { GONDERI, type ShareChoices } from './use-choices';

const TEMPLATES = [
  { id: GONDERI, ad: 'Gönderi', ratio: '4:5' },
  ...STORY_SABLONLARI.map(({ id, ad }) => ({ id, ad, ratio: '9:16' })),
];

const KIPLER = [
  { key: 'toplam', label: 'Bugüne kadar indiren' },
  { key: 'aktif', label: 'Son 30 günde kullanan' },
] as const;

export function TemplateChips({ choices: { sablon, choose } }: { choices: ShareChoices }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.templates}
    >
      {TEMPLATES.map(({ id, ad, ratio }) => (
        <Chip
          key={id}
          role="radio"
          look="gold"
          label={ad}
          selected={id === sablon}
          after={<Text style={[styles.ratio, id === sablon && styles.onGold]}>{ratio}</Text>}
          onPress={() => choose(id)}
        />
      ))}
    </ScrollView>
  );
}

interface FigureChoicesProps {
  choices: ShareChoices;
  /** Only a detailed measurement knows the users of the last 30 days. */
  detailed: boolean;
  story: StoryProps;
}

export function FigureChoices({ choices, detailed, story }: FigureChoicesProps) {
  const { kip, setKip, yuvarla, setYuvarla } = choices;
  const exact = story.kip === 'aktif' ? story.aktif30g : story.toplam;
  const rounding = `Yuvarla (1.200+)${story.yuvarlandi ? `   ${istSayi(exact)} → ${istSayi(story.anaSayi)}+` : ''}`;
  return (
    <View style={styles.figures}>
      {detailed ? (
        <Choices even look="soft" label="Hangi sayı" options={KIPLER} value={kip} onChange={setKip} />
      ) : (
        <Hint>Sayı: bugüne kadar indiren (aylık sayı için ↻ Yenile)</Hint>
      )}
      <SwitchRow label={rounding} value={yuvarla} onChange={setYuvarla} />
    </View>
  );
}

export function Hint({ style, ...props }: TextProps) {
  return <PanelText {...props} style={[styles.hint, style]} />;
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: -16 },
  templates: { gap: 6, paddingHorizontal: 16 },
  ratio: { fontSize: 10.5, fontWeight: '600', color: fixed.cream },
  onGold: { color: fixed.bordo2 },
  figures: { gap: 8 },
  hint: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: fixed.creamDim },
});
