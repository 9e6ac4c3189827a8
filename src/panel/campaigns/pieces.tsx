// What the campaign tools are built of.
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { hataMesaji } from '@/core/invites/campaigns/display';
import { fixed } from '@/core/theme';
import { ErrorLink, PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';

interface ButtonProps {
  ad: string;
  ikon: IconName;
  renk: string;
  onPress: () => void;
  disabled?: boolean;
}

export function KucukDugme({ ad, ikon, renk, onPress, disabled }: ButtonProps) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        { borderColor: `${renk}66`, opacity: disabled ? 0.5 : pressed ? 0.7 : 1 },
      ]}
    >
      <Icon name={ikon} size={14} color={renk} />
      <PanelText style={[styles.pillLabel, { color: renk }]}>{ad}</PanelText>
    </Pressable>
  );
}

interface TagProps {
  text: string;
  color: string;
  /** Left out, a tint of `color`. */
  ground?: string;
  icon?: IconName;
  /** Where the icon says what the text does not. */
  spoken?: string;
}

export function Tag({ text, color, ground = `${color}22`, icon, spoken }: TagProps) {
  return (
    <View style={[styles.tag, { backgroundColor: ground }]}>
      {icon && <Icon name={icon} size={12} color={color} />}
      <PanelText aria-label={spoken} style={[styles.tagLabel, { color }]}>
        {text}
      </PanelText>
    </View>
  );
}

/** A place in a list, from 1. */
export function Disc({ place, gold }: { place: number; gold: boolean }) {
  const { colors } = useApp();
  return (
    <View style={[styles.disc, { backgroundColor: gold ? fixed.goldBright : colors.appBg2 }]}>
      <PanelText style={[styles.place, { color: gold ? fixed.bordo : colors.inkDim }]}>{place}</PanelText>
    </View>
  );
}

export function Chevron({ open }: { open: boolean }) {
  const { colors } = useApp();
  return <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={colors.inkFaint} />;
}

export const RetryLine = ({ error, retry }: { error: Error; retry: () => void }) => (
  <ErrorLink text={`${hataMesaji(error)} · tekrar dene`} onPress={retry} />
);

/** Badges or small buttons, on as many lines as they need. */
export const Flow = ({ children, gap = 8 }: { children: ReactNode; gap?: number }) => (
  <View style={[styles.flow, { gap }]}>{children}</View>
);

const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 12,
  },
  pillLabel: { flexShrink: 1, fontSize: 13, fontWeight: '700' },
  tag: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    borderRadius: 8,
    paddingHorizontal: 7,
    paddingVertical: 3,
  },
  tagLabel: { flexShrink: 1, fontSize: 11, fontWeight: '700' },
  disc: {
    minWidth: 28,
    height: 28,
    borderRadius: 14,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  place: { fontSize: 12.5, fontWeight: '800', fontVariant: ['tabular-nums'] },
  flow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
