import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, type Tone } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { deadlineLine, deliveredEarlier } from './texts';
import type { Outcome } from './use-counter';

interface Props {
  outcome: Outcome;
  now: number;
  busy: boolean;
  onHandOver: () => void;
}

/** What became of the last check or handover. */
export function Result({ outcome, now, busy, onHandOver }: Props) {
  if ('text' in outcome)
    return outcome.kind === 'error' ? (
      <Muted role="alert" tone="down">
        {outcome.text}
      </Muted>
    ) : (
      <Box icon="time-outline" tone="down" frame="down" heading={outcome.text}>
        <Muted>
          Bu kod geçerli bir kazanana ait, ancak ödülün teslim süresi geçmiş. Resmî kurallar gereği süresinde
          alınmayan ödülün hakkı düşer: ödülü verme. Yönetim süreyi uzatırsa aynı kod yeniden geçerli olur.
        </Muted>
      </Box>
    );

  const { kind, teslim } = outcome;
  const prize = (
    <View style={styles.prize}>
      <PanelText style={styles.odul}>{teslim.odul}</PanelText>
      <Muted>{`Kazanan: ${teslim.kazanan} · ${teslim.baslik}`}</Muted>
    </View>
  );
  if (kind === 'used')
    return (
      <Box icon="alert-circle" tone="down" frame="hair" heading={deliveredEarlier(teslim)}>
        {prize}
      </Box>
    );

  const open = kind === 'valid';
  const deadline = open && deadlineLine(teslim, now);
  return (
    <Box icon="checkmark-circle" tone="up" frame="up" heading={open ? 'Kod geçerli' : 'Teslim kaydedildi ✓'}>
      {prize}
      {!!deadline && <Muted>{deadline}</Muted>}
      {open && <Button label="Ödülü teslim ettim" busy={busy} onPress={onHandOver} />}
    </Box>
  );
}

interface BoxProps {
  icon: ComponentProps<typeof Icon>['name'];
  tone: Tone;
  frame: Tone;
  heading: string;
  children: ReactNode;
}

function Box({ icon, tone, frame, heading, children }: BoxProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.appBg, borderColor: colors[frame] }]}>
      <View style={styles.head}>
        <Icon name={icon} size={22} color={colors[tone]} />
        <PanelText role="alert" tone={tone} style={[panelStyles.rowTitle, panelStyles.grow]}>
          {heading}
        </PanelText>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 14, padding: 14, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  prize: { gap: 2 },
  odul: { fontSize: 17, fontWeight: '700' },
});
