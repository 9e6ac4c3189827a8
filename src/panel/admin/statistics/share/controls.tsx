// The share window's controls. It is dark in both looks, so they take no colours from the theme.
import { Pressable, ScrollView, StyleSheet, Text, type TextProps, View } from 'react-native';
import { fixed, palette } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { Toggle } from '@/ui/controls/toggle';
import type { StoryProps } from '../images/story-props';
import { STORY_SABLONLARI } from '../images/templates';
import { istSayi } from '../numbers';
import { GONDERI, type ShareChoices } from './use-choices';

const TEMPLATES = [
  { id: GONDERI, ad: 'Gönderi', ratio: '4:5' },
  ...STORY_SABLONLARI.map(({ id, ad }) => ({ id, ad, ratio: '9:16' })),
];

const KIPLER = [
  ['toplam', 'Bugüne kadar indiren'],
  ['aktif', 'Son 30 günde kullanan'],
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
        <Pressable
          key={id}
          role="radio"
          aria-checked={id === sablon}
          hitSlop={4}
          onPress={() => choose(id)}
          style={[styles.chip, id === sablon && styles.filled]}
        >
          <PanelText style={[styles.chipLabel, id === sablon && styles.onGold]}>
            {ad}
            <Text style={styles.ratio}>{`  ${ratio}`}</Text>
          </PanelText>
        </Pressable>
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
        <View style={styles.row}>
          {KIPLER.map(([own, label]) => (
            <Pressable
              key={own}
              role="radio"
              aria-checked={own === kip}
              hitSlop={4}
              onPress={() => setKip(own)}
              style={[styles.chip, styles.kip, own === kip && styles.lit]}
            >
              <PanelText style={[styles.kipLabel, own === kip && styles.gold]}>{label}</PanelText>
            </Pressable>
          ))}
        </View>
      ) : (
        <Hint>Sayı: bugüne kadar indiren (aylık sayı için ↻ Yenile)</Hint>
      )}
      <View style={styles.row}>
        <PanelText style={styles.rounding}>{rounding}</PanelText>
        <Toggle label={rounding} value={yuvarla} onChange={setYuvarla} />
      </View>
    </View>
  );
}

export function Hint({ style, ...props }: TextProps) {
  return <PanelText {...props} style={[styles.hint, style]} />;
}

export function WindowButton(props: {
  label: string;
  onPress: () => void;
  main?: boolean;
  disabled?: boolean;
}) {
  const { label, onPress, main, disabled } = props;
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        main && styles.filled,
        pressed && panelStyles.dimmed,
        disabled && styles.disabled,
      ]}
    >
      <PanelText style={[styles.buttonLabel, main && styles.onGold]}>{label}</PanelText>
    </Pressable>
  );
}

const GROUND = palette.dark.card;
const EDGE = 'rgba(247,236,221,0.3)';

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: -16 },
  templates: { gap: 6, paddingHorizontal: 16 },
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EDGE,
    backgroundColor: GROUND,
    borderRadius: 18,
    paddingHorizontal: 9,
  },
  chipLabel: { fontSize: 13, fontWeight: '700', color: fixed.cream },
  ratio: { fontSize: 10.5, fontWeight: '600' },
  filled: { backgroundColor: fixed.gold, borderColor: fixed.gold },
  onGold: { color: fixed.bordo2 },
  figures: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kip: { flex: 1, alignSelf: 'stretch', paddingHorizontal: 8, paddingVertical: 3 },
  lit: { borderColor: fixed.goldBright, backgroundColor: '#3e3327' },
  kipLabel: { fontSize: 12.5, fontWeight: '600', textAlign: 'center', color: fixed.cream },
  gold: { color: fixed.goldBright },
  rounding: { flex: 1, fontSize: 13, color: fixed.cream, fontVariant: ['tabular-nums'] },
  hint: { fontSize: 12, lineHeight: 17, textAlign: 'center', color: fixed.creamDim },
  button: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EDGE,
    backgroundColor: GROUND,
    borderRadius: 14,
  },
  buttonLabel: { fontSize: 15, fontWeight: '700', textAlign: 'center', color: fixed.cream },
  disabled: { opacity: 0.5 },
});
