// What the campaign tools are built of.

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hataMesaji } from '@/core/invites/campaigns/display';
import { withoutStop } from '@/core/text/joined';
import { fixed } from '@/core/theme';
import { ErrorLink, PanelText } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Icon, type IconName } from '@/ui/icon';
import { paint, type Tone, useTheme } from '@/ui/theme';
import type { ControlState } from './writes';

interface ButtonProps extends Partial<ControlState> {
  ad: string;
  ikon: IconName;
  renk: Tone;
  onPress: () => void;
}

export function KucukDugme({ ad, ikon, renk, ...press }: ButtonProps) {
  const { colors } = useTheme();
  return (
    <Chip
      {...press}
      label={ad}
      tone={renk}
      dim={{ disabled: 0.5 }}
      before={<Icon name={ikon} size={14} color={paint(colors, renk)} />}
    />
  );
}

/** A place in a list, from 1; null for what is out of it. */
export function Disc({ place, gold }: { place: number | null; gold: boolean }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.disc, { backgroundColor: gold ? fixed.goldBright : colors.appBg2 }]}>
      <PanelText style={[styles.place, { color: gold ? fixed.bordo : colors.inkDim }]}>
        {place ?? '–'}
      </PanelText>
    </View>
  );
}

export function Chevron({ open }: { open: boolean }) {
  const { colors } = useTheme();
  return <Icon name={open ? 'chevron-up' : 'chevron-down'} size={18} color={colors.inkFaint} />;
}

export const RetryLine = ({ error, retry }: { error: Error; retry: () => void }) => (
  <ErrorLink text={`${withoutStop(hataMesaji(error))} · tekrar dene`} onPress={retry} />
);

/** Badges or small buttons, on as many lines as they need. */
export const Flow = ({ children, gap = 8 }: { children: ReactNode; gap?: number }) => (
  <View style={[styles.flow, { gap }]}>{children}</View>
);

const styles = StyleSheet.create({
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
