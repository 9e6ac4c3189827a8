import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { useTheme } from '@/ui/theme';
import { Waiting } from '@/ui/waiting';

interface Props {
  photo?: string;
  /** The thumbnail without a photo. */
  block: string;
  dim?: boolean;
  /** A change of the story is on its way: a spinner stands in its actions' place. */
  busy: boolean;
  actions: ReactNode;
  children: ReactNode;
}

/** One story in a list, with what can be done to it. */
export function StoryRow({ photo, block, dim, busy, actions, children }: Props) {
  const { colors } = useTheme();
  const uri = gorsel(photo, 200);
  return (
    <View testID="story-row" style={[styles.row, { borderTopColor: colors.hair }]}>
      {uri ? (
        <Image source={{ uri }} style={[styles.thumbnail, { backgroundColor: colors.appBg2 }]} />
      ) : (
        <View style={[styles.thumbnail, { backgroundColor: block, opacity: dim ? 0.35 : 1 }]} />
      )}
      <View style={styles.texts}>{children}</View>
      <View style={styles.actions}>
        {busy ? <Waiting spoken="Kaydediliyor" size="small" color={colors.accent} /> : actions}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  thumbnail: { width: 40, height: 56, borderRadius: 8 },
  texts: { flex: 1, gap: 2 },
  actions: { alignItems: 'flex-end', gap: 4 },
});
