// What the members' cards are built of.
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { fixed } from '@/core/theme';
import { MAX_FONT_SCALE, panelStyles } from '@/panel/kit/styles';
import { PanelText, TextLink, type Tone } from '@/panel/kit/text';
import { Button } from '@/ui/controls/button';
import { Step } from '@/ui/controls/step';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

/** Below this width, what stood side by side stands one under the other. */
export const NARROW = 360;

export const starColor = (premium: boolean) => (premium ? fixed.starGold : fixed.starSilver);

/** Small print. `amber`: a warning that is no error. */
export function Note(props: ComponentProps<typeof PanelText> & { amber?: boolean; bold?: boolean }) {
  const { tone = 'inkDim', amber, bold, style, ...rest } = props;
  return (
    <PanelText
      tone={tone}
      {...rest}
      style={[styles.note, amber && styles.amber, bold && panelStyles.bold, style]}
    />
  );
}

export const Bold = ({ children, color }: { children: ReactNode; color?: string }) => (
  <Text style={[panelStyles.bold, color !== undefined && { color }]}>{children}</Text>
);

/** Over a group. A field's own caption is dimmer, and may stand right below. */
export const Heading = ({ children }: { children: string }) => (
  <Caption role="heading" tone="accent">
    {children}
  </Caption>
);

/** Begins under a thin rule. */
export function Section({ title, children }: { title?: string; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[panelStyles.ruled, styles.column, { borderTopColor: colors.hair }]}>
      {title !== undefined && <Heading>{title}</Heading>}
      {children}
    </View>
  );
}

export function Box(props: { border?: string | false; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View
      style={[
        styles.column,
        styles.box,
        { borderColor: props.border || colors.hair, backgroundColor: colors.appBg },
        props.style,
      ]}
    >
      {props.children}
    </View>
  );
}

interface StepperProps {
  /** Spoken before "azalt" and "artır". */
  name: string;
  /** Spoken after the key's name, where two steppers are alike. */
  hint?: string;
  text: string;
  tone?: Tone;
  changed: boolean;
  canLower: boolean;
  canRaise: boolean;
  onStep: (yon: 1 | -1) => void;
}

export function Stepper({ name, hint, text, tone, changed, canLower, canRaise, onStep }: StepperProps) {
  const { colors } = useTheme();
  const key = (yon: 1 | -1, enabled: boolean) => (
    <Step
      sign={yon > 0 ? '+' : '−'}
      spoken={`${name} ${yon > 0 ? 'artır' : 'azalt'}`}
      hint={hint}
      disabled={!enabled}
      onPress={() => onStep(yon)}
      style={styles.key}
    />
  );
  return (
    <View
      style={[
        styles.stepper,
        { borderColor: changed ? fixed.gold : colors.hair, backgroundColor: colors.card },
      ]}
    >
      {key(-1, canLower)}
      <FittingText
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={[{ color: colors[tone ?? 'ink'] }, styles.value]}
      >
        {text}
      </FittingText>
      {key(1, canRaise)}
    </View>
  );
}

interface SaveRowProps {
  label: string;
  busyLabel?: string;
  spoken?: string;
  onSave: () => void;
  /** Left out, there is nothing to take back. */
  onCancel?: () => void;
  cancelLabel?: string;
  busy: boolean;
  disabled?: boolean;
  danger?: boolean;
}

export function SaveRow(props: SaveRowProps) {
  const { onSave, onCancel, cancelLabel = 'Vazgeç', busy, danger, ...button } = props;
  return (
    <View style={[panelStyles.wrap, styles.buttons]}>
      <Button low look={danger ? 'danger' : 'main'} {...button} busy={busy} onPress={onSave} />
      {onCancel && <TextLink label={cancelLabel} tone="inkDim" disabled={busy} onPress={onCancel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { fontSize: 12, lineHeight: 17 },
  amber: { color: fixed.amber },
  column: { gap: 10 },
  box: { borderWidth: 1, borderRadius: 14, padding: 12 },
  // On a phone a row with a growing child takes its whole line: the keys stand at its ends without one.
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderRadius: 12,
  },
  key: { borderColor: 'transparent' },
  value: {
    flexShrink: 1,
    minWidth: 30,
    fontSize: 14,
    fontWeight: '700',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  buttons: { columnGap: 18 },
});
