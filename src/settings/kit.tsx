// The section and the row that the settings tab is made of.
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Toggle } from '@/ui/controls/toggle';
import { Icon, type IconName } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { useTheme } from '@/ui/theme';

export function Bolum({ baslik, children }: { baslik: string; children: ReactNode }) {
  return (
    <View>
      <Caption role="heading" tone="inkFaint" style={styles.heading}>
        {baslik}
      </Caption>
      <Card style={styles.box}>{children}</Card>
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
  /** A screen reader hears the title from the control at the row's end. */
  titleUnspoken?: boolean;
}

export function Satir(props: SatirProps) {
  const { ikon, yazi, alt, bas, sag, sagDugme, etiket, ipucu, ilk, vurgu, titleUnspoken } = props;
  const { colors } = useTheme();
  const end = sag ?? (bas && <Icon name="chevron-forward" size={17} color={colors.inkFaint} />);
  const content = (
    <>
      <Icon name={ikon} size={20} color={colors.accent} />
      <View style={styles.texts}>
        <Text
          aria-hidden={titleUnspoken}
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
        <Press spoken={etiket} hint={ipucu} onPress={() => void bas()} style={styles.main}>
          {content}
        </Press>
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
  return <Satir {...row} titleUnspoken sag={<Toggle label={row.yazi} value={value} onChange={onChange} />} />;
}

export const shared = StyleSheet.create({
  small: { fontSize: 12, lineHeight: 16 },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  figures: { fontVariant: ['tabular-nums'] },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

const styles = StyleSheet.create({
  heading: { marginBottom: 7, marginLeft: 4 },
  box: { padding: 0, gap: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center' },
  main: {
    flex: 1,
    flexDirection: 'row',
    // Where a wide end would leave the texts a narrow column, it goes under them.
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 12,
    rowGap: 8,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 11,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 130, gap: 2 },
  title: { fontSize: 15 },
  beside: { paddingRight: 14 },
});
