// What the cards that decide what is on air have in common.

import { StyleSheet, View } from 'react-native';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, type Tone } from '@/panel/kit/text';
import { Chip } from '@/ui/controls/chip';
import { Toggle } from '@/ui/controls/toggle';

export function ReadFailure(props: { text: string; retry: () => void; label?: string }) {
  return (
    <>
      <Muted tone="down">{props.text}</Muted>
      <View style={panelStyles.wrap}>
        <Chip label={props.label ?? 'Tekrar dene'} tone="accent" onPress={props.retry} />
      </View>
    </>
  );
}

interface TitledSwitchProps {
  title: string;
  detail: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
}

export function TitledSwitch({ title, detail, ...toggle }: TitledSwitchProps) {
  return (
    <View style={panelStyles.row}>
      <View style={panelStyles.grow}>
        <PanelText aria-hidden style={styles.title}>
          {title}
        </PanelText>
        <PanelText tone="inkDim" style={panelStyles.rowDetail}>
          {detail}
        </PanelText>
      </View>
      <Toggle {...toggle} label={title} />
    </View>
  );
}

export function Counter({
  length,
  limit,
  tone = 'inkFaint',
}: {
  length: number;
  limit: number;
  tone?: Tone;
}) {
  return <PanelText tone={tone} style={styles.counter}>{`${length}/${limit}`}</PanelText>;
}

const styles = StyleSheet.create({
  title: { fontSize: 14, fontWeight: '700' },
  counter: { fontSize: 11.5, textAlign: 'right', fontVariant: ['tabular-nums'] },
});
