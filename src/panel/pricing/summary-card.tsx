import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { panelStyles } from '@/panel/kit/styles';
import { Muted, PanelText, TextLink } from '@/panel/kit/text';
import { Card } from '@/ui/card';
import { Press } from '@/ui/controls/press';
import { Icon, type IconName } from '@/ui/icon';
import { useTheme } from '@/ui/theme';

interface Props {
  icon: IconName;
  title: string;
  spoken: string;
  hint: string;
  gold: boolean;
  loading: boolean;
  error: string | null;
  retry: () => void;
  /** Given once there is something to edit. */
  open?: () => void;
  children: ReactNode;
}

/** A setting in a line or two, which opens the sheet where it is edited. */
export function SummaryCard(props: Props) {
  const { icon, title, spoken, hint, gold, loading, error, retry, open, children } = props;
  const { colors } = useTheme();
  return (
    <Card look={gold ? 'gold' : 'plain'} style={styles.card}>
      <Press
        spoken={spoken}
        hint={hint}
        disabled={!open}
        dim={{ disabled: 1 }}
        onPress={open}
        style={[panelStyles.row, styles.summary]}
      >
        <View style={styles.circle}>
          <Icon name={icon} size={20} color={colors.goldDim} />
        </View>
        <View style={panelStyles.grow}>
          <PanelText tone="accent" style={panelStyles.cardTitle}>
            {title}
          </PanelText>
          {loading ? (
            <ActivityIndicator color={colors.accent} style={styles.spinner} />
          ) : error !== null ? (
            <Muted tone="down">{error}</Muted>
          ) : (
            children
          )}
        </View>
        {open && <Icon name="chevron-forward" size={18} color={colors.inkFaint} />}
      </Press>
      {/* Beside the button, not in it: a screen reader does not look into a disabled one. */}
      {error !== null && <TextLink label="Tekrar dene" onPress={retry} style={styles.retry} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 0, padding: 0 },
  summary: { flex: 1, padding: 14 },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${fixed.gold}26`,
  },
  spinner: { alignSelf: 'flex-start' },
  retry: { marginRight: 14 },
});
