import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { Icon } from '@/ui/icon';
import { useTheme } from '@/ui/theme';
import { layout, Words } from './texts';

interface Props {
  text: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** A line under the text. */
  detail?: string;
  /** At the row's right end. */
  children?: ReactNode;
}

export function Tick({ text, checked, onChange, detail, children }: Props) {
  const { colors } = useTheme();
  const most = children ? 1.3 : undefined;
  return (
    <Press
      role="checkbox"
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      style={[layout.row, styles.tick]}
    >
      <View style={[styles.box, checked ? styles.checked : { borderColor: colors.inkFaint }]}>
        {checked && <Icon name="checkmark" size={17} color={fixed.bordo2} />}
      </View>
      <View style={layout.fill}>
        <Words kind="name" maxFontSizeMultiplier={most} style={styles.text}>
          {text}
        </Words>
        {detail !== undefined && (
          <Words kind="note" maxFontSizeMultiplier={most}>
            {detail}
          </Words>
        )}
      </View>
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({
  tick: { minHeight: 44 },
  text: { fontSize: 14.5, fontWeight: '600' },
  box: {
    width: 24,
    height: 24,
    borderRadius: 7,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: fixed.goldBright, borderColor: fixed.gold },
});
