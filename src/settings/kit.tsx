// The section and the row that the settings tab is made of.
import type { ReactElement, ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useApp } from '@/shell/state/use-app';
import { Toggle } from '@/ui/controls/toggle';
import { Icon, type IconName } from '@/ui/icon';

export function Bolum({ baslik, children }: { baslik: string; children: ReactNode }) {
  const { colors } = useApp();
  return (
    <View>
      <Text role="heading" style={[shared.label, styles.heading, { color: colors.inkFaint }]}>
        {baslik}
      </Text>
      <View style={[styles.box, { backgroundColor: colors.card, borderColor: colors.hair }]}>{children}</View>
    </View>
  );
}

interface SatirProps {
  ikon: IconName;
  yazi: string;
  alt?: string | ReactElement;
  bas?: () => unknown;
  /** Without it a pressable row ends in a chevron. */
  sag?: ReactElement;
  /** `sag` is a control of its own, beside the row's button. */
  sagDugme?: boolean;
  etiket?: string;
  ipucu?: string;
  /** The first of its section has no line above it. */
  ilk?: boolean;
  vurgu?: boolean;
}

export function Satir({ ikon, yazi, alt, bas, sag, sagDugme, etiket, ipucu, ilk, vurgu }: SatirProps) {
  const { colors } = useApp();
  const end = sag ?? (bas && <Icon name="chevron-forward" size={17} color={colors.inkFaint} />);
  const content = (
    <>
      <Icon name={ikon} size={20} color={colors.accent} />
      <View style={styles.texts}>
        <Text
          style={[styles.title, vurgu ? { color: colors.accent, fontWeight: '600' } : { color: colors.ink }]}
        >
          {yazi}
        </Text>
        {typeof alt === 'string' ? (
          <Text style={[shared.small, { color: colors.inkFaint }]}>{alt}</Text>
        ) : (
          alt
        )}
      </View>
      {!sagDugme && end}
    </>
  );
  return (
    <View style={[styles.row, !ilk && [shared.ruled, { borderTopColor: colors.hair }]]}>
      {bas ? (
        <Pressable
          role="button"
          aria-label={etiket}
          accessibilityHint={ipucu}
          onPress={() => void bas()}
          style={({ pressed }) => [styles.main, pressed && shared.pressed]}
        >
          {content}
        </Pressable>
      ) : (
        <View style={styles.main}>{content}</View>
      )}
      {sagDugme && <View style={styles.beside}>{end}</View>}
    </View>
  );
}

interface SwitchRowProps extends Pick<SatirProps, 'ikon' | 'yazi' | 'alt' | 'ilk'> {
  value: boolean;
  onChange: (value: boolean) => void;
}

export function SwitchRow({ value, onChange, ...row }: SwitchRowProps) {
  return <Satir {...row} sag={<Toggle label={row.yazi} value={value} onChange={onChange} />} />;
}

export const shared = StyleSheet.create({
  label: { fontSize: 11, fontWeight: '700', letterSpacing: 1.3 },
  small: { fontSize: 12, lineHeight: 16 },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  pressed: { opacity: 0.6 },
  figures: { fontVariant: ['tabular-nums'] },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 13, borderRadius: 20, borderWidth: 1 },
  chipText: { fontSize: 12.5, fontWeight: '700' },
});

const styles = StyleSheet.create({
  heading: { marginBottom: 7, marginLeft: 4 },
  box: { borderRadius: 16, borderWidth: 1, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center' },
  main: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 11,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 15 },
  beside: { paddingRight: 14 },
});
